/*
 * Holds paths for HttpManager.Send; HttpRequest appends them to the host's address as they stand,
 * so the leading slash counts.
 */
namespace Vexa.Game.Online;

/// <summary>Routes of the back end beside the one for commands.</summary>
public static class NetDefine
{
    public const string Pay = "/payment/latest/authenticate";
    public const string Login = "/game/latest/login";
    public const string SetArchive = "/game/latest/set-archive";
    public const string GetArchive = "/game/latest/get-archive";
    public const string QueryMail = "/game/latest/query-mail";
    public const string CheckMail = "/game/latest/check-mail";
    /// <summary>
    /// Takes several ids at once: MailMgr sends one deleted letter or all finished ones.
    /// </summary>
    public const string DelMail = "/game/latest/del-mail";
    public const string AddMail = "/game/latest/add-mail";
    public const string GetTimeStamp = "/game/latest/get-time-stamp";
}
