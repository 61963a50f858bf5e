namespace Vexa.Engine.UI;

/// <summary>Something to tap.</summary>
public sealed class Button : Control
{
    private double tappedAt = double.NegativeInfinity;

    [Setting("click")] private BoundCall? Bound { get; set; }

    /// <summary>A key that taps it, as long as a finger could and no other button in reach has the same.</summary>
    [Setting] public Key Key { get; set; }

    /// <summary>Seconds after a tap in which it takes no other: a double click must not pay twice.</summary>
    [Setting] public double Rest { get; set; }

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
        var now = Scene.Clocks.Real.Now;
        if (kind != PointerKind.Click || now - tappedAt < Rest)
            return;
        tappedAt = now;
        Click();
    }
}
