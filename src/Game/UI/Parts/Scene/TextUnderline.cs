using Vexa.Engine.Text;
using Vexa.Engine.UI;

namespace Vexa.Game.UI;

/// <summary>Draws a line under or through a text, and can make a link of it.</summary>
public sealed class TextUnderline : Component
{
    private string underLineText = "_";

    public enum UnderLineType
    {
        Bottom = 0,
        Center = 1,
    }

    /// <summary>If not named, the text on this node.</summary>
    [Setting] public Label? linkText { get; set; }

    [Setting] public UnderLineType underLineType { get; set; }

    /// <summary>Underlines by itself as soon as the node shows.</summary>
    [Setting] public bool autoLink { get; set; } = true;

    /// <summary>Repeats a stroke over the width of the text; with a handler the text answers to clicks.</summary>
    public void CreateLink(Label? text, Action? onClick = null)
    {
        if (!text.Exists())
            return;
        var line = (Panel)text.Node.Copy();
        if (line.Get<TextUnderline>() is { } own)
            own.autoLink = false;
        line.Name = "Underline";
        line.SetParent(text.Node, keepPlace: false);
        line.Scale = Vector2.One;
        line.FillParent();
        var strokes = line.Get<Label>()!;
        strokes.Text = underLineText;
        var count = MathF.Round(text.PreferredWidth / strokes.PreferredWidth);
        strokes.Text = string.Concat(Enumerable.Repeat(underLineText, Math.Max(1, (int)count)));
        if (onClick is not null)
            text.Node.GetOrAdd<Button>().Clicked.Add(onClick);
    }

    protected override void OnCreated() => underLineText = underLineType == UnderLineType.Bottom ? "_" : "-";

    protected override void OnStarted()
    {
        if (autoLink)
            CreateLink(linkText.Exists() ? linkText : Get<Label>());
    }
}
