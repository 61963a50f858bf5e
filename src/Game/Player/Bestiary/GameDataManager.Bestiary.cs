/*
 * Gives the rest of GameDataManager's callers short access to the bestiary module.
 */
namespace Vexa.Game.Player;

public sealed partial class GameDataManager
{
    public MonsterCardModule MonsterCardModule => GetModule<MonsterCardModule>();
}
