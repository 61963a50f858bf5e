/*
 * Gives the player's data manager a typed way to LimitedTimeGiftModule.
 */
namespace Vexa.Game.Player;

public sealed partial class GameDataManager
{
    public LimitedTimeGiftModule LimitedTimeGiftModule => GetModule<LimitedTimeGiftModule>();
}
