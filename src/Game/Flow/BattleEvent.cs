using Vexa.Framework;

namespace Vexa.Game.Flow;

/// <summary>Events of a battle: what happened in it, and what its screens ask for.</summary>
public static class BattleEvent
{
    /// <summary>Takes share, new and old hit points (floats).</summary>
    public static readonly int OnHeroHPChange = StringId.StringToHash("BattleEvent.OnHeroHPChange");
    /// <summary>Takes share, hit points and most (floats) of what is defended.</summary>
    public static readonly int OnDefenceHPChange = StringId.StringToHash("BattleEvent.OnDefenceHPChange");
    /// <summary>Takes the share of the level (float).</summary>
    public static readonly int OnHeroEXPChange = StringId.StringToHash("BattleEvent.OnHeroEXPChange");
    /// <summary>Takes the new level.</summary>
    public static readonly int OnHeroLevelUp = StringId.StringToHash("BattleEvent.OnHeroLevelUp");
    public static readonly int OnHeroDie = StringId.StringToHash("BattleEvent.OnHeroDie");
    /// <summary>Takes the learnt skill.</summary>
    public static readonly int OnHeroLearnSkill = StringId.StringToHash("BattleEvent.OnHeroLearnSkill");
    public static readonly int OnHeroRevive = StringId.StringToHash("BattleEvent.OnHeroRevive");
    /// <summary>Takes the hit points healed.</summary>
    public static readonly int OnHeroCure = StringId.StringToHash("BattleEvent.OnHeroCure");
    /// <summary>The player asked for other offers.</summary>
    public static readonly int OnHeroReSelect = StringId.StringToHash("BattleEvent.OnHeroReSelect");
    /// <summary>Takes the weapon's <c>SkillCfg</c> and its id.</summary>
    public static readonly int OnHeroWeaponInit = StringId.StringToHash("BattleEvent.OnHeroWeaponInit");
    /// <summary>Takes a <c>HeroWeaponCD</c>.</summary>
    public static readonly int OnHeroWeaponCD = StringId.StringToHash("BattleEvent.OnHeroWeaponCD");
    public static readonly int OnHeroWeaponFire = StringId.StringToHash("BattleEvent.OnHeroWeaponFire");
    /// <summary>Takes the shots left.</summary>
    public static readonly int OnHeroWeaponEnergy = StringId.StringToHash("BattleEvent.OnHeroWeaponEnergy");
    /// <summary>Takes the <c>SkillCfg</c> and the number of charges.</summary>
    public static readonly int OnHeroActiveSkillInit = StringId.StringToHash("BattleEvent.OnHeroActiveSkillInit");
    /// <summary>Takes the id of a skill that is gone.</summary>
    public static readonly int OnHeroActiveSkillLevel = StringId.StringToHash("BattleEvent.OnHeroActiveSkillLevel");
    public static readonly int OnLandscapeInBattleStartTipsViewClose = StringId.StringToHash("BattleEvent.OnLandscapeInBattleStartTipsViewClose");
    public static readonly int OnHeroActiveSkillCast = StringId.StringToHash("BattleEvent.OnHeroActiveSkillCast");
    /// <summary>Takes a <c>HeroActiveSkill</c>, every frame.</summary>
    public static readonly int OnHeroActiveSkillUpdate = StringId.StringToHash("BattleEvent.OnHeroActiveSkillUpdate");
    /// <summary>Takes the shots given back.</summary>
    public static readonly int OnHeroResumeWeaponEnergy = StringId.StringToHash("BattleEvent.OnHeroResumeWeaponEnergy");
    /// <summary>Takes the place (Vector2).</summary>
    public static readonly int OnHeroPositionChange = StringId.StringToHash("BattleEvent.OnHeroPositionChange");
    /// <summary>Takes how far the light reaches (float).</summary>
    public static readonly int OnDrakRangeChange = StringId.StringToHash("BattleEvent.OnDrakRangeChange");
    /// <summary>Takes the entity and its row in InMonster.</summary>
    public static readonly int OnMonsterDie = StringId.StringToHash("BattleEvent.OnMonsterDie");
    /// <summary>Takes text, place (Vector2) and the sample's name.</summary>
    public static readonly int FlyText = StringId.StringToHash("BattleEvent.FlyText");
    /// <summary>Takes the item's row in InItem.</summary>
    public static readonly int OnUseItem = StringId.StringToHash("BattleEvent.OnUseItem");
    /// <summary>Takes an array of <c>ItemTips</c> and how many of them count.</summary>
    public static readonly int OnItemTips = StringId.StringToHash("BattleEvent.OnItemTips");
    /// <summary>Takes the size (float).</summary>
    public static readonly int OnCameraSizeChange = StringId.StringToHash("BattleEvent.OnCameraSizeChange");
    /// <summary>Takes how many just died, like the next three.</summary>
    public static readonly int OnMonsterKill = StringId.StringToHash("BattleEvent.OnMonsterKill");
    public static readonly int OnSpecialMonsterKill = StringId.StringToHash("BattleEvent.OnSpecialMonsterKill");
    public static readonly int OnBoxKill = StringId.StringToHash("BattleEvent.OnBoxKill");
    public static readonly int OnBossKill = StringId.StringToHash("BattleEvent.OnBossKill");
    /// <summary>Takes how many are alive.</summary>
    public static readonly int OnMonsterCountChange = StringId.StringToHash("BattleEvent.OnMonsterCountChange");
    /// <summary>Takes the gold of this run.</summary>
    public static readonly int OnCoinChange = StringId.StringToHash("BattleEvent.OnCoinChange");
    /// <summary>Takes the player's experience of this run.</summary>
    public static readonly int OnExpChange = StringId.StringToHash("BattleEvent.OnExpChange");
    /// <summary>Takes the season coins of this run.</summary>
    public static readonly int OnSeasonCoinChange = StringId.StringToHash("BattleEvent.OnSeasonCoinChange");
    /// <summary>Takes the battle coins in hand.</summary>
    public static readonly int OnInCoinChange = StringId.StringToHash("BattleEvent.OnInCoinChange");
    /// <summary>Takes a <c>BossHPChange</c>.</summary>
    public static readonly int OnBossOrAreaMonsterHPChange = StringId.StringToHash("BattleEvent.OnBossOrAreaMonsterHPChange");
    /// <summary>Takes whole battle seconds.</summary>
    public static readonly int OnTimeChange = StringId.StringToHash("BattleEvent.OnTimeChange");
    /// <summary>Takes the <see cref="TimeLineEvent"/> and its parameter (object).</summary>
    public static readonly int OnTimeLineEvent = StringId.StringToHash("BattleEvent.OnTimeLineEvent");
    /// <summary>Takes the procedure that now runs.</summary>
    public static readonly int OnChangeProcedure = StringId.StringToHash("BattleEvent.OnChangeProcedure");
    /// <summary>Asks for a procedure in place of the running one.</summary>
    public static readonly int ChangeProcedure = StringId.StringToHash("BattleEvent.ChangeProcedure");
    /// <summary>Asks for the level to go on.</summary>
    public static readonly int BackMainProcedure = StringId.StringToHash("BattleEvent.BackMainProcedure");
    /// <summary>Asks for a procedure on top of the running one.</summary>
    public static readonly int PushProcedure = StringId.StringToHash("BattleEvent.PushProcedure");
    /// <summary>Asks for the one below again.</summary>
    public static readonly int PopProcedure = StringId.StringToHash("BattleEvent.PopProcedure");
    /// <summary>Takes active cards by id, level, experience, hit points, and whether only the last three changed.</summary>
    public static readonly int OnBattleMagicCardChange = StringId.StringToHash("BattleEvent.OnBattleMagicCardChange");
    /// <summary>Takes a <c>ScreenEffect</c>.</summary>
    public static readonly int ShowScreenEffect = StringId.StringToHash("BattleEvent.ShowScreenEffect");
    /// <summary>Takes a <c>ScreenEffect</c> and whether it stops.</summary>
    public static readonly int ShowScreenEffectLoop = StringId.StringToHash("BattleEvent.ShowScreenEffectLoop");
    /// <summary>Takes how many the hero has.</summary>
    public static readonly int OnGetSkillBuff = StringId.StringToHash("BattleEvent.OnGetSkillBuff");
    /// <summary>Takes the text.</summary>
    public static readonly int OnShowTextWarning = StringId.StringToHash("BattleEvent.OnShowTextWarning");
    public static readonly int OnWaveStart = StringId.StringToHash("BattleEvent.OnWaveStart");
    /// <summary>Takes the wave and how many there are.</summary>
    public static readonly int OnWaveChange = StringId.StringToHash("BattleEvent.OnWaveChange");
    public static readonly int OnWaveSettle = StringId.StringToHash("BattleEvent.OnWaveSettle");
    /// <summary>Takes the <see cref="SceneTriggerHelper"/> and the entity, -1 for none.</summary>
    public static readonly int OnSceneTiggerEnter = StringId.StringToHash("BattleEvent.OnSceneTiggerEnter");
    /// <summary>Takes the <see cref="SceneTriggerHelper"/>.</summary>
    public static readonly int OnSceneTiggerOut = StringId.StringToHash("BattleEvent.OnSceneTiggerOut");
    /// <summary>Takes the <see cref="SceneTriggerHelper"/> and a state: 1 for success.</summary>
    public static readonly int OnSceneTiggerFeedBack = StringId.StringToHash("BattleEvent.OnSceneTiggerFeedBack");
    /// <summary>Takes the task's place, progress and target.</summary>
    public static readonly int OnTaskProgressChange = StringId.StringToHash("BattleEvent.OnTaskProgressChange");
    /// <summary>Takes the task's place, and whether the run began with it.</summary>
    public static readonly int OnTaskFinish = StringId.StringToHash("BattleEvent.OnTaskFinish");
    /// <summary>Takes whether the hero acts by himself.</summary>
    public static readonly int OnAutoChange = StringId.StringToHash("BattleEvent.OnAutoChange");
    public static readonly int OnPassLevel = StringId.StringToHash("BattleEvent.OnPassLevel");
    /// <summary>Takes the seconds without a scratch.</summary>
    public static readonly int OnHeroNotHurt = StringId.StringToHash("BattleEvent.OnHeroNotHurt");
    /// <summary>Takes the seconds on one spot.</summary>
    public static readonly int OnHeroStand = StringId.StringToHash("BattleEvent.OnHeroStand");
    /// <summary>Takes entity, <c>ItemComponent</c> and place (Vector2).</summary>
    public static readonly int BattleDropItem = StringId.StringToHash("BattleEvent.BattleDropItem");
    /// <summary>Takes entity, <c>ItemComponent</c>, and whether it was picked up.</summary>
    public static readonly int BattleRemoveDropItem = StringId.StringToHash("BattleEvent.BattleRemoveDropItem");
    public static readonly int HeroDamageTarget = StringId.StringToHash("BattleEvent.HeroDamageTarget");
    /// <summary>Takes entity, <c>ItemComponent</c>, and whether the hero can reach it.</summary>
    public static readonly int BattleHandDropItem = StringId.StringToHash("BattleEvent.BattleHandDropItem");
}
