using System.Globalization;

namespace Vexa.Game.Online;

/// <summary>The player's letters: new ones lie at the back end until they are read, read ones and the game's own go with his save.</summary>
public sealed class MailMgr : VexaSingleton<MailMgr>
{
    private const string LocalMails = "__USER_MAIL__";
    private const string ReadMails = nameof(ReadMails);

    /// <summary>Letters come every week for years: so many of those that were read stay.</summary>
    private const int MostRead = 50;

    private readonly List<MailItemDesc> mailList = [];

    /// <summary>Read letters that the back end may still have.</summary>
    private readonly HashSet<int> finished = [];
    private bool isFetching;

    public override void Active()
    {
        GameEventMgr.Instance.AddEventListener(LobbyEventDefine.MailStateChangeEvent, UpdateState);
        GameEventMgr.Instance.AddEventListener(ModuleEvent.BackToHomeTrigger, FetchMails);
        GameEventMgr.Instance.AddEventListener(ModuleEvent.NextDayTrigger, FetchMails);
        ArchiveMgr.Instance.Stored.Add(Finish);
        FetchMails();
        UpdateState();
    }

    public override void Release()
    {
        GameEventMgr.Instance.RemoveEventListener(LobbyEventDefine.MailStateChangeEvent, UpdateState);
        GameEventMgr.Instance.RemoveEventListener(ModuleEvent.BackToHomeTrigger, FetchMails);
        GameEventMgr.Instance.RemoveEventListener(ModuleEvent.NextDayTrigger, FetchMails);
        ArchiveMgr.Instance.Stored.Remove(Finish);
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
            RewardProp = [.. gifts.GroupBy(static gift => gift.PropID, static (item, parts) => new MailItemInfo(item, parts.Sum(static part => (long)part.Count)))],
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
            // The game may have ended before the back end heard of a letter's reading, and nobody gets his gifts twice.
            var read = GetReadMails();
            finished.UnionWith(mails.Select(static mail => mail.Id).Where(read.Contains));
            mailList.Clear();
            mailList.AddRange(mails.Where(mail => !IsOverdue(mail.LimitTime) && !read.Contains(mail.Id)));
            TellOfChange();
        }, () => isFetching = false);
    }

    /// <summary>Reads a letter; whoever asks twice gets the gifts once. The back end keeps it until they are in the player's save.</summary>
    public void CheckMail(int id, Action? onChecked = null)
    {
        if (GetMailList().Find(mail => mail.Id == id) is not { IsCheck: false } mail)
            return;
        mail.IsCheck = true;
        if (mailList.RemoveAll(known => known.Id == id) > 0)
        {
            finished.Add(id);
            SettingComponent.Instance.SetObject(ReadMails, GetReadMails());
        }
        Keep([.. GetLocalMails().Where(known => known.Id != id), mail]);
        onChecked?.Invoke();
        TellOfChange();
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
        DelMailToServer([id], () =>
        {
            mailList.RemoveAll(mail => mail.Id == id);
            onDeleted?.Invoke();
            TellOfChange();
        });
    }

    /// <summary>Whether a time in seconds since 1970 is over; below 1 it never is.</summary>
    public static bool IsOverdue(long time) => time >= 1 && ServerTimeMgr.Instance.GetNowTimeStamp() > time;

    public static bool IsStart(DateTime time) => ServerTimeMgr.Instance.GetNowTime() >= time;

    /// <summary>A day such as 2026/12/24, or -1 for the present moment.</summary>
    public static DateTime GetTimeForStr(string text) =>
        text == "-1" ? ServerTimeMgr.Instance.GetNowTime() : DateTime.ParseExact(text, "yyyy/MM/dd", CultureInfo.InvariantCulture);

    /// <summary>Whether the condition of a letter is known and met.</summary>
    public static bool IsCanSend(int condition) => condition is 0 or 1;

    /// <summary>All letters of the back end that were ever read. Saves of former versions know them by what was kept of them.</summary>
    private HashSet<int> GetReadMails() =>
        [.. finished, .. SettingComponent.Instance.GetObject<List<int>>(ReadMails, null) ?? [], .. GetLocalMails().Select(static mail => mail.Id).Where(static id => id > 0)];

    private void Finish()
    {
        long[] read = [.. finished];
        if (read.Length > 0)
            DelMailToServer(read, () => finished.RemoveWhere(id => read.Contains(id)));
    }

    private static void DelMailToServer(long[] ids, Action onDone) => HttpManager.Send(NetDefine.DelMail, new MailRequest(LoginManager.Token, ids), answer =>
    {
        if ((int?)answer["code"] is 0)
            onDone();
    });

    private static void Keep(List<MailItemDesc> mails)
    {
        mails = [.. mails.Except(mails.Where(static mail => mail.IsCheck).SkipLast(MostRead))];
        SettingComponent.Instance.SetObject(LocalMails, mails);
        ArchiveMgr.Instance.SetDirty(true);
    }

    private static void TellOfChange() => GameEventMgr.Instance.Send(LobbyEventDefine.MailStateChangeEvent);

    private void UpdateState() => RedotMgr.Instance.SetRedNodeState(RedotMgr.RedPathType.MailBtn, GetMailList().Count(static mail => !mail.IsCheck));

    private sealed record MailRequest(string Token, long[] IDs);
}
