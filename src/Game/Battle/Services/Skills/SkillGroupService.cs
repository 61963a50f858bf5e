/*
 * Holds the run's pool of skill units and the rule that governs it. OnNew fills the pool and opens
 * the pools that the rule draws, while OnLoad brings back a saved one and gives the hero his
 * skills again. Learn raises starting skills and picks alike, and keeps the unit's flags, the
 * counts of kinds and the hero's skills in step. Store and the lists like it are filtered from the
 * pool at each read.
 */
using Vexa.Game.Battle.Rules;

namespace Vexa.Game.Battle.Services;

/// <summary>Offers skills, gives the hero what was picked, and keeps all of it.</summary>
public sealed partial class SkillGroupService : ServiceBase
{
    /// <summary>Kinds of skills that can be held of each sort; afterwards only their levels come.</summary>
    private const int MostOfAKind = 6;
    /// <summary>
    /// Counted from 0: an InitialLevel of 7 would give 6 and is held at 4, the fifth level.
    /// </summary>
    private const int LastStartLevel = 4;

    private SkillGroupUserData userData = new();
    /// <summary>
    /// It is not saved; OnLoad looks it up again by skillRuleID.
    /// </summary>
    private SkillRulesCfg ruleCfg = new();

    /// <summary>Skills learned in this battle.</summary>
    public int LearnTimes => userData.learnTimes;

    /// <summary>Skills that everybody chooses as this battle begins.</summary>
    public int FirstPicks => ruleCfg.ExtraSkillCount;

    public IReadOnlyList<SkillGroupUnit> SkillGroupPool => userData.skillGroupPool;

    /// <summary>
    /// A new list at each read, but of the pool's own units: changing a unit changes the pool.
    /// </summary>
    public List<SkillGroupUnit> Store => userData.skillGroupPool.FindAll(static unit => unit.IsStore);

    public List<SkillGroupUnit> UnStore => userData.skillGroupPool.FindAll(static unit => !unit.IsStore);

    public List<SkillGroupUnit> ActiveSkills => Store.FindAll(static unit => Is(unit, SkillGroupType.NORMAL));

    public List<SkillGroupUnit> PassiveSkills => Store.FindAll(static unit => Is(unit, SkillGroupType.PASSIVE));

    /// <summary>The screen marks what goes well together.</summary>
    public bool EnableRecommend => ruleCfg.RecommendAction;

    private static GameBattleManager Battle => GameBattleManager.Instance;

    private static Tables Rows => TableManager.Instance.Config;

    public override void OnNew()
    {
        var map = GameBattleSetting.Instance.SceneCfg;
        foreach (var row in Rows.InSkillGroup.DataList)
        {
            if (Battle.SceService.MapService.CheckChapterFlag(row.ChapterFlag))
                userData.skillGroupPool.Add(new SkillGroupUnit { GroupID = row.ID });
        }
        // Without rules the pool stays as filled: no unit is marked as in a rule, and no first
        // picks are added.
        if (map.SkillRuleID.Length == 0)
            return;
        userData.skillRuleID = map.SkillRuleID[MathCommonFunction.RandWeight(map.SkillRuleWeight)];
        ruleCfg = Rows.InSkillRules[userData.skillRuleID];
        foreach (var pool in ruleCfg.SkillPoolData.Select(static choice => choice.PoolID[MathCommonFunction.RandWeight(choice.Weight)]).ToArray())
            Open(pool);
        var hero = Battle.SceService.HeroService.HeroAttributes;
        hero.SetValue(AttrType.EXT_SKILL_START, hero.GetValue(AttrType.EXT_SKILL_START) + ruleCfg.ExtraSkillCount);
        // Selector takes supply skills in pool order, so this shuffle decides which come first.
        MathCommonFunction.ShuffleArray(userData.skillGroupPool);
    }

    /// <summary>
    /// Units whose row is gone must leave first, because the counts read the rows. Counting anew
    /// frees their places: six held actives with one gone leave room for a new kind.
    /// </summary>
    public override void OnLoad(string text)
    {
        userData = Utility.Json.ToObject<SkillGroupUserData>(text) ?? new SkillGroupUserData();
        // An update may have taken away some, held or not.
        userData.skillGroupPool.RemoveAll(static unit => !Rows.InSkillGroup.Has(unit.GroupID));
        (userData.nolrmalCount, userData.passiveCount) = (ActiveSkills.Count, PassiveSkills.Count);
        ruleCfg = Rows.InSkillRules[userData.skillRuleID];
        ReStoreSkill();
    }

    public override string OnSave() => Utility.Json.ToJson(userData);

