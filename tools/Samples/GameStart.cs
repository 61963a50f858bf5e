using GameConfig;
using Vexa.Game.Player;
using Vexa.Game.UI;

namespace Vexa.Samples;

/// <summary>What the game does before its first window, without the loading screen.</summary>
internal static class GameStart
{
    public static void LoadContent()
    {
        TableManager.Instance.Active();
        LocalizationMgr.Instance.Active();
        IconMgr.Instance.Active();
    }

    /// <summary>The content and the player, who has just begun unless a saved one was entered.</summary>
    public static void LoadAll()
    {
        LoadContent();
        GameDataManager.Instance.InitData();
        GameDataManager.Instance.StartLogic();
    }
}
