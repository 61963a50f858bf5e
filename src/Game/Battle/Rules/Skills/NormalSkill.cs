namespace Vexa.Game.Battle.Rules;

/// <summary>Is cast again whenever its cooldown is over. Whoever is stunned, frozen or asleep neither casts nor gets ready to.</summary>
[Skill(SkillType.NORMAL)]
public class NormalSkill : SkillBase
{
    private TimerCdCool cool;

    /// <summary>The time between two casts.</summary>
    protected ref TimerCdCool Cool => ref cool;

    /// <summary>A hero whom nobody sees, such as on his way down to the field, holds his blow.</summary>
    protected bool IsInvisible => IsHeros && Hero.IsInvisible;

    public override void OnUpdate(float dt)
    {
        base.OnUpdate(dt);
        if (IsInvisible || Battle.IsHeld(ownerEntity))
            return;
        if (cool.Excute())
            Cast();
        cool.Update(dt, SkillConfig.FixedCD);
    }

    /// <summary>A companion shows that it casts.</summary>
    public override void OnCast()
    {
        if (ownerEntity != Caster && SkillConfig.Anims is [var clip, ..])
            Battle.ActorOf(ownerEntity)?.PlayOver(clip);
        base.OnCast();
    }

    protected override void OnStart()
    {
        cool = new TimerCdCool { caster = Caster };
        cool.max = cool.originMax = CD;
        cool.Reset();
    }
}

/// <summary>Is cast once and lasts as long as its caster.</summary>
[Skill(SkillType.PASSIVE)]
public sealed class PassiveSkill : SkillBase
{
    protected override void OnStart() => Cast();
}

/// <summary>Is cast once and is gone, at once or after its time.</summary>
[Skill(SkillType.ONCE)]
public sealed class FlashSkill : SkillBase
{
    private float time;
    private bool isOnce;

    public override void OnInit(GameConfig.Internal.SkillCfg config, int caster, int entity, int ownerEntity, SkillParamsInterface? skillParams)
    {
        base.OnInit(config, caster, entity, ownerEntity, skillParams);
        (time, isOnce) = (GameState.Now, false);
    }

    public override bool IsEnable() => SkillConfig.SkillLimitTime > 0 ? GameState.Now - time < SkillConfig.SkillLimitTime : !isOnce;

    protected override void OnStart()
    {
        Cast();
        isOnce = true;
    }
}
