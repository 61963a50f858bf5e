namespace GameConfig.External;

public sealed class EquipGemCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public int Level { get; init; }

    public BackpackType BackpackType { get; init; }

    public int Entry { get; init; }

    public string Tag { get; init; } = "";

    public int LegendAffixes { get; init; }

    public int[] Job1EffectSkill { get; init; } = [];
}
