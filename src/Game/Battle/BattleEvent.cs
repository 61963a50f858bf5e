using Vexa.Game.Battle.Services;

namespace Vexa.Game.Battle;

/// <summary>Events of a battle: what happened in it, and what its screens ask for.</summary>
public static class BattleEvent
{
    /// <summary>Takes share, new and old hit points (floats).</summary>
    public static readonly EventId<float, float, float> OnHeroHPChange = new("BattleEvent.OnHeroHPChange");
    /// <summary>Takes share, hit points and most (floats) of what is defended.</summary>
    public static readonly EventId<float, float, float> OnDefenceHPChange = new("BattleEvent.OnDefenceHPChange");
    /// <summary>Takes the share of the level (float).</summary>
    public static readonly EventId<float> OnHeroEXPChange = new("BattleEvent.OnHeroEXPChange");
    /// <summary>Takes the new level.</summary>
    public static readonly EventId<int> OnHeroLevelUp = new("BattleEvent.OnHeroLevelUp");
    public static readonly EventId OnHeroDie = new("BattleEvent.OnHeroDie");
    /// <summary>Takes the learnt skill.</summary>
    public static readonly EventId<SkillGroupUnit> OnHeroLearnSkill = new("BattleEvent.OnHeroLearnSkill");
    public static readonly EventId OnHeroRevive = new("BattleEvent.OnHeroRevive");
    /// <summary>Takes the hit points healed.</summary>
    public static readonly EventId<int> OnHeroCure = new("BattleEvent.OnHeroCure");
    /// <summary>The player asked for other offers.</summary>
    public static readonly EventId OnHeroReSelect = new("BattleEvent.OnHeroReSelect");
    /// <summary>Takes the weapon's <c>SkillCfg</c> and its id.</summary>
    public static readonly EventId<SkillCfg, int> OnHeroWeaponInit = new("BattleEvent.OnHeroWeaponInit");
    /// <summary>Takes a <c>HeroWeaponCD</c>.</summary>
    public static readonly EventId<HeroWeaponCD> OnHeroWeaponCD = new("BattleEvent.OnHeroWeaponCD");
    public static readonly EventId OnHeroWeaponFire = new("BattleEvent.OnHeroWeaponFire");
    /// <summary>Takes the shots left.</summary>
    public static readonly EventId<int> OnHeroWeaponEnergy = new("BattleEvent.OnHeroWeaponEnergy");
    /// <summary>Takes the <c>SkillCfg</c> and the number of charges.</summary>
    public static readonly EventId<SkillCfg, int> OnHeroActiveSkillInit = new("BattleEvent.OnHeroActiveSkillInit");
    /// <summary>Takes the id of a skill that is gone.</summary>
    public static readonly EventId<int> OnHeroActiveSkillLevel = new("BattleEvent.OnHeroActiveSkillLevel");
    public static readonly EventId OnLandscapeInBattleStartTipsViewClose = new("BattleEvent.OnLandscapeInBattleStartTipsViewClose");
    public static readonly EventId OnHeroActiveSkillCast = new("BattleEvent.OnHeroActiveSkillCast");
    /// <summary>Takes a <c>HeroActiveSkill</c>, every frame.</summary>
    public static readonly EventId<HeroActiveSkill> OnHeroActiveSkillUpdate = new("BattleEvent.OnHeroActiveSkillUpdate");
    /// <summary>Takes the shots given back.</summary>
    public static readonly EventId<int> OnHeroResumeWeaponEnergy = new("BattleEvent.OnHeroResumeWeaponEnergy");
    /// <summary>Takes the place (Vector2).</summary>
    public static readonly EventId<Vector2> OnHeroPositionChange = new("BattleEvent.OnHeroPositionChange");
    /// <summary>Takes how far the light reaches (float).</summary>
    public static readonly EventId<float> OnDrakRangeChange = new("BattleEvent.OnDrakRangeChange");
    /// <summary>Takes the entity and its row in InMonster.</summary>
    public static readonly EventId<int, int> OnMonsterDie = new("BattleEvent.OnMonsterDie");
    /// <summary>Takes text, place (Vector2) and the sample's name.</summary>
    public static readonly EventId<string, Vector2, string> FlyText = new("BattleEvent.FlyText");
    /// <summary>Takes the item's row in InItem.</summary>
    public static readonly EventId<int> OnUseItem = new("BattleEvent.OnUseItem");
    /// <summary>Takes an array of <c>ItemTips</c> and how many of them count.</summary>
    public static readonly EventId<ItemTips[], int> OnItemTips = new("BattleEvent.OnItemTips");
    /// <summary>Takes the size (float).</summary>
    public static readonly EventId<float> OnCameraSizeChange = new("BattleEvent.OnCameraSizeChange");
    /// <summary>Takes how many just died, like the next three.</summary>
    public static readonly EventId<int> OnMonsterKill = new("BattleEvent.OnMonsterKill");
    public static readonly EventId<int> OnSpecialMonsterKill = new("BattleEvent.OnSpecialMonsterKill");
    public static readonly EventId<int> OnBoxKill = new("BattleEvent.OnBoxKill");
    public static readonly EventId<int> OnBossKill = new("BattleEvent.OnBossKill");
    /// <summary>Takes how many are alive.</summary>
    public static readonly EventId<int> OnMonsterCountChange = new("BattleEvent.OnMonsterCountChange");
    /// <summary>Takes the gold of this run.</summary>
    public static readonly EventId<int> OnCoinChange = new("BattleEvent.OnCoinChange");
    /// <summary>Takes the player's experience of this run.</summary>
    public static readonly EventId<int> OnExpChange = new("BattleEvent.OnExpChange");
    /// <summary>Takes the season coins of this run.</summary>
    public static readonly EventId<int> OnSeasonCoinChange = new("BattleEvent.OnSeasonCoinChange");
    /// <summary>Takes the battle coins in hand.</summary>
    public static readonly EventId<int> OnInCoinChange = new("BattleEvent.OnInCoinChange");
    /// <summary>Takes a <c>BossHPChange</c>.</summary>
    public static readonly EventId<BossHPChange> OnBossOrAreaMonsterHPChange = new("BattleEvent.OnBossOrAreaMonsterHPChange");
    /// <summary>Takes whole battle seconds.</summary>
    public static readonly EventId<int> OnTimeChange = new("BattleEvent.OnTimeChange");
    /// <summary>Takes the <see cref="TimeLineEvent"/> and its parameter (object).</summary>
    public static readonly EventId<TimeLineEvent, object> OnTimeLineEvent = new("BattleEvent.OnTimeLineEvent");
    /// <summary>Takes the procedure that now runs.</summary>
    public static readonly EventId<GameProcedureDefine> OnChangeProcedure = new("BattleEvent.OnChangeProcedure");
    /// <summary>Asks for a procedure in place of the running one.</summary>
    public static readonly EventId<GameProcedureDefine> ChangeProcedure = new("BattleEvent.ChangeProcedure");
    /// <summary>Asks for the level to go on.</summary>
    public static readonly EventId BackMainProcedure = new("BattleEvent.BackMainProcedure");
    /// <summary>Asks for a procedure on top of the running one.</summary>
    public static readonly EventId<GameProcedureDefine> PushProcedure = new("BattleEvent.PushProcedure");
    /// <summary>Asks for the one below again.</summary>
    public static readonly EventId PopProcedure = new("BattleEvent.PopProcedure");
    /// <summary>Takes active cards by id, level, experience, hit points, and whether only the last three changed.</summary>
    public static readonly EventId<IReadOnlyDictionary<int, int>, int, int, int, bool> OnBattleMagicCardChange = new("BattleEvent.OnBattleMagicCardChange");
    /// <summary>Takes a <c>ScreenEffect</c>.</summary>
    public static readonly EventId<ScreenEffect> ShowScreenEffect = new("BattleEvent.ShowScreenEffect");
    /// <summary>Takes a <c>ScreenEffect</c> and whether it stops.</summary>
    public static readonly EventId<ScreenEffect, bool> ShowScreenEffectLoop = new("BattleEvent.ShowScreenEffectLoop");
    /// <summary>Takes how many the hero has.</summary>
    public static readonly EventId<int> OnGetSkillBuff = new("BattleEvent.OnGetSkillBuff");
    /// <summary>Takes the text.</summary>
    public static readonly EventId<string> OnShowTextWarning = new("BattleEvent.OnShowTextWarning");
    public static readonly EventId OnWaveStart = new("BattleEvent.OnWaveStart");
    /// <summary>Takes the wave and how many there are.</summary>
    public static readonly EventId<int, int> OnWaveChange = new("BattleEvent.OnWaveChange");
    public static readonly EventId OnWaveSettle = new("BattleEvent.OnWaveSettle");
    /// <summary>Takes the <see cref="SceneTriggerHelper"/> and the entity, -1 for none.</summary>
    public static readonly EventId<SceneTriggerHelper, int> OnSceneTiggerEnter = new("BattleEvent.OnSceneTiggerEnter");
    /// <summary>Takes the <see cref="SceneTriggerHelper"/>.</summary>
    public static readonly EventId<SceneTriggerHelper> OnSceneTiggerOut = new("BattleEvent.OnSceneTiggerOut");
    /// <summary>Takes the <see cref="SceneTriggerHelper"/> and a state: 1 for success.</summary>
    public static readonly EventId<SceneTriggerHelper, int> OnSceneTiggerFeedBack = new("BattleEvent.OnSceneTiggerFeedBack");
    /// <summary>Takes the task's place, progress and target.</summary>
    public static readonly EventId<int, int, int> OnTaskProgressChange = new("BattleEvent.OnTaskProgressChange");
    /// <summary>Takes the task's place, and whether the run began with it.</summary>
    public static readonly EventId<int, bool> OnTaskFinish = new("BattleEvent.OnTaskFinish");
    /// <summary>Takes whether the hero acts by himself.</summary>
    public static readonly EventId<bool> OnAutoChange = new("BattleEvent.OnAutoChange");
    public static readonly EventId OnPassLevel = new("BattleEvent.OnPassLevel");
    /// <summary>Takes the seconds without a scratch.</summary>
    public static readonly EventId<int> OnHeroNotHurt = new("BattleEvent.OnHeroNotHurt");
    /// <summary>Takes the seconds on one spot.</summary>
    public static readonly EventId<int> OnHeroStand = new("BattleEvent.OnHeroStand");
    /// <summary>Takes entity, <c>ItemComponent</c> and place (Vector2).</summary>
    public static readonly EventId<int, ItemComponent, Vector2> BattleDropItem = new("BattleEvent.BattleDropItem");
    /// <summary>Takes entity, <c>ItemComponent</c>, and whether it was picked up.</summary>
    public static readonly EventId<int, ItemComponent, bool> BattleRemoveDropItem = new("BattleEvent.BattleRemoveDropItem");
    public static readonly EventId HeroDamageTarget = new("BattleEvent.HeroDamageTarget");
    /// <summary>Takes entity, <c>ItemComponent</c>, and whether the hero can reach it.</summary>
    public static readonly EventId<int, ItemComponent, bool> BattleHandDropItem = new("BattleEvent.BattleHandDropItem");
}
