/*
 * Reaches the player module through GetModule on each access, keeping no reference.
 */
namespace Vexa.Game.Player;

public sealed partial class GameDataManager
{
    public PlayerModule PlayerModule => GetModule<PlayerModule>();
}
