using System.Collections;
using Vexa.Engine.Drawing;

namespace Vexa.Engine;

/// <summary>Behaviour on a node. Override the hooks you need; only those are called.</summary>
public abstract class Component : SceneObject
{
    private bool on = true;
    private bool isShown;

    protected Component() => (Drawable, DrawScope) = (this as IDrawable, this as IDrawScope);

    /// <summary>The node that carries this component.</summary>
    public Node Node { get; internal set; } = null!;

    public Scene Scene => Node.Scene;

    /// <summary>The nearest clock that was named for this place in the tree.</summary>
    public Clock Clock => Node.Clock;

    /// <summary>Switched off, a component keeps its place but hears no more calls of the frame.</summary>
    public bool On
    {
        get => on;
        set
        {
            if (on == value || Refuses())
                return;
            on = value;
            if (IsCreated)
                UpdateShown();
        }
    }

    /// <summary>Switched on, and its node active in the tree; what is not shown hears no calls.</summary>
    public bool IsShown => isShown && !Gone;

    /// <summary>The step in which the component was last shown, or began to stand for something else.</summary>
    internal long ShownAt { get; set; }

    /// <summary>The component as what it draws or frames, asked once: the renderer walks all of them in every step.</summary>
    internal IDrawable? Drawable { get; }
    internal IDrawScope? DrawScope { get; }

    internal bool IsCreated { get; private set; }
    internal bool IsStarted { get; set; }
    internal bool IsWaitingForStart { get; set; }

    /// <summary>The component of the template that this one was made from.</summary>
    internal Component? Origin { get; set; }

    /// <summary>Once, inside the call that makes the component active for the first time, also when it is switched off.</summary>
    protected virtual void OnCreated() { }

    /// <summary>At each activation.</summary>
    protected virtual void OnShown() { }

    /// <summary>Once, before the first call of a frame.</summary>
    protected virtual void OnStarted() { }

    protected virtual void OnFixed() { }

    protected virtual void OnFrame() { }

    protected virtual void OnLate() { }

    protected virtual void OnHidden() { }

    protected virtual void OnDestroyed() { }

    /// <summary>The instance went back to its template's state: forget what has been going on.</summary>
    protected internal virtual void OnReset() { }

    /// <summary>Runs a sequence over several steps; it ends when this node is hidden or destroyed.</summary>
    public Routine Start(IEnumerator sequence)
    {
        if (Node.IsActiveInTree && !Gone)
            return Scene.Routines.Start(sequence, this);
        EngineLog.Error($"{this} is hidden or destroyed, so no routine can start on it.");
        var never = new Routine(Scene.Routines, sequence, this);
        never.Stop();
        return never;
    }

    /// <summary>Calls back later, on this node's clock, unless the node is hidden or the routine stopped before.</summary>
    public Routine After(double seconds, Action action)
    {
        return Start(Later());

        IEnumerator Later()
        {
            yield return Wait.Seconds(seconds);
            action();
        }
    }

    /// <summary>Stops all routines that were started on this component.</summary>
    public void StopRoutines() => Scene.Routines.StopAll(this);

    /// <summary>Takes the component off its node.</summary>
    public void Destroy()
    {
        if (Gone)
            return;
        Gone = true;
        Node.Forget(this);
        if (Node.SceneOrNone is { } scene)
            scene.AddToGrave(this);
    }

    public T? Get<T>() where T : class => Node.Get<T>();

    public override string ToString() => $"{GetType().Name} on {(Node is null ? "no node" : Node.PathInTree)}";

    internal void Create()
    {
        if (IsCreated || Gone)
            return;
        IsCreated = true;
        Guarded(static component => component.OnCreated());
    }

    /// <summary>The node is active: creates the component if that is still to be done, and shows it.</summary>
    internal void Appear()
    {
        Create();
        if (!Gone)
            UpdateShown();
    }

    internal void UpdateShown()
    {
        var shown = on && !Gone && Node.IsActiveInTree;
        if (shown == isShown)
            return;
        isShown = shown;
        if (!shown)
        {
            Guarded(static component => component.OnHidden());
            return;
        }
        ShownAt = Scene.StepNumber;
        if (!IsStarted)
            Scene.AwaitStart(this);
        Guarded(static component => component.OnShown());
    }

    internal void RunStarted() => Guarded(static component => component.OnStarted());
    internal void RunFixed() => Guarded(static component => component.OnFixed());
    internal void RunFrame() => Guarded(static component => component.OnFrame());
    internal void RunLate() => Guarded(static component => component.OnLate());

    internal void Bury()
    {
        if (isShown)
        {
            isShown = false;
            Guarded(static component => component.OnHidden());
        }
    }

    internal void BuryForGood()
    {
        if (IsCreated)
            Guarded(static component => component.OnDestroyed());
        IsCreated = false;
    }

    private void Guarded(Action<Component> hook)
    {
        try
        {
            hook(this);
        }
        catch (Exception error)
        {
            EngineLog.Exception(error);
        }
    }
}
