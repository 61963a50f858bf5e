namespace GameConfig.Internal;

/// <summary>Activates magic cards for the rest of the battle.</summary>
public sealed class EffectFaceAddMagicCardCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The cards.</summary>
    [JsonPropertyName("cardIds")]
    [Row(nameof(Tables.TbMagicCardList))]
    [Filled(Or = "it does nothing")]
    public int[] CardIds { get; init; } = [];
}
