namespace GameConfig.Player;

/// <summary>One of the four base talents.</summary>
public sealed class TalentBase : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>What it does.</summary>
    [Row(nameof(Tables.InSkillTalent))]
    public int Entry { get; init; }

    [Unused]
    public Enum.Attribute AttributeType { get; init; }

    /// <summary>Its icon.</summary>
    [Sprite("Icons/Talent")]
    public int IconSource { get; init; }

    [Unused]
    public float[] ValueArray { get; init; } = [];
}
