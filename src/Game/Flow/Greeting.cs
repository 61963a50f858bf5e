using Vexa.Framework;
using Vexa.Game.Online;

namespace Vexa.Game.Flow;

/// <summary>Keeps the finished loading screen open with a word to the player, while the game has no entry to go to.</summary>
internal static class Greeting
{
    /// <summary>The loading screens close within this step; this one is there again before the picture is made.</summary>
    public static void Show() => FrameUtility.AddLateUpdateListener(Open);

    private static void Open()
    {
        FrameUtility.RemoveLateUpdateListener(Open);
        UILoadMgr.Show(UIDefine.UILoading, $"Welcome, Player{LoginManager.Instance.playerUid:000000}! Your town is still being built.");
        UILoadMgr.ShowProgress(1);
        if (UILoadMgr.GetActiveUI(UIDefine.UILoading) is UILoading loading)
            loading.ShowLoading();
    }
}
