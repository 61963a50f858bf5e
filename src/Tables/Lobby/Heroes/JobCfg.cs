namespace GameConfig.External;

/// <summary>A job in actor battles.</summary>
public sealed class JobCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    [Unused]
    public string Tag { get; init; } = "";

    [Unused]
    [JsonPropertyName("name")]
    public int Name { get; init; }

    [Unused]
    [JsonPropertyName("desc")]
    public int Desc { get; init; }

    [Unused]
    [JsonPropertyName("icon")]
    public string Icon { get; init; } = "";

    /// <summary>Parts of the figure.</summary>
    public int[] AvatarCfg { get; init; } = [];

    /// <summary>The figure's model.</summary>
    [Row(nameof(Tables.InModelCfg), OrNone = true)]
    public int DefModelId { get; init; }

    [Unused]
    [JsonPropertyName("def_idle")]
    public string DefIdle { get; init; } = "";

    [Unused]
    [JsonPropertyName("def_atk")]
    public string DefAtk { get; init; } = "";

    [Unused]
    [JsonPropertyName("def_atk_vfx")]
    public string DefAtkVfx { get; init; } = "";

    [Unused]
    public string UnlockValue { get; init; } = "";

    [Unused]
    public int Element { get; init; }

    /// <summary>Buffs it starts with.</summary>
    [Row(nameof(Tables.InBuffCfg))]
    public int[] DefAddBuff { get; init; } = [];

    /// <summary>What it starts with, by the numbers of the actors' own attributes.</summary>
    public Struct.Attribute[] Attributes { get; init; } = [];
}
