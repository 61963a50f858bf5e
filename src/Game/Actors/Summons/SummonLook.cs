using CManager;
using CTools;

namespace Vexa.Game.Actors;

/// <summary>What a summoned thing looks like and does: it reads its points from the node above, and reports from there.</summary>
public abstract class SummonLook : Component
{
    [NotCopied] private EffectCompoent? order;
    [NotCopied] private int reports;

    /// <summary>What is told of each hit; every kind of summoned thing listens to its own.</summary>
    [Setting] public EventEnum.E Report { get; set; }

    protected Vector2[] Points => order!.param;

    protected override void OnStarted()
    {
        order = Node.Parent.OrNone()?.Get<EffectCompoent>();
        if (order.OrNone() is { param.Length: > 0 })
            Begin();
    }

    protected override void OnFrame()
    {
        if (order.OrNone() is { param.Length: > 0, IsPause: false })
            GoOn();
    }

    protected virtual void Begin() { }

    protected abstract void GoOn();

    protected void Hit(Vector2 place) => NotifyManager.Instance.Notify(Report, Node, place, ++reports);

    protected void End() => NotifyManager.Instance.Notify(EventEnum.E.EFFECT_SUMMON_FINISH, Node);
}
