/*
 * Gives callers of GameDataManager short access to the ranking module.
 */
namespace Vexa.Game.Player;

public sealed partial class GameDataManager
{
    public RankModule RankModule => GetModule<RankModule>();
}
