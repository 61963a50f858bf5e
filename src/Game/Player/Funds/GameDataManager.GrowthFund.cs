/*
 * Gives the rest of the game its way to the growth funds through the player's data manager.
 */
namespace Vexa.Game.Player;

public sealed partial class GameDataManager
{
    public GrowthFundViewModule GrowthFundViewModule => GetModule<GrowthFundViewModule>();
}
