/*
 * Keeps the counter values that DataFieldModule reads in InitData and refreshes in Save2Local.
 */
namespace Vexa.Game.Player;

/// <summary>The saved counters.</summary>
public sealed class DataFieldData : IModuleData
{
    public Dictionary<DataFieldName, float> FieldDic { get; set; } = [];
}
