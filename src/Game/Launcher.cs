using Vexa.Engine.Hosts;

namespace Vexa.Game;

/// <summary>Starts the game on a host, with the back end that it is to speak to.</summary>
public static class Launcher
{
    public static void Start(Host host, string backEndAddress, string envelopeKey)
    {
        HttpManager.SetServerAddress(backEndAddress);
        GameRun.Begin(host, envelopeKey, LaunchScene.Open);
    }

    /// <summary>Starts only far enough to tell the player why the game cannot run.</summary>
    public static void Explain(Host host, string reason) => GameRun.Begin(host, setUpLaunchScene: () =>
        LoaderUtilities.ShowMessageBox(reason, MessageShowType.OneButton, LoadStyle.StyleEnum.Style_QuitApp, host.Quit));
}
