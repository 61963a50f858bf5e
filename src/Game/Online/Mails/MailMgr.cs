using Vexa.Framework;
using Vexa.Game.Flow;
using Vexa.Game.Lobby;

namespace Vexa.Game.Online;

/// <summary>The player's letters: new ones lie at the back end until they are read, read ones go with his save.</summary>
public sealed class MailMgr : VexaSingleton<MailMgr>
{
    private const string LocalMails = "__USER_MAIL__";

    private readonly List<MailItemDesc> mailList = [];
    private bool isFetching;

    public override void Active()
    {
        GameEventMgr.Instance.AddEventListener(LobbyEventDefine.MailStateChangeEvent, UpdateState);
        GameEventMgr.Instance.AddEventListener(ModuleEvent.BackToHomeTrigger, FetchMails);
        FetchMails();
    }

    public override void Release()
    {
        GameEventMgr.Instance.RemoveEventListener(LobbyEventDefine.MailStateChangeEvent, UpdateState);
        GameEventMgr.Instance.RemoveEventListener(ModuleEvent.BackToHomeTrigger, FetchMails);
        base.Release();
    }

    /// <summary>New letters first, then those that were read.</summary>
    public List<MailItemDesc> GetMailList() => [.. mailList, .. GetLocalMails()];

    public static List<MailItemDesc> GetLocalMails() => SettingComponent.Instance.GetObject<List<MailItemDesc>>(LocalMails, null) ?? [];

    /// <summary>Asks for new letters.</summary>
    public void FetchMails()
    {
        if (isFetching)
            return;
        isFetching = true;
        HttpManager.Send(NetDefine.QueryMail, new MailRequest(LoginManager.Token, []), answer =>
        {
            isFetching = false;
            if ((int?)answer["code"] is not 0 || answer["mails"]?.ToObject<List<MailItemDesc>>() is not { } mails)
                return;
            mailList.Clear();
            mailList.AddRange(mails.Where(static mail => !IsOverdue(mail.LimitTime)));
            TellOfChange();
        }, () => isFetching = false);
    }

    /// <summary>Reads a letter. Its gifts are granted when the back end has let go of it.</summary>
    public void CheckMail(int id, Action? onChecked = null) => DelMailToServer(id, () =>
    {
        var mail = mailList.Find(mail => mail.Id == id);
        mailList.RemoveAll(known => known.Id == id);
        if (mail is null)
            return;
        mail.IsCheck = true;
        Keep([.. GetLocalMails(), mail]);
        onChecked?.Invoke();
        TellOfChange();
    });

    public void DelMail(int id, Action? onDeleted = null)
    {
        if (mailList.All(mail => mail.Id != id))
        {
            Keep([.. GetLocalMails().Where(mail => mail.Id != id)]);
            onDeleted?.Invoke();
            TellOfChange();
            return;
        }
        DelMailToServer(id, () =>
        {
            mailList.RemoveAll(mail => mail.Id == id);
            onDeleted?.Invoke();
            TellOfChange();
        });
    }

    /// <summary>Whether a time in seconds since 1970 is over; below 1 it never is.</summary>
    public static bool IsOverdue(long time) => time >= 1 && ServerTimeMgr.Instance.GetNowTimeStamp() > time;

    private static void DelMailToServer(int id, Action onDone) => HttpManager.Send(NetDefine.DelMail, new MailRequest(LoginManager.Token, [id]), answer =>
    {
        if ((int?)answer["code"] is 0)
            onDone();
    });

    private static void Keep(List<MailItemDesc> mails)
    {
        SettingComponent.Instance.SetObject(LocalMails, mails);
        ArchiveMgr.Instance.SetDirty(true);
    }

    private static void TellOfChange() => GameEventMgr.Instance.Send(LobbyEventDefine.MailStateChangeEvent);

    private void UpdateState() => RedotMgr.Instance.SetRedNodeState(RedotMgr.RedPathType.MailBtn, mailList.Count(static mail => !mail.IsCheck));

    private sealed record MailRequest(string Token, long[] IDs);
}
