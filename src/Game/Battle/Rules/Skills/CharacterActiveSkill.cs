/*
 * Casts the hero's button skills: one kind is played out by his clips, the other takes effect at
 * once. OnStart fills the charges and starts listening to SkillBehaviour.InputEvent, each press
 * goes through InputDoCast, and OnExit stops the listening. For the kind with clips, an accepted
 * press spends a charge, opens the cast and calls Swing; OnAnimCast then applies the effects step
 * by step, and EndCast closes the cast on its time limit or on a new press. OnUpdate brings
 * charges back only while the hero lives.
 */
using Vexa.Game.Battle.Screens;

namespace Vexa.Game.Battle.Rules;

/// <summary>A skill of the hero that waits for its button and is carried by his clips. Some strike a second time.</summary>
[Skill(SkillType.HERO_ACTIVE)]
public sealed class CharacterActiveSkill : ActorSkill
{
    /// <summary>Of a hundred casts of a skill with two steps, so many stay at the first.</summary>
    private const int SingleStepCasts = 31;

    private ChargedCast charges;
    /// <summary>
    /// Seconds that the running cast may last, worked out anew for each accepted press.
    /// </summary>
    private float skillLimitTime;
    /// <summary>
    /// Once the actor reports this, later moments of the cast do nothing and a new press may cut it
    /// short.
    /// </summary>
    private bool isCanInterrupt;
    private bool doStep2;
    private bool doStep2Effected;
    private int currPlaySkillInstance;

    protected override bool HoldsActor => currPlaySkillInstance == Hero.lastPlayAnimSkillInstance;

    protected override float AnimSpeed => base.AnimSpeed * (1 + AttackSpeed);

    /// <summary>
    /// A share on top of normal speed: 0.5 plays 1.5 times as fast, and a caster without attributes
    /// gets 0.
    /// </summary>
    private float AttackSpeed => Battle.AttributesOf(Caster)?.GetValue(AttrType.EXT_ATK_SPEED) ?? 0;

    private bool IsNormalAttack => SkillConfig.CanDoStep2 > 0;

    /// <summary>
    /// Without an animator no clips are needed; with one, every clip that the row names must be
    /// found in its player.
    /// </summary>
    private bool HasClips => animator is not { } states || Array.TrueForAll(SkillConfig.Anims, clip => states.Player.Find(clip) is not null);

    public override void OnUpdate(float dt)
    {
        base.OnUpdate(dt);
        if (!Hero.IsLive)
            return;
        // The row's own limit decides whether a cast times out here at all, so 0 means no limit;
        // the scaled one decides when.
        if (!isCastOver && SkillConfig.SkillLimitTime > 0 && GameState.Now - time >= skillLimitTime)
            EndCast();
        charges.Update(dt, ChargeTimes, SkillConfig.FixedCD, SkillConfig.ID, IsNormalAttack);
        FollowFlip();
    }

    public override void OnExit()
    {
        base.OnExit();
        SkillBehaviour.InputEvent -= InputDoCast;
        GameEventMgr.Instance.Send(BattleEvent.OnHeroActiveSkillLevel, SkillConfig.ID);
    }

    protected override void OnStart()
    {
        charges = ChargedCast.Full(ChargeTimes, CD, Caster);
        SkillBehaviour.InputEvent += InputDoCast;
        GameEventMgr.Instance.Send(BattleEvent.OnHeroActiveSkillInit, SkillConfig, ChargeTimes);
    }

    protected override void OnAnimCast(int index)
    {
        if (isCastOver || isCanInterrupt)
            return;
        if (index == 0)
        {
            AddMainEffect();
            Track();
        }
        else if (SkillConfig.CanDoStep2 != 1)
        {
            // Only a row with exactly 1 rolls for its second step; other rows leave their later
            // moments to the base.
            base.OnAnimCast(index);
        }
        else if (doStep2 && !doStep2Effected)
        {
            // Marked so that a further moment of the same cast doesn't strike again.
            doStep2Effected = true;
            AddMainExpandEffect(0, doAll: true, useExpand: false);
        }
    }

    protected override void EndCast()
    {
        if (isCastOver)
            return;
        base.EndCast();
        HideCast();
        // Undoes the subscription made by the press, so that handlers don't pile up from cast to
        // cast.
        if (animatorEvent.OrNone() is { } actor)
            actor.OnCanInterrupt -= OnCanInterrupt;
        Hero.allDoingAnimSkillHistory.Remove(SkillConfig.ID);
    }