    /// <summary>Gives the hero the next level of a skill.</summary>
    public void Learn(SkillGroupUnit unit)
    {
        unit.PickTimes++;
        var held = Store;
        var row = unit.Config();
        if (unit.Next >= row.Group.Length)
        {
            Log.Error(row.Name + "已达到最大等级" + unit.Next);
            return;
        }
        // The lower level goes before the next one comes. IsStore matters for a start above the
        // first level, where Group[Next - 1] was never given.
        if (unit.Next > 0 && unit.IsStore)
            Battle.RemoveHeroByIDSkill(row.Group[unit.Next - 1]);
        Battle.AddHeroSkill(row.Group[unit.Next]);
        userData.learnTimes++;
        // A disposable skill reaches the hero and counts in learnTimes, but it isn't held, gains
        // no level and sends no event, so it can come again.
        if (row.Type.HasFlag(SkillGroupType.DISPOSABLE))
            return;

        unit.IsLearn = true;
        // IsDirty is raised here and not cleared, so what is ruled out stays out even if this
        // skill is forgotten later.
        foreach (var other in userData.skillGroupPool)
            other.IsDirty |= unit.Repels?.Contains(other.GroupID) == true;
        unit.Index = unit.Next;
        // A further level of a held skill takes no new place among the kinds.
        if (!unit.IsStore)
            Count(row, 1);
        unit.IsStore = true;
        foreach (var skill in row.RemoveID)
            Forget(held.Find(other => other.GetSkillID() == skill));
        unit.Next++;
        // With three levels, learning at Next 2 leaves Index 2 and Next 3: the skill is held but
        // offered no more.
        unit.IsDirty |= unit.Next >= row.Group.Length;
        GameEventMgr.Instance.Send(BattleEvent.OnHeroLearnSkill, unit);
    }

    public bool HasPoolSkill(int groupId) => userData.skillGroupPool.Exists(unit => unit.GroupID == groupId);

    public bool HasStoreSkill(int groupId) => userData.skillGroupPool.Exists(unit => unit.GroupID == groupId && unit.IsStore);

    public bool HasLearnSkill(int groupId) => userData.skillGroupPool.Exists(unit => unit.GroupID == groupId && unit.IsLearn);

    /// <summary>Takes all picked skills from the hero for as long as he lies there.</summary>
    public void StoreSkill()
    {
        // IsStore stays set, so ReStoreSkill finds the same skills to give back.
        foreach (var unit in Store)
            Battle.RemoveHeroByIDSkill(unit.GetSkillID());
    }

    public void ReStoreSkill()
    {
        foreach (var unit in Store)
            Battle.AddHeroSkill(unit.GetSkillID());
    }

    private static bool Is(SkillGroupUnit unit, SkillGroupType type) => unit.Config().Type.HasFlag(type);

    /// <summary>Brings a pool's skills into this run; some are there from the start.</summary>
    private void Open(int pool)
    {
        foreach (var entry in Rows.InSkillPool[pool].SKillInfo)
        {
            if (userData.skillGroupPool.Find(unit => unit.GroupID == entry.ID) is not { } unit)
                continue;
            (unit.IsInRule, unit.Weight, unit.Repels) = (true, entry.LevelWeight, entry.Repels);
            if (entry.InitialLevel < 1)
                continue;
            // Learn gives the level at Next, so an InitialLevel of 3 starts with Group[2].
            unit.Index = unit.Next = Math.Min(entry.InitialLevel - 1, LastStartLevel);
            Learn(unit);
        }
    }

    /// <summary>
    /// Next and IsLearn stay as they are, so a forgotten skill that is learned again goes on one
    /// level higher.
    /// </summary>
    private void Forget(SkillGroupUnit? unit)
    {
        if (unit is null)
            return;
        Count(unit.Config(), -1);
        Battle.RemoveHeroByIDSkill(unit.GetSkillID());
        unit.IsStore = false;
    }

    /// <summary>
    /// A row with both flags counts for both kinds, and a row with neither for none.
    /// </summary>
    private void Count(SkillGroupCfg row, int change)
    {
        userData.nolrmalCount += row.Type.HasFlag(SkillGroupType.NORMAL) ? change : 0;
        userData.passiveCount += row.Type.HasFlag(SkillGroupType.PASSIVE) ? change : 0;
    }

    /// <summary>What is saved of the picks.</summary>
    private sealed class SkillGroupUserData
    {
        public List<SkillGroupUnit> skillGroupPool { get; set; } = [];
        public int nolrmalCount { get; set; }
        public int passiveCount { get; set; }
        public int skillRuleID { get; set; } = 1;
        public int learnTimes { get; set; }
    }
}
