/*
 * Looks up the magic card module through GetModule at each access.
 */
namespace Vexa.Game.Player;

public sealed partial class GameDataManager
{
    public MagicCardModule MagicCardModule => GetModule<MagicCardModule>();
}
