namespace Vexa.Game.Lobby;

/// <summary>Pages outside the game, as the settings of the game name them.</summary>
public static class UrlDefine
{
    public static string Feedback => Settings.Feedback;

    public static string Terms => Settings.Terms;

    public static string Privacy => Settings.Privacy;

    public static string StorePage => Settings.StorePage;

    private static GameConfig.Player.Others Settings => TableManager.Instance.Config.TbOthers[1];
}
