/*
 * Maps one monster group row from JSON; the unused mark sits on the class, so no column repeats
 * it.
 */
namespace GameConfig.Internal;

/// <summary>Nothing reads these rows.</summary>
[Unused]
public sealed class MonsterGroupCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    [JsonPropertyName("desc")]
    public string Desc { get; init; } = "";

    /// <summary>
    /// No Row mark ties these numbers to a table.
    /// </summary>
    [JsonPropertyName("monster_array")]
    public int[] MonsterArray { get; init; } = [];

    [JsonPropertyName("reward_group_id")]
    public int RewardGroupId { get; init; }

    [JsonPropertyName("group_type")]
    public int GroupType { get; init; }
}
