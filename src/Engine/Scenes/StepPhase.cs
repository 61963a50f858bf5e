namespace Vexa.Engine;

/// <summary>The moments of a step at which parts of the engine can join in, in this order.</summary>
public enum StepPhase
{
    Pointers,
    Answers,
    Fixed,
    Contacts,
    Tweens,
    Animators,
    Particles,
    Layout,
    Draw,
    EndOfFrame,
    Preferences,
}

/// <summary>A part of the engine that a scene has once, made when first asked for.</summary>
public abstract class SceneSystem
{
    public Scene Scene { get; internal set; } = null!;

    /// <summary>The place to join phases of the step through <see cref="Scene.At"/>.</summary>
    protected internal virtual void Join() { }

    /// <summary>A node went back to its template's state or was destroyed: stop what runs on it.</summary>
    protected internal virtual void Release(Node node) { }

    protected internal virtual void Close() { }
}
