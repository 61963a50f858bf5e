/*
 * Gives callers of GameDataManager short access to the road module.
 */
namespace Vexa.Game.Player;

public sealed partial class GameDataManager
{
    public RoadModule RoadModule => GetModule<RoadModule>();
}