    /// <summary>Every skill hears every press and answers to its own.</summary>
    private void InputDoCast(int skillId, bool isAuto)
    {
        if (skillId != SkillConfig.ID || !GameState.IsRunning)
            return;
        // Must come before the checks below, which refuse a press while a cast runs. The old cast
        // stays ended even if they then refuse the new one.
        if (!isCastOver && isCanInterrupt)
            EndCast();
        if (!isBegin || !Hero.IsLive || charges.Left < 1 || !isCastOver || GameState.Now < Hero.skillGCD)
            return;
        // Who can't be seen has no clips that could strike, nor has another's body.
        if (Battle.EcsCache.InvisibleCompoentCache.Has(Caster) || !HasClips || (isAuto && !Aim.HasTarget(SkillConfig.AutoReach)))
            return;
        ShowCast();
        Hero.skillGCD = GameState.Now + SkillConfig.GCD;
        // A limit of 1.2 seconds at an attack speed of 0.5 becomes 0.8, and 1.6 if the second step
        // follows.
        skillLimitTime = SkillConfig.SkillLimitTime / (1 + AttackSpeed);
        doStep2 = SkillConfig.CanDoStep2 == 1 && MathCommonFunction.General.Below(100) >= SingleStepCasts;
        (isCanInterrupt, doStep2Effected) = (false, false);
        if (doStep2)
            skillLimitTime *= 2;
        // At least one charge is left here. With two of two, this use starts the clock; the next
        // one, at one of two, leaves it running.
        charges.Use(ChargeTimes);
        BeginCast();
        if (animatorEvent.OrNone() is { } actor)
            actor.OnCanInterrupt += OnCanInterrupt;
        GameEventMgr.Instance.Send(BattleEvent.OnHeroActiveSkillCast);
        // Entered once at most, since EndCast takes out a single entry.
        if (!Hero.allDoingAnimSkillHistory.Contains(SkillConfig.ID))
            Hero.allDoingAnimSkillHistory.Add(SkillConfig.ID);
        // Turns him to the locked direction before the blow: flipped for X above 0, not flipped
        // for 0 or less.
        if (SkillConfig.ForceEnemy)
            Battle.EcsCache.TransformCache.Get(Caster).isFlipX = Hero.LockedDirection.X > 0;
        AddFontEffect();
        Swing();
    }

    private void Swing()
    {
        currPlaySkillInstance = Hero.CreateNewSkillInstanceId();
        if (SkillConfig.AnimDelay <= 0)
        {
            Cast();
            return;
        }
        // The delayed call keeps its own number. If the cast has ended meanwhile, or a newer swing
        // has drawn another number, the late blow is dropped.
        var cast = currPlaySkillInstance;
        Battle.DelayExe(() =>
        {
            if (cast == currPlaySkillInstance && !isCastOver)
                Cast();
        }, SkillConfig.AnimDelay);
    }

    private void OnCanInterrupt() => isCanInterrupt = true;

    private void Track()
    {
        var about = new EffectParmas.DamageDonditionInfo { casterEntity = Caster, pos = Battle.PlaceOf(Caster) };
        if (SkillConfig.SubType is SkillDoBySubType.DEF or SkillDoBySubType.REMOTE_DEF)
            Services.EffectService.TrackCondition(EffectConditionType.CAST_DEF, about, -1);
        else if (SkillConfig.SubType == SkillDoBySubType.ActiveSKILL)
            Services.EffectService.TrackCondition(EffectConditionType.CAST_SKILL, about, -1);
    }
}

/// <summary>A skill of the hero that waits for its button and happens at once.</summary>
[Skill(SkillType.HERO_ACTIVE_ONCE)]
public sealed class CharacterNoAnimActiveSkill : SkillBase
{
    private const float PressInterval = 0.2f;

    private ChargedCast charges;
    /// <summary>
    /// Lets the very first press through, as the time since then is infinite.
    /// </summary>
    private float lastTime = float.NegativeInfinity;

    public override void OnUpdate(float dt)
    {
        base.OnUpdate(dt);
        if (Hero.IsLive)
            charges.Update(dt, ChargeTimes, SkillConfig.FixedCD, SkillConfig.ID, isNormalAttack: false);
    }

    public override void OnExit()
    {
        base.OnExit();
        SkillBehaviour.InputEvent -= InputDoCast;
        GameEventMgr.Instance.Send(BattleEvent.OnHeroActiveSkillLevel, SkillConfig.ID);
    }

    protected override void OnStart()
    {
        (charges, lastTime) = (ChargedCast.Full(ChargeTimes, CD, Caster), float.NegativeInfinity);
        SkillBehaviour.InputEvent += InputDoCast;
        GameEventMgr.Instance.Send(BattleEvent.OnHeroActiveSkillInit, SkillConfig, ChargeTimes);
    }

    private void InputDoCast(int skillId, bool isAuto)
    {
        if (skillId != SkillConfig.ID || !isBegin || !Hero.IsLive || GameState.Now - lastTime < PressInterval)
            return;
        // Noted before the charges are checked, so a press without a charge also starts the
        // interval. Presses that come too early aren't noted: after one at 1.0, one at 1.1 is
        // refused and one at 1.25 passes.
        lastTime = GameState.Now;
        if (charges.Left < 1 || (isAuto && !Aim.HasTarget(SkillConfig.AutoReach)))
            return;
        charges.Use(ChargeTimes);
        GameEventMgr.Instance.Send(BattleEvent.OnHeroActiveSkillCast);
        Cast();
    }
}
