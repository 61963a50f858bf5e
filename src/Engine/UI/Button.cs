namespace Vexa.Engine.UI;

/// <summary>Something to tap.</summary>
public sealed class Button : Control
{
    [Setting("click")] private BoundCall? Bound { get; set; }

    /// <summary>A key that taps it, as long as a finger could and no other button in reach has the same.</summary>
    [Setting] public Key Key { get; set; }

    /// <summary>Hears each click, after the call that the template binds.</summary>
    public Signal Clicked { get; } = new();

    /// <summary>Raises the click, whatever the state.</summary>
    public void Click()
    {
        Bound?.Invoke();
        Clicked.Raise();
    }

    public override bool Handles(PointerKind kind) => kind == PointerKind.Click || base.Handles(kind);

    protected override void Answer(PointerKind kind, PointerEvent news)
    {
        if (kind == PointerKind.Click)
            Click();
    }
}
