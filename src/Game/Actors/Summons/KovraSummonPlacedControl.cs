using CManager;
using CTools;
using static Vexa.Game.Actors.KovraStructManager;

namespace Vexa.Game.Actors;

/// <summary>
/// A summoned thing whose look does the work: it gets the points it needs in an <see cref="EffectCompoent"/>, and tells when
/// it touches something and when it is over.
/// </summary>
public abstract class KovraSummonPlacedControl(EventEnum.E report) : KovraSummonBaseControl
{
    private EffectCompoent order = null!;

    protected SUMMON_CASTING_START_POINT Start => (SUMMON_CASTING_START_POINT)Show.SummonCastingStartPoint;

    public override void Init(KovraPlayerControl player, Node summonTarget, BattleSkillCfg skillCfg, BattleSkillShowCfg showCfg,
        BattleSkillBulletCfg? bulletCfg, KovraPlayerControl? targetPlayer, Vector2 targetPos)
    {
        base.Init(player, summonTarget, skillCfg, showCfg, bulletCfg, targetPlayer, targetPos);
        NotifyManager.Instance.RegistNotify<Node, Vector2, int>(report, OnEffectColliderEnter, this);
        NotifyManager.Instance.RegistNotify<Node>(EventEnum.E.EFFECT_SUMMON_FINISH, OnEffectFinish, this);
        order = summonTarget.GetOrAdd<EffectCompoent>();
        summonTarget.Position = new Vector3(PlaceOf(Start), 0);
        if (TurnsWithCaster(Start))
            summonTarget.Angles = player.PlayerObjRoot.Angles;
        Begin();
    }

    public override void RecoverManager()
    {
        base.RecoverManager();
        NotifyManager.Instance.RemoveNotify<Node, Vector2, int>(report, OnEffectColliderEnter);
        NotifyManager.Instance.RemoveNotify<Node>(EventEnum.E.EFFECT_SUMMON_FINISH, OnEffectFinish);
    }

    internal override void Pause(bool isPaused)
    {
        base.Pause(isPaused);
        order.IsPause = isPaused;
    }

    /// <summary>The look touched something, or came to where it works.</summary>
    public virtual void OnEffectColliderEnter(Node whoObj, Vector2 position, int checkRound)
    {
        if (!IsOwn(whoObj))
            return;
        var targets = RPG.AreaCheckManager.GetSelectList(Player, Skill, Target, TargetPos, position, false);
        if (targets.Count > 0 || HitsNobody)
            Player.PlayerSkillControl.Hit(targets, Skill, Show, Target, TargetPos);
    }

    /// <summary>A hit counts also when it reaches nobody: the skill may call somebody.</summary>
    protected virtual bool HitsNobody => false;

    protected abstract Vector2 PlaceOf(SUMMON_CASTING_START_POINT start);

    protected abstract bool TurnsWithCaster(SUMMON_CASTING_START_POINT start);

    /// <summary>Where the look works, or from where to where.</summary>
    protected abstract Vector2[] PointsOf(SUMMON_CASTING_START_POINT start);

    protected virtual void Begin()
    {
        Tell();
        ShowEffect(Show.SummonFinishEffectName, GetSummonTarget());
    }

    protected void Tell() => order.param = PointsOf(Start);

    private void OnEffectFinish(Node whoObj)
    {
        if (IsOwn(whoObj))
            OnFinish();
    }

    private bool IsOwn(Node whoObj) => IsActivity && whoObj.Parent is { } parent && ReferenceEquals(parent, GetSummonTarget());
}
