/*
 * Gives the rest of the game its way to the heroes through the player's data manager.
 */
namespace Vexa.Game.Player;

public sealed partial class GameDataManager
{
    public HeroModule HeroModule => GetModule<HeroModule>();
}
