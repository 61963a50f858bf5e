using GameConfig.Enum;
using GameConfig.Internal;

namespace Vexa.Game.Battle.Rules;

/// <summary>Changes skills for the rest of the battle.</summary>
[Effect(EffectType.MOD_SKILL)]
public sealed class ModifySkillShow : BaseShow
{
    public override void OnInit()
    {
        var config = Rows.InEffectModifySkill.Get(Id);
        Services.SkillService.InjectSkill(config.Group, config);
        Exit();
    }
}

/// <summary>Changes buffs for the rest of the battle.</summary>
[Effect(EffectType.MOD_BUFF)]
public sealed class ModifyBuffShow : BaseShow
{
    public override void OnInit()
    {
        var config = Rows.InEffectModifyBuff.Get(Id);
        Hero.InjectBuff(config.BuffIds, config);
        Exit();
    }
}

/// <summary>Changes how a condition answers, for the rest of the battle.</summary>
[Effect(EffectType.MODIFY_CONDITIONPARAM)]
public sealed class ModifyConditionParamShow : BaseShow
{
    public override void OnInit()
    {
        var config = Rows.InEffectModifyConditionParam.Get(Id);
        Services.EffectService.ModifyConditionParam(config.Condition.Type, config.Condition.ID, config);
        Exit();
    }
}

/// <summary>Changes bullets for the rest of the battle.</summary>
[Effect(EffectType.MOD_BULLET)]
public sealed class ChangeBulletShow : BaseShow
{
    public override void OnInit()
    {
        Services.BulletService.AddModData(Rows.InEffectModifyBullet.Get(Id));
        Exit();
    }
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
        var count = 0;
        foreach (var card in Services.MagicCardService.ActiveCardList.Keys)
        {
            count++;
            if (count != config.LimitCount || Rows.TbMagicCardList[card].Type != config.LimitCardType)
                continue;
            count = 0;
            CreateEffects(config.Effects, Caster, Caster, Caster, 1);
        }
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
