/*
 * Keeps the running totals of a battle: kills, deaths, revivals, level-ups and damage by skill and
 * card. Counts arrive in two ways: other code calls the methods directly, and the constructor
 * subscribes handlers to battle and ad events that OnDestroy removes again. Nearly everything
 * lives in one UserData object, which OnSave writes as JSON and OnLoad replaces. Two values are
 * worked out when asked for instead: survival time and the damage of skills still running. OnSave
 * therefore writes both into UserData just before it is turned into text.
 */
namespace Vexa.Game.Battle.Services;

/// <summary>Counts what happens, and pays what it earns.</summary>
public sealed partial class StatisticsService : ServiceBase
{
    /// <summary>
    /// Holds ended skills, and after OnLoad also the damage that skills still running had done when
    /// the battle was saved.
    /// </summary>
    private Dictionary<int, double> damageCached = [];
    /// <summary>
    /// OnLoad swaps the whole object, so a reference to it or to one of its collections goes stale
    /// after loading.
    /// </summary>
    private UserData userData = new();
    /// <summary>
    /// Seconds fought before the last load. With 95 here and GameState.Now at 12.7, SurvivalTime
    /// gives 95 + 12 = 107.
    /// </summary>
    private int behind;

    /// <summary>
    /// Each listener added here needs its counterpart in OnDestroy, or the event manager would go
    /// on calling a service whose battle is over.
    /// </summary>
    public StatisticsService()
    {
        var events = GameEventMgr.Instance;
        events.AddEventListener(BattleEvent.OnHeroActiveSkillCast, OnHeroCastActiveSkll);
        events.AddEventListener(AdManager.OnAdsShowSuccess, OnAdsShowSuccess);
        events.AddEventListener(BattleEvent.OnHeroReSelect, OnHeroReSelect);
        events.AddEventListener(BattleEvent.OnHeroRevive, OnHeroRevive);
        events.AddEventListener(BattleEvent.OnHeroDie, OnHeroDie);
        events.AddEventListener(BattleEvent.OnHeroLevelUp, OnHeroLevelUp);
    }

    /// <summary>Damage by skill, of those that have ended.</summary>
    public IReadOnlyDictionary<int, double> DamageCached => damageCached;

    /// <summary>Damage by magic card.</summary>
    public IReadOnlyDictionary<int, double> DamageOfCards => userData.damageOfCards;

    /// <summary>Seconds that the present boss has fought.</summary>
    public float BossKillTime { get; set; }

    /// <summary>Groups of bosses that have fallen.</summary>
    public int BossProgress
    {
        get => userData.bossProgress;
        set => userData.bossProgress = value;
    }

    /// <summary>Monsters that have come through where they were to be kept out.</summary>
    public int PassedMonsters
    {
        get => userData.passedMonsters;
        set => userData.passedMonsters = value;
    }

    public int MonsterKills => userData.monsterKills;

    public int BossKills => userData.bossKills;

    /// <summary>Gold that this battle has paid.</summary>
    public int Coin => userData.rewardCoin;

    public int Exp => userData.rewardExp;

    public int SeasonCoin => userData.rewardSeasonCoin;

    /// <summary>Coins for the merchant of the battlefield that the player holds.</summary>
    public int InCoin => GameDataManager.Instance.GetPropCount((int)PropDefine.BattleCoin);

    /// <summary>Whole seconds of the fight, bosses and waits too; only a pause counts for nothing.</summary>
    public int SurvivalTime => behind + (int)GameState.Now;

    public int DieNum => userData.dieNum;

    public int ReviveCount => userData.reviveCount;

    /// <summary>Loot of this battle by item. It is the player's already: the settlement only shows it.</summary>
    public IReadOnlyDictionary<int, SettlePropInfo> RewardItems => userData.rewardItems;

    private static ServiceCenter Services => GameBattleManager.Instance.SceService;

