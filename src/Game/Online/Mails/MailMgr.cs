namespace Vexa.Game.Online;

/// <summary>The player's letters: new ones lie at the back end until they are read, read ones and the game's own go with his save.</summary>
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
        UpdateState();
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

    /// <summary>Leaves a letter of the game's own, which the back end knows nothing of.</summary>
    public static void Write(string title, string content, IEnumerable<PropInfo> gifts)
    {
        var mails = GetLocalMails();
        Keep([.. mails, new MailItemDesc
        {
            Id = mails.Select(static mail => mail.Id).Append(0).Min() - 1, Title = title, Content = content, SendTime = ServerTimeMgr.Instance.GetNowTimeStamp(),
            RewardProp = [.. gifts.Select(static gift => new MailItemInfo(gift.PropID, gift.Count))],
        }]);
        TellOfChange();
    }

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
            // The answer may be older than a letter's reading, and nobody gets his gifts twice.
            var read = GetLocalMails().ConvertAll(static mail => mail.Id);
            mailList.Clear();
            mailList.AddRange(mails.Where(mail => !IsOverdue(mail.LimitTime) && !read.Contains(mail.Id)));
            TellOfChange();
        }, () => isFetching = false);
    }

    /// <summary>Reads a letter. Its gifts are granted when the back end has let go of it.</summary>
    public void CheckMail(int id, Action? onChecked = null)
    {
        if (mailList.Exists(mail => mail.Id == id))
            DelMailToServer(id, () => Check(mailList, id, onChecked));
        else
            Check(GetLocalMails(), id, onChecked);
    }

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

    /// <summary>Whoever asks twice gets the gifts once.</summary>
    private void Check(List<MailItemDesc> mails, int id, Action? onChecked)
    {
        if (mails.Find(mail => mail.Id == id) is not { IsCheck: false } mail)
            return;
        mail.IsCheck = true;
        mailList.RemoveAll(known => known.Id == id);
        Keep([.. GetLocalMails().Where(known => known.Id != id), mail]);
        onChecked?.Invoke();
        TellOfChange();
    }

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

    private void UpdateState() => RedotMgr.Instance.SetRedNodeState(RedotMgr.RedPathType.MailBtn, GetMailList().Count(static mail => !mail.IsCheck));

    private sealed record MailRequest(string Token, long[] IDs);
}
