namespace GameConfig.External;

public sealed class HeroSkinCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public int Icon { get; init; }

    public bool Active { get; init; }

    public bool AutoUnlock { get; init; }

    public int ResourceID { get; init; }

    public string SkeletonName { get; init; } = "";

    [JsonPropertyName("hairSpineName")]
    public string HairSpineName { get; init; } = "";

    public int DefWeapon { get; init; }

    public string Name { get; init; } = "";

    [JsonPropertyName("desc")]
    public string Desc { get; init; } = "";

    public PropInfo[] ActivateProp { get; init; } = [];

    public int ActivateProduct { get; init; }

    public int[] SkillExtID { get; init; } = [];

    public int SkinActvieSkill { get; init; }

    public Struct.Attribute[] Attributes { get; init; } = [];
}
