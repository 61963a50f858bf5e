namespace GameConfig.Internal;

public sealed class MapCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public ChapterFlag MapFlag { get; init; }

    public string ResourceID { get; init; } = "";

    public string MiniMap { get; init; } = "";

    public string[] TimeLineResourceID { get; init; } = [];

    public float MonsterHpMul { get; init; }

    public float MonsterAtkMul { get; init; }

    public float MonsterSpeedMul { get; init; }

    public float BossHpMul { get; init; }

    public float BossAtkMul { get; init; }

    public float BossSpeedMul { get; init; }

    public MonsterGroup[] MonsterGroups { get; init; } = [];

    public int[] DropNormal { get; init; } = [];

    public int[] DropSenior { get; init; } = [];

    public int[] DropElite { get; init; } = [];

    public int[] DropBoss1 { get; init; } = [];

    public int[] DropBoss2 { get; init; } = [];

    public int[] DropBoss3 { get; init; } = [];

    public int[] DropItems { get; init; } = [];

    public int[] FristDrop { get; init; } = [];

    public int[] WuqijiaItem { get; init; } = [];

    public int[] InitItems { get; init; } = [];

    public int[] ItemCont { get; init; } = [];

    public float[] ItemRnage { get; init; } = [];

    public int MaxRandomExpCount { get; init; }

    public int MaxRandomBoxCount { get; init; }

    public float RandomItemInterval { get; init; }

    public int BoxID { get; init; }

    public int[] SkillRuleID { get; init; } = [];

    public int[] SkillRuleWeight { get; init; } = [];

    public int EXPCatchingUp { get; init; }

    public bool OpenAstarPath { get; init; }

    public float BornPosX { get; init; }

    public float BornPosY { get; init; }

    public int BornPoint { get; init; }
}
