/*
 * Gives callers of GameDataManager short access to the season module.
 */
namespace Vexa.Game.Player;

public sealed partial class GameDataManager
{
    public SeasonModule SeasonModule => GetModule<SeasonModule>();
}
