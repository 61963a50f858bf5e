namespace GameConfig.External;

public sealed class RobotCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    [JsonPropertyName("bodyPrefabName")]
    public string BodyPrefabName { get; init; } = "";

    [JsonPropertyName("skinName")]
    public string[] SkinName { get; init; } = [];

    [JsonPropertyName("weaponAtlasName")]
    public string WeaponAtlasName { get; init; } = "";

    [JsonPropertyName("leftWeaponName")]
    public string[] LeftWeaponName { get; init; } = [];

    [JsonPropertyName("weapon2Name")]
    public string[] Weapon2Name { get; init; } = [];

    [JsonPropertyName("wingName")]
    public string[] WingName { get; init; } = [];

    [JsonPropertyName("pet")]
    public string[] Pet { get; init; } = [];

    [JsonPropertyName("paths")]
    public string[] Paths { get; init; } = [];
}
