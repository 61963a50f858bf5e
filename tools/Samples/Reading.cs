using Vexa.Engine;
using Vexa.Engine.Text;
using Vexa.Engine.UI;

namespace Vexa.Samples;

/// <summary>Whether people can read what a label says.</summary>
internal static class Reading
{
    /// <summary>Smaller letters are a strain.</summary>
    private const float LeastSize = 20;

    /// <summary>What is wrong with a label, or nothing.</summary>
    public static string? FaultOf(Label label) =>
        !HasRoom(label) ? "has no room for" : label.Text.Length > 0 && label.ShownSize * ScaleOf(label) < LeastSize ? "has tiny letters for" : null;

    public static bool HasRoom(Label label) => label.Fits && StaysOnButton(label);

    /// <summary>Large cells are small ones, enlarged.</summary>
    private static float ScaleOf(Label label)
    {
        var scale = 1f;
        for (var node = label.Node; node.Exists() && node.Get<Canvas>() is null; node = node.Parent)
            scale *= node.Scale.Y;
        return scale;
    }

    /// <summary>A price is as wide as its number, and may outgrow the row on its button.</summary>
    private static bool StaysOnButton(Label label)
    {
        if (label.Get<Arrange>() is not { FitWidth: true } || label.Node.GetAbove<Button>() is null
            || label.Node.Parent is not Panel row || row.Get<Arrange>() is not { Kind: ArrangeKind.Row, FitWidth: false } places)
            return true;
        var parts = row.Children.OfType<Panel>().Where(static part => part.Active).ToArray();
        return parts.Sum(static part => part.Size.X) + places.Spacing.X * (parts.Length - 1) <= row.Size.X + 1;
    }
}
