/*
 * Looks the sign-in module up through GetModule on each read.
 */
namespace Vexa.Game.Player;

public sealed partial class GameDataManager
{
    public MainSignInModule MainSignInModule => GetModule<MainSignInModule>();
}
