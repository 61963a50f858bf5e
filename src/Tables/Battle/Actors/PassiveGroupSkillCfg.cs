namespace GameConfig.Internal;

/// <summary>Passive skills that an actor learns together.</summary>
public sealed class PassiveGroupSkillCfg : PassiveSheet
{
    /// <summary>The skills.</summary>
    [JsonPropertyName("passive_id_array")]
    [Row(nameof(Tables.InPassiveSkill))]
    public int[] PassiveIdArray { get; init; } = [];
}
