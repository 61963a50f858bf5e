namespace Vexa.Engine;

/// <summary>
/// Changes values over time, from the call that makes it on. Its parts follow each other in a row; <see cref="At"/> and
/// <see cref="Together"/> place them otherwise. A part that lasts no time and is due acts inside the call.
/// </summary>
public sealed partial class Tween : IWait
{
    private readonly List<TweenPart> parts = [];
    private readonly SceneObject owner;
    private double length;
    private double lastStart;
    private double nextStart;
    private double elapsed;
    private int rounds = 1;
    private bool isOver;
    private bool isPaused;
    private Action? afterEach;
    private Action? afterEnd;

    private Tween(SceneObject owner, Clock clock)
    {
        (this.owner, Clock) = (owner, clock);
        NodeOf(owner).IsTweened = true;
    }

    /// <summary>Finished, stopped, or its owner is gone.</summary>
    public bool IsOver => isOver || owner.Gone;

    internal Clock Clock { get; }

    /// <summary>Starts a tween that ends silently with its owner and runs on the owner's clock, or on another one.</summary>
    public static Tween Of(SceneObject owner, Clock? clock = null)
    {
        var node = NodeOf(owner);
        var tween = new Tween(owner, clock ?? node.Clock);
        if (owner.Gone)
            EngineLog.Warning($"{owner} is destroyed, so no tween can start for it.");
        else
            node.Scene.System<TweenRunner>().Add(tween);
        return tween;
    }

    /// <summary>Stops whatever moves this node, without end calls.</summary>
    public static void StopAll(Node node) => node.Scene.System<TweenRunner>().ForEachOn(node, static tween => tween.Stop());

    /// <summary>Lets whatever moves this node wait, or go on.</summary>
    public static void PauseAll(Node node, bool isPaused) =>
        node.Scene.System<TweenRunner>().ForEachOn(node, tween => tween.isPaused = isPaused);

    /// <summary>Brings whatever moves this node to its end at once, end calls included. What repeats without end goes on.</summary>
    public static void FinishAll(Node node) => node.Scene.System<TweenRunner>().ForEachOn(node, static tween => tween.Finish());

    /// <summary>The next part starts at this time, whatever came before.</summary>
    public Tween At(double seconds)
    {
        nextStart = seconds;
        return this;
    }

    /// <summary>The next part starts with the one before it.</summary>
    public Tween Together() => At(lastStart);

    public Tween Wait(double seconds)
    {
        Take(nextStart, seconds);
        return this;
    }

    public Tween Call(Action action) => Add(new TweenCall(owner, nextStart, action));

    /// <summary>Runs the whole so many times, -1 for without end, with a call after each time.</summary>
    public Tween Repeat(int times, Action? afterEach = null)
    {
        rounds = times;
        this.afterEach += afterEach;
        return this;
    }

    /// <summary>Calls when all is done, not when it is stopped.</summary>
    public Tween Then(Action action)
    {
        afterEnd += action;
        return this;
    }

    /// <summary>Leaves everything as it stands, without an end call.</summary>
    public void Stop() => isOver = true;

    /// <summary>Does all that is left at once, end call included; what repeats without end goes on.</summary>
    public void Finish()
    {
        if (IsOver || rounds < 0)
            return;
        elapsed = length;
        Show();
        if (!IsOver)
            End();
    }

    internal void Advance()
    {
        if (IsOver || isPaused)
            return;
        elapsed += Clock.Delta;
        Show();
        while (!IsOver && elapsed >= length - Clock.Grain)
        {
            if (rounds is 0 or 1)
            {
                End();
                return;
            }
            afterEach?.Invoke();
            rounds = rounds < 0 ? rounds : rounds - 1;
            elapsed -= length;
            foreach (var part in parts)
                part.IsDone = false;
            if (length <= 0)
                return;
            Show();
        }
    }

    internal bool Moves(Node node)
    {
        foreach (var part in parts)
        {
            if (part is not TweenCall && ReferenceEquals(NodeOf(part.Target), node))
                return true;
        }
        return false;
    }

    /// <summary>A node starts anew: what runs for it ends, and whatever else moved it leaves it alone.</summary>
    internal void Forget(Node node)
    {
        if (ReferenceEquals(NodeOf(owner), node))
            Stop();
        foreach (var part in parts)
            part.IsDropped |= ReferenceEquals(NodeOf(part.Target), node);
    }

    private static Node NodeOf(SceneObject item) => item as Node ?? ((Component)item).Node;

    private void Show()
    {
        for (var i = 0; i < parts.Count && !IsOver; i++)
        {
            if (parts[i].Start > elapsed + Clock.Grain)
                return;
            if (!parts[i].IsDone)
                parts[i].Show(elapsed);
        }
    }

    private void End()
    {
        isOver = true;
        afterEach?.Invoke();
        afterEnd?.Invoke();
    }

    private Tween Add(TweenPart part)
    {
        Take(part.Start, part.Length);
        NodeOf(part.Target).IsTweened = true;
        var place = parts.Count;
        while (place > 0 && parts[place - 1].Start > part.Start)
            place--;
        parts.Insert(place, part);
        if (part.Length <= 0 && part.Start <= elapsed && !IsOver)
            part.Show(elapsed);
        return this;
    }

    private void Take(double start, double seconds)
    {
        lastStart = start;
        nextStart = start + Math.Max(0, seconds);
        length = Math.Max(length, nextStart);
    }
}
