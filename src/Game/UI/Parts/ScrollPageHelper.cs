using System.Collections;
using Vexa.Engine.UI;

namespace Vexa.Game.UI;

/// <summary>Shows at either end of a scroll view whether there is more.</summary>
public sealed class ScrollPageHelper : Component
{
    [Setting] public Node? LeftOrUp { get; set; }

    [Setting] public Node? RightOrDown { get; set; }

    /// <summary>Canvas units that may hide beyond an edge unmentioned.</summary>
    [Setting] public float SafeDisntance { get; set; } = 5;

    /// <summary>For content that has just changed: looks again once it is laid out.</summary>
    public void UpdateRect()
    {
        if (IsShown)
            Start(Later());
    }

    protected override void OnCreated() => Get<ScrollView>()?.Changed.Add(_ => ShowHints());

    protected override void OnStarted() => UpdateRect();

    private IEnumerator Later()
    {
        yield return null;
        ShowHints();
    }

    private void ShowHints()
    {
        if (Get<ScrollView>() is not { Content: { } content } view || !content.Exists())
            return;
        var window = view.Viewport.Area;
        var whole = content.BoundsIn(view.Viewport);
        if (view.Horizontal)
            Show(window.Min.X - whole.Min.X, whole.Max.X - window.Max.X);
        else if (view.Vertical)
            Show(whole.Max.Y - window.Max.Y, window.Min.Y - whole.Min.Y);
    }

    private void Show(float hiddenBefore, float hiddenAfter)
    {
        if (LeftOrUp.Exists())
            LeftOrUp.Active = hiddenBefore > SafeDisntance;
        if (RightOrDown.Exists())
            RightOrDown.Active = hiddenAfter > SafeDisntance;
    }
}