    /// <summary>
    /// Text that yields no object starts the counts from zero. Afterwards damageCached and
    /// userData.damageOfSkills are the same dictionary, until OnSave puts a new one into userData.
    /// </summary>
    public override void OnLoad(string text)
    {
        userData = Utility.Json.ToObject<UserData>(text) ?? new UserData();
        (behind, damageCached) = (userData.survivalTime, userData.damageOfSkills);
    }

    /// <summary>
    /// Leaves behind and damageCached untouched, so saving repeatedly in one battle adds neither
    /// time nor damage twice.
    /// </summary>
    public override string OnSave()
    {
        (userData.survivalTime, userData.damageOfSkills) = (SurvivalTime, CountSkills());
        return Utility.Json.ToJson(userData);
    }

    public override void OnDestroy()
    {
        var events = GameEventMgr.Instance;
        events.RemoveEventListener(BattleEvent.OnHeroActiveSkillCast, OnHeroCastActiveSkll);
        events.RemoveEventListener(AdManager.OnAdsShowSuccess, OnAdsShowSuccess);
        events.RemoveEventListener(BattleEvent.OnHeroReSelect, OnHeroReSelect);
        events.RemoveEventListener(BattleEvent.OnHeroRevive, OnHeroRevive);
        events.RemoveEventListener(BattleEvent.OnHeroDie, OnHeroDie);
        events.RemoveEventListener(BattleEvent.OnHeroLevelUp, OnHeroLevelUp);
    }

    /// <summary>All counts, for the battle's report.</summary>
    public TAData Report() => new()
    {
        DeadNum = userData.dieNum, DeadTime = userData.dieTime, MonsterKillDead = userData.monsterKillsDieTA,
        AdNum = userData.adNum, ReloadNum = userData.reloadSkillNum, ActiveSkillTimes = userData.activeSkillTimes,
        LvUpTime = userData.levelUpTime, MonsterKillLvUp = userData.monsterKillsLevelUpTA,
        ReviveCount = userData.reviveCount, ReviveTime = userData.reviveTime,
        PickProp = [.. userData.rewardItems.Values.Select(static item => new TAStructDefine.ItemInfo(item.PropID, item.PropCount))],
    };

    public void MonsterKill(int amount)
    {
        // The total rises before the event goes out, so a listener that reads MonsterKills finds
        // the new number; the event itself carries just the increase.
        userData.monsterKills += amount;
        Services.EffectService.TrackCondition(EffectConditionType.KILLS, amount, -1);
        GameEventMgr.Instance.Send(BattleEvent.OnMonsterKill, amount);
    }

    /// <summary>
    /// Adds nothing to MonsterKills; a special monster enters that total only through a call of
    /// MonsterKill.
    /// </summary>
    public void SpecialMonsterKill(int amount)
    {
        Services.EffectService.TrackCondition(EffectConditionType.SPECIAL_KILLS, amount, -1);
        GameEventMgr.Instance.Send(BattleEvent.OnSpecialMonsterKill, amount);
    }

    public void BoxKill(int amount) => GameEventMgr.Instance.Send(BattleEvent.OnBoxKill, amount);

    /// <summary>
    /// Leaves BossProgress alone: that counts groups, is set from outside, and is what Victory
    /// compares with the map's number of groups.
    /// </summary>
    public void BossKill(int amount)
    {
        userData.bossKills += amount;
        GameEventMgr.Instance.Send(BattleEvent.OnBossKill, amount);
    }

    /// <summary>Adds what an ended skill has done.</summary>
    public void StatisticDamage(int skillID, double damage)
    {
        // Skills without damage get no entry. The camp of the caster is not checked here, unlike
        // in CountSkills, so the caller decides whose damage counts.
        if (damage > 0)
            damageCached[skillID] = damageCached.GetValueOrDefault(skillID) + damage;
    }

