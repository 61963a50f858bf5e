/*
 * Gives the player's data manager a typed way to TitleModule.
 */
namespace Vexa.Game.Player;

public sealed partial class GameDataManager
{
    public TitleModule TitleModule => GetModule<TitleModule>();
}
