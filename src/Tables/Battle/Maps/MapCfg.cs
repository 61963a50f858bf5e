namespace GameConfig.Internal;

/// <summary>A battlefield: its scene, its timelines, how strong its monsters are and what they drop.</summary>
public sealed class MapCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The kind of battle fought here; one value.</summary>
    public ChapterFlag MapFlag { get; init; }

    /// <summary>Scene template.</summary>
    [Asset("Prefab/Map/{0}")]
    public string ResourceID { get; init; } = "";

    /// <summary>Picture of the small map beside the battle.</summary>
    [Sprite("Icons/MiniMap")]
    public string MiniMap { get; init; } = "";

    /// <summary>Played in battle until a boss comes; without it the music that all places share.</summary>
    [Asset("Sound/Battle/{0}")]
    public string Music { get; init; } = "";

    /// <summary>Timelines for easy, hard and hell.</summary>
    [Asset("TimeLine/{0}")]
    public string[] TimeLineResourceID { get; init; } = [];

    /// <summary>Multiplies the health of all monsters but bosses.</summary>
    [Above(0)]
    public float MonsterHpMul { get; init; } = 1;

    /// <summary>Multiplies their damage.</summary>
    [Above(0)]
    public float MonsterAtkMul { get; init; } = 1;

    /// <summary>Multiplies their speed.</summary>
    [Above(0)]
    public float MonsterSpeedMul { get; init; } = 1;

    /// <summary>Multiplies the health of bosses.</summary>
    [Above(0)]
    public float BossHpMul { get; init; } = 1;

    /// <summary>Multiplies their damage.</summary>
    [Above(0)]
    public float BossAtkMul { get; init; } = 1;

    /// <summary>Multiplies their speed.</summary>
    [Above(0)]
    public float BossSpeedMul { get; init; } = 1;

    /// <summary>The names by which spawn points and timelines call monsters.</summary>
    public MonsterGroup[] MonsterGroups { get; init; } = [];

    /// <summary>Drop lists of normal monsters.</summary>
    [Row(nameof(Tables.InDrop))]
    public int[] DropNormal { get; init; } = [];

    /// <summary>Drop lists of advanced monsters.</summary>
    [Row(nameof(Tables.InDrop))]
    public int[] DropSenior { get; init; } = [];

    /// <summary>Drop lists of elites.</summary>
    [Row(nameof(Tables.InDrop))]
    public int[] DropElite { get; init; } = [];

    /// <summary>Drop lists of bosses of the first kind.</summary>
    [Row(nameof(Tables.InDrop))]
    public int[] DropBoss1 { get; init; } = [];

    /// <summary>Drop lists of bosses of the second kind.</summary>
    [Row(nameof(Tables.InDrop))]
    public int[] DropBoss2 { get; init; } = [];

    /// <summary>Drop lists of bosses of the third kind.</summary>
    [Row(nameof(Tables.InDrop))]
    public int[] DropBoss3 { get; init; } = [];

    /// <summary>Drop lists of boxes.</summary>
    [Row(nameof(Tables.InDrop))]
    public int[] DropItems { get; init; } = [];

    /// <summary>What the first kind of boss drops instead when the player clears his newest chapter; empty changes nothing.</summary>
    [Row(nameof(Tables.InDrop))]
    public int[] FristDrop { get; init; } = [];

    [Unused]
    public int[] WuqijiaItem { get; init; } = [];

    /// <summary>Pick-ups that lie here from the start.</summary>
    [Row(nameof(Tables.InItem))]
    public int[] InitItems { get; init; } = [];

    /// <summary>How many of each of them.</summary>
    [ForEach(nameof(InitItems))]
    [AtLeast(1)]
    public int[] ItemCont { get; init; } = [];

    /// <summary>How far from the map's centre each of them may lie.</summary>
    [ForEach(nameof(InitItems))]
    public float[] ItemRnage { get; init; } = [];

    /// <summary>Most sprinkled experience pick-ups at a time.</summary>
    public int MaxRandomExpCount { get; init; }

    /// <summary>Most sprinkled boxes at a time.</summary>
    public int MaxRandomBoxCount { get; init; }

    /// <summary>Seconds between two sprinklings.</summary>
    [Above(0)]
    public float RandomItemInterval { get; init; } = 1;

    /// <summary>A pick-up placed above the start of a new run.</summary>
    [Row(nameof(Tables.InItem), OrNone = true)]
    public int BoxID { get; init; }

    /// <summary>Skill rules, one of which is drawn for a run.</summary>
    [Row(nameof(Tables.InSkillRules))]
    [Filled]
    public int[] SkillRuleID { get; init; } = [];

    /// <summary>How likely each of them is.</summary>
    [ForEach(nameof(SkillRuleID))]
    public int[] SkillRuleWeight { get; init; } = [];

    /// <summary>Help for runs that fall behind; without a row there is none.</summary>
    public int EXPCatchingUp { get; init; }

    /// <summary>Monsters walk round obstacles.</summary>
    public bool OpenAstarPath { get; init; }

    /// <summary>Where the hero starts.</summary>
    [Signed]
    public float BornPosX { get; init; }

    /// <summary>Where the hero starts.</summary>
    [Signed]
    public float BornPosY { get; init; }

    /// <summary>The map's area in which the run starts, counted from 1.</summary>
    [AtLeast(1)]
    public int BornPoint { get; init; } = 1;
}
