namespace GameConfig.Internal;

public sealed class WeaponCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public Job Job { get; init; }

    public WeaponType WeaponType { get; init; }

    public string LeftResourceID { get; init; } = "";

    public string RightResourceID { get; init; } = "";

    public string SkinAtlas { get; init; } = "";

    public string AimResouceID { get; init; } = "";

    public string EnergyResouceID { get; init; } = "";

    public WeaponAimType AimType { get; init; }

    public int SkilGroup { get; init; }

    public bool HideAim { get; init; }

    public Vector2 Offset { get; init; }
}
