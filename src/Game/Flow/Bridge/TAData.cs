namespace Vexa.Game.Flow;

/// <summary>How a battle went, for its report. Times are whole seconds of the level.</summary>
public sealed record TAData
{
    public long FightId { get; init; }
    public int DeadNum { get; init; }
    public List<int> DeadTime { get; init; } = [];

    /// <summary>Monsters killed by the time of each death.</summary>
    public List<int> MonsterKillDead { get; init; } = [];
    public int AdNum { get; init; }

    /// <summary>How often the player had other skills offered.</summary>
    public int ReloadNum { get; init; }
    public int MaxLv { get; init; }
    public List<int> LvUpTime { get; init; } = [];
    public List<int> MonsterKillLvUp { get; init; } = [];
    public List<int> ReviveTime { get; init; } = [];
    public int ReviveCount { get; init; }
    public TAStructDefine.ItemInfo[] PickProp { get; init; } = [];
    public TAStructDefine.PickSkill[] PickActiveSkills { get; init; } = [];
    public TAStructDefine.PickSkill[] PickPassiveSkills { get; init; } = [];

    /// <summary>Skills that the hero had in the end.</summary>
    public TAStructDefine.SkillInfo[] AllActiveSkill { get; init; } = [];
    public TAStructDefine.SkillInfo[] AllPssiveSkill { get; init; } = [];

    /// <summary>Buffs from shops of the battlefield.</summary>
    public List<int> MysteryBox { get; init; } = [];
    public int ActiveSkillTimes { get; init; }
    public OneHeroData? HeroInfo { get; init; }
}
