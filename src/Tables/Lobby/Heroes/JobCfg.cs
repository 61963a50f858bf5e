namespace GameConfig.External;

/// <summary>A job in actor battles.</summary>
public sealed class JobCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Unused.</summary>
    public string Tag { get; init; } = "";

    /// <summary>Unused.</summary>
    [JsonPropertyName("name")]
    public int Name { get; init; }

    /// <summary>Unused.</summary>
    [JsonPropertyName("desc")]
    public int Desc { get; init; }

    /// <summary>Unused.</summary>
    [JsonPropertyName("icon")]
    public string Icon { get; init; } = "";

    /// <summary>Parts of the figure.</summary>
    public int[] AvatarCfg { get; init; } = [];

    /// <summary>The figure's model.</summary>
    [Row(nameof(Tables.InModelCfg), OrNone = true)]
    public int DefModelId { get; init; }

    /// <summary>Unused.</summary>
    [JsonPropertyName("def_idle")]
    public string DefIdle { get; init; } = "";

    /// <summary>Unused.</summary>
    [JsonPropertyName("def_atk")]
    public string DefAtk { get; init; } = "";

    /// <summary>Unused.</summary>
    [JsonPropertyName("def_atk_vfx")]
    public string DefAtkVfx { get; init; } = "";

    /// <summary>Unused.</summary>
    public string UnlockValue { get; init; } = "";

    /// <summary>Unused.</summary>
    public int Element { get; init; }

    /// <summary>Buffs it starts with.</summary>
    [Row(nameof(Tables.InBuffCfg))]
    public int[] DefAddBuff { get; init; } = [];

    /// <summary>Unused.</summary>
    public Struct.Attribute[] Attributes { get; init; } = [];
}
