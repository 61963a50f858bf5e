namespace GameConfig.Internal;

/// <summary>A weapon in the hero's hands; the key is the id of the item.</summary>
public sealed class WeaponCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Who may wear it; ALL stands for everybody.</summary>
    public Job Job { get; init; }

    /// <summary>Some skills ask for it.</summary>
    public WeaponType WeaponType { get; init; } = WeaponType.Sword;

    /// <summary>Template of the weapon, and the piece in the figure's slot "weapon".</summary>
    [Asset("Prefab/Weapon/{0}", OrNone = true)]
    public string LeftResourceID { get; init; } = "";

    /// <summary>The piece in the slot "right_weapon"; empty leaves the slot alone.</summary>
    public string RightResourceID { get; init; } = "";

    /// <summary>The atlas with both pieces; empty changes nothing in the hands.</summary>
    public string SkinAtlas { get; init; } = "";

    /// <summary>Picture of its aim.</summary>
    [Sprite("Others/UI_Weapon")]
    public string AimResouceID { get; init; } = "";

    /// <summary>Picture of its energy.</summary>
    [Sprite("Others/UI_Weapon", OrNone = true)]
    public string EnergyResouceID { get; init; } = "";

    /// <summary>How it finds its direction.</summary>
    public WeaponAimType AimType { get; init; } = WeaponAimType.LOCKED;

    /// <summary>The skill that fires it.</summary>
    [Row(nameof(Tables.InSkill))]
    public int SkilGroup { get; init; }

    [Unused]
    public bool HideAim { get; init; }

    /// <summary>Where it hangs beside its owner.</summary>
    public Vector2 Offset { get; init; }
}
