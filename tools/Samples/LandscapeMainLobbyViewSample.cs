/*
 * Enters the lobby scene and hides the poster next to the window, which would otherwise cover the
 * town.
 */
using Vexa.Game.Lobby;
using Vexa.Game.Player;

namespace Vexa.Samples;

internal sealed class LandscapeMainLobbyViewSample : Sample<LandscapeMainLobbyView>
{
    /// <summary>The lobby lies over the town.</summary>
    protected override void Fill(LandscapeMainLobbyView window)
    {
        // Leaving comes first, so the scene is entered afresh even if an earlier preview had
        // entered it.
        GameDataManager.Instance.LobbySceneModule.LeaveLobbyScene();
        GameDataManager.Instance.LobbySceneModule.EnterLobbyScene();
        // Without a parent or a sibling named Poster, nothing is hidden.
        if (window.Node.Parent?.Children.FirstOrDefault(static child => child.Name.StartsWith("Poster", StringComparison.Ordinal)) is { } picture)
            picture.Active = false;
    }
}
