/*
 * Looks the lobby scene module up by type at every access, which throws after Release empties the
 * modules.
 */
namespace Vexa.Game.Player;

public sealed partial class GameDataManager
{
    public LobbySceneModule LobbySceneModule => GetModule<LobbySceneModule>();
}
