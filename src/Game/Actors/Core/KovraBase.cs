using CManager;

namespace Vexa.Game.Actors;

/// <summary>Whatever takes part in a stage: it belongs to a manager from its set-up to its recovery.</summary>
public abstract class KovraBase : Base
{
    /// <summary>The stage's manager; only while the object is active.</summary>
    public KovraManager RPG { get; private set; } = null!;

    public bool ControlIsPause { get; private set; }

    /// <summary>Binds the object to its manager. Those who need more have a form of their own, which runs this one first.</summary>
    public virtual void InitManager(KovraManager rpg) => (RPG, IsActivity) = (rpg, true);

    public virtual void RecoverManager() => (RPG, IsActivity) = (null!, false);

    public virtual void InitData() { }

    public virtual void ResetData() { }

    public virtual void RegistEvent() { }

    public virtual void RemoveEvent() { }

    public virtual void Stop() { }

    public void ControlPause() => Pause(true);

    public void ControlContinue() => Pause(false);

    /// <summary>Halts what the object does by itself, or lets it go on.</summary>
    internal virtual void Pause(bool isPaused) => ControlIsPause = isPaused;
}
