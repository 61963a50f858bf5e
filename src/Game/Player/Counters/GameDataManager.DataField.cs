/*
 * Reaches the counters from the player's manager and forwards additions to their module.
 */
namespace Vexa.Game.Player;

public sealed partial class GameDataManager
{
    public DataFieldModule DataFieldModule => GetModule<DataFieldModule>();

    public void AddDataField(DataFieldName type, float value) => DataFieldModule.AddDataField(type, value);
}
