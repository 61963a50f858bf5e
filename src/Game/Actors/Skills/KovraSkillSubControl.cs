using CManager;
using Common;

namespace Vexa.Game.Actors;

/// <summary>One cast, from its first movement to the end that it reports to the skill control. A new cast is a new object.</summary>
public abstract class KovraSkillSubControl : KovraBase
{
    /// <summary>What comes up to so many seconds after the start belongs to it.</summary>
    protected const float AtOnce = 0.001f;

    private readonly List<TimerManager.TimerStateInfo> timers = [];
    private KovraPlayerControl? targetPlayer;

    public bool IsDoingSkill { get; private set; }

    protected KovraPlayerControl Player { get; private set; } = null!;
    protected BattleSkillCfg Skill { get; private set; } = null!;
    protected BattleSkillShowCfg Show { get; private set; } = null!;

    /// <summary>Whom the cast is for; none once he has left the stage.</summary>
    protected KovraPlayerControl? Target => targetPlayer is { IsActivity: true } ? targetPlayer : null;

    protected Vector2 TargetPos { get; private set; }

    /// <summary>Seconds until each moment at which the skill works.</summary>
    protected IEnumerable<float> CastPoints => Show.CastPointArray.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(AuthoredNumber.Read);

    protected ANIMTION_TYPE Animation => (ANIMTION_TYPE)Show.CastringAnimEnum;

    private BattleSkillBulletCfg? Bullet { get; set; }

    public virtual void InitManager(KovraManager rpg, KovraPlayerControl player, BattleSkillCfg skillCfg, BattleSkillShowCfg skillShowCfg,
        BattleSkillBulletCfg? skillBulletCfg)
    {
        InitManager(rpg);
        (Player, Skill, Show, Bullet) = (player, skillCfg, skillShowCfg, skillBulletCfg);
    }

    public bool UseSkill(BattleSkillCfg skillCfg, KovraPlayerControl? targetPlayer, Vector2 targetPos)
    {
        if (!IsActivity)
            return false;
        (IsDoingSkill, this.targetPlayer, TargetPos) = (true, targetPlayer, targetPos);
        if (Animation != ANIMTION_TYPE.INVALID && !Player.PlayerAIControl.PlayerIsDeath)
            Player.Player2DAnimControl.Play(Animation, ANIMTION_TYPE.BATTLE_IDLE);
        try
        {
            Cast();
        }
        catch
        {
            // A row that cannot be read must not keep the caster busy for good.
            Finish();
            throw;
        }
        return true;
    }

    /// <summary>Nothing that was still to come will happen.</summary>
    public void ReSetSkill()
    {
        foreach (var timer in timers)
        {
            var ended = timer;
            timer.Stop(ref ended);
        }
        timers.Clear();
        (IsDoingSkill, targetPlayer, TargetPos) = (false, null, Vector2.Zero);
    }

    /// <summary>Ends the cast before its time, and lets the caster cast again.</summary>
    public void InterruptSkill()
    {
        if (IsActivity)
            Finish();
    }

    public override void RecoverManager()
    {
        base.RecoverManager();
        ReSetSkill();
    }

    internal override void Pause(bool isPaused)
    {
        base.Pause(isPaused);
        Tween.PauseAll(Player.PlayerObjRoot, isPaused);
        timers.ForEach(timer => timer.IsPause = isPaused);
    }

    protected abstract void Cast();

    protected void After(float seconds, Action action)
    {
        TimerManager.TimerStateInfo? timer = null;
        TimerManager.Instance.AddAction(this, action, seconds, ref timer);
        if (timer is not null)
            timers.Add(timer);
    }

    /// <summary>Works at each moment that the row names, and ends with the animation: after what falls on its very end.</summary>
    protected void WorkAtCastPoints(Action work)
    {
        After(Player.Player2DAnimControl.GetAnimationClipLenByClipName(Animation) + AtOnce, Finish);
        foreach (var delay in CastPoints)
        {
            if (delay > AtOnce)
                After(delay, work);
            else if (IsActivity)
                work();
        }
    }

    protected void Finish() => Player.PlayerSkillControl.SkillFinish();

    /// <summary>Shows the effect of the cast where the caster stands.</summary>
    protected void ShowCast(float delay) => Player.ShowEffect(Show.CastingEffectName, null, Player.Place, Player.PlayerObjRoot.Angles, delay);

    /// <summary>The same, but the effect goes with the caster. Answers its number, 0 for none.</summary>
    protected int ShowCastOnCaster() => Player.ShowEffect(Show.CastingEffectName, Player.PlayerObjRoot, delay: Show.CastringEffectPlayDelay);

    protected void ShowArrival(Vector2 place) => Player.ShowEffect(Show.SummonFinishEffectName, null, place);

    /// <summary>Lets fly what the skill shoots; false when it shoots nothing.</summary>
    protected bool Summon()
    {
        if (Show.SummonType == 0 || Skill.Amount <= 0)
            return false;
        Player.PlayerSummonControl.CreateSkillSummon(Skill, Show, Bullet, Target, TargetPos);
        return true;
    }

    /// <summary>Hits everybody whom the skill reaches from a place.</summary>
    protected void HitAround(Vector2 place)
    {
        var targets = RPG.AreaCheckManager.GetSelectList(Player, Skill, Target, TargetPos, place, false);
        if (targets.Count > 0)
            Player.PlayerSkillControl.Hit(targets, Skill, Show, Target, TargetPos);
    }
}
