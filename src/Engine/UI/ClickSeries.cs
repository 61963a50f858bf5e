using System.Numerics;

namespace Vexa.Engine.UI;

/// <summary>
/// Whom a click is meant for. Clicks that follow each other at one place, or presses of one key, are a series, and that belongs to
/// what it began on: whoever clicks on while a window opens has not seen yet what lies under his mouse now.
/// </summary>
internal sealed class ClickSeries(Scene scene)
{
    /// <summary>A longer pause ends a series.</summary>
    private const double Pause = 0.8;

    /// <summary>The second half of a double click.</summary>
    private const double Double = 0.3;

    /// <summary>So soon nobody has decided yet about what came by itself.</summary>
    private const double Surprise = 0.5;

    private const float Distance = 30;

    private Node? owner;
    private double beganAt;
    private bool isOver = true;
    private Key by;
    private Vector2 at;
    private double lastAt = double.NegativeInfinity;
    private double heardAt = double.NegativeInfinity;

    private double Now => scene.StepNumber * Clocks.StepSeconds;

    /// <summary>Takes a press in, and tells whether what it has hit may hear the click.</summary>
    public bool Admits(Node? target, Vector2 place, Key key = Key.None)
    {
        var heeds = target.Exists() ? target.Get<Control>() ?? target.Get<IPointerHandler>() as Component : null;
        var cameAt = heeds?.ShownAt * Clocks.StepSeconds ?? double.NegativeInfinity;
        // Before the first press nobody was busy with anything else.
        var isSurprise = Now - cameAt < Surprise && cameAt - heardAt >= Pause && lastAt >= 0;
        if (isOver || Now - lastAt >= Pause || key != by || Vector2.Distance(place, at) >= Distance)
            (owner, beganAt) = (target, Now);
        (isOver, by, at, lastAt) = (false, key, place, Now);
        // What has come anew since then may mean something else.
        return !isSurprise && (ReferenceEquals(target, owner) && cameAt < beganAt || IsHarmless(heeds) && Now - heardAt >= Double);
    }

    /// <summary>After a long press the series goes on from its end, but not after a drag: who scrolls a list looks at it.</summary>
    public void Release(Vector2 place, bool wasDrag) => (at, lastAt, isOver) = (place, Now, isOver || wasDrag);

    public void End() => isOver = true;

    /// <summary>What comes soon after a click has been asked for.</summary>
    public void Hear() => heardAt = Now;

    /// <summary>Escape only leads back.</summary>
    private static bool IsHarmless(Component? target) => target is Control { IsHarmless: true } or Button { Key: Key.Escape };
}
