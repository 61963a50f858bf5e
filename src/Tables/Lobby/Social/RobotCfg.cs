namespace GameConfig.External;

/// <summary>Looks of the people who pass by in the town.</summary>
public sealed class RobotCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The body.</summary>
    [JsonPropertyName("bodyPrefabName")]
    [Asset("Prefab/Hero/{0}")]
    public string BodyPrefabName { get; init; } = "";

    /// <summary>Figures, each with a skin of the same name.</summary>
    [JsonPropertyName("skinName")]
    [Asset("ArtRaw/Skeleton/Hero/{0}/{0}_SkeletonData")]
    public string[] SkinName { get; init; } = [];

    /// <summary>Atlas with their weapons.</summary>
    [JsonPropertyName("weaponAtlasName")]
    public string WeaponAtlasName { get; init; } = "";

    /// <summary>What they hold.</summary>
    [JsonPropertyName("leftWeaponName")]
    public string[] LeftWeaponName { get; init; } = [];

    /// <summary>What they carry on their backs.</summary>
    [JsonPropertyName("weapon2Name")]
    [Sprite("Icons/Equip")]
    public string[] Weapon2Name { get; init; } = [];

    /// <summary>Their wings.</summary>
    [JsonPropertyName("wingName")]
    [Asset("Prefab/Wing/{0}")]
    public string[] WingName { get; init; } = [];

    [Unused]
    [JsonPropertyName("pet")]
    public string[] Pet { get; init; } = [];

    [Unused]
    [JsonPropertyName("paths")]
    public string[] Paths { get; init; } = [];
}