    /// <summary>Adds what a magic card has done; 0 stands for none.</summary>
    public void CountCard(int card, double damage)
    {
        if (card > 0)
            userData.damageOfCards[card] = userData.damageOfCards.GetValueOrDefault(card) + damage;
    }

    /// <summary>Damage by skill: of those that have ended, and of the hero's that are still at work.</summary>
    public Dictionary<int, double> CountSkills()
    {
        var cache = GameBattleManager.Instance.EcsCache;
        // Works on a copy, because a running skill reports its damage when it ends. With 300 from
        // ended casts and 50 from a running one, the result says 350 while damageCached stays at
        // 300.
        var result = new Dictionary<int, double>(damageCached);
        foreach (var entity in cache.SkillCache.All)
        {
            // A skill whose caster is no longer found is left out, as its camp cannot be told.
            var skill = cache.SkillCache.Get(entity);
            if (skill.damage > 0 && cache.CasterCache.TryGet(skill.casterEntity, out var caster) && caster.camp == CharacterCamp.HERO)
                result[skill.id] = result.GetValueOrDefault(skill.id) + skill.damage;
        }
        return result;
    }

    private void OnHeroCastActiveSkll() => userData.activeSkillTimes++;

    private void OnAdsShowSuccess() => userData.adNum++;

    private void OnHeroReSelect() => userData.reloadSkillNum++;

    private void OnHeroRevive()
    {
        // Whoever gets up for his victory has won without it.
        if (Victory.IsSure)
            return;
        // Time and count grow together, so reviveTime has one entry for each revival counted.
        userData.reviveTime.Add((int)Services.MapService.RealTime);
        userData.reviveCount++;
    }

    private void OnHeroDie()
    {
        userData.dieNum++;
        // A daily challenge notes the wave instead of the seconds: a death in wave 7 is stored as
        // 7, whatever the clock says.
        userData.dieTime.Add(Services.OutSideAttributeInfo.EchoInfo.Type == WarType.DayChallenge
            ? Services.MapService.CurrentWave : (int)Services.MapService.RealTime);
        // The kills so far, not those since the last death; the entry has the same position as its
        // partner in dieTime.
        userData.monsterKillsDieTA.Add(userData.monsterKills);
    }

    private void OnHeroLevelUp(int level)
    {
        // The level reached is not kept; the position in both lists tells which level-up it was.
        userData.monsterKillsLevelUpTA.Add(userData.monsterKills);
        userData.levelUpTime.Add((int)Services.MapService.RealTime);
    }

    /// <summary>What is saved of the counts.</summary>
    private sealed class UserData
    {
        public int monsterKills { get; set; }
        public int bossKills { get; set; }
        public int bossProgress { get; set; }
        public int passedMonsters { get; set; }
        public int rewardCoin { get; set; }
        public int rewardExp { get; set; }
        public int rewardSeasonCoin { get; set; }
        /// <summary>
        /// Current only right after a save or load; during the fight read SurvivalTime.
        /// </summary>
        public int survivalTime { get; set; }
        public int dieNum { get; set; }
        public int reloadSkillNum { get; set; }
        public int adNum { get; set; }
        public int reviveCount { get; set; }
        public int activeSkillTimes { get; set; }
        public Dictionary<int, SettlePropInfo> rewardItems { get; set; } = [];
        public Dictionary<int, int> rewardTAItems { get; set; } = [];
        /// <summary>
        /// Filled by OnSave from CountSkills, running skills included; during the fight
        /// damageCached takes the new damage.
        /// </summary>
        public Dictionary<int, double> damageOfSkills { get; set; } = [];
        public Dictionary<int, double> damageOfCards { get; set; } = [];
        public List<int> monsterKillsDieTA { get; set; } = [];
        public List<int> monsterKillsLevelUpTA { get; set; } = [];
        public List<int> dieTime { get; set; } = [];
        public List<int> levelUpTime { get; set; } = [];
        public List<int> reviveTime { get; set; } = [];
    }
}
