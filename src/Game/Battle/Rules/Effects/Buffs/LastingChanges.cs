namespace Vexa.Game.Battle.Rules;

/// <summary>
/// Changes how something works for the rest of the battle, even when the effect ends with its parent. Only when it is taken
/// away itself, as all that the player has given his hero is before it is given anew, the change goes with it.
/// </summary>
public abstract class LastingChange : BaseShow
{
    public sealed override void OnInit() => Apply();

    public override bool IsEnableUpdate() => false;

    public sealed override void OnExit()
    {
        if (!Battle.IsDirty(parent) && Battle.ExistCaster(Caster))
            TakeBack();
    }

    protected abstract void Apply();

    protected abstract void TakeBack();
}

/// <summary>Changes skills.</summary>
[Effect(EffectType.MOD_SKILL)]
public sealed class ModifySkillShow : LastingChange
{
    private IReadOnlyList<SkillModifyBase> changes = [];

    protected override void Apply()
    {
        var config = Rows.InEffectModifySkill.Get(Id);
        changes = Services.SkillService.InjectSkill(config.Group, config);
    }

    protected override void TakeBack()
    {
        foreach (var change in changes)
            Services.SkillService.UnInjectSkil(change);
        changes = [];
    }
}

/// <summary>Changes buffs.</summary>
[Effect(EffectType.MOD_BUFF)]
public sealed class ModifyBuffShow : LastingChange
{
    private EffectModifyBuffCfg config = null!;

    protected override void Apply()
    {
        config = Rows.InEffectModifyBuff.Get(Id);
        Hero.InjectBuff(config.BuffIds, config);
    }

    protected override void TakeBack() => Hero.UnInjectBuff(config);
}

/// <summary>Changes how a condition answers.</summary>
[Effect(EffectType.MODIFY_CONDITIONPARAM)]
public sealed class ModifyConditionParamShow : LastingChange
{
    private EffectModifyConditionParamCfg config = null!;

    protected override void Apply()
    {
        config = Rows.InEffectModifyConditionParam.Get(Id);
        Services.EffectService.ModifyConditionParam(config.Condition.Type, config.Condition.ID, config);
    }

    protected override void TakeBack() => Services.EffectService.ModifyConditionParam(config.Condition.Type, config.Condition.ID, null);
}

/// <summary>Changes bullets.</summary>
[Effect(EffectType.MOD_BULLET)]
public sealed class ChangeBulletShow : LastingChange
{
    private EffectModifyBulletCfg config = null!;

    protected override void Apply()
    {
        config = Rows.InEffectModifyBullet.Get(Id);
        Services.BulletService.AddModData(config);
    }

    protected override void TakeBack() => Services.BulletService.RemoveModData(config);
}

/// <summary>Gives the hero one more skill; its row is the skill's.</summary>
[Effect(EffectType.ADD_SKILL)]
public sealed class AddActiveSkillShow : BaseShow
{
    public override void OnInit()
    {
        Hero.AddActiveSKill(Rows.InSkill.Get(Id).ID);
        Exit();
    }
}

/// <summary>Rewards cards of one group that are active together.</summary>
[Effect(EffectType.MAGIC_CARD_CHECK)]
public sealed class MagicCardCheckShow : BaseShow
{
    protected override void OnStart()
    {
        Exit();
        var config = Rows.InEffectMagicCardCheck.Get(Id);
        if (config.LimitCount <= 0)
            return;
        var groups = Services.MagicCardService.ActiveCardList.Keys.Count(card => Rows.TbMagicCardList[card].Type == config.LimitCardType) / config.LimitCount;
        // An effect may wake another card.
        for (; groups > 0; groups--)
            CreateEffects(config.Effects, Caster, Caster, Caster, 1);
    }
}

/// <summary>Wakes magic cards for this run.</summary>
[Effect(EffectType.ADD_MAGIC_CARD)]
public sealed class FaceAddMagicCardShow : BaseShow
{
    protected override void OnStart()
    {
        Services.MagicCardService.ActiveOneCard(Rows.InEffectFaceAddMagicCard.Get(Id).CardIds, star: 0);
        Exit();
    }
}
