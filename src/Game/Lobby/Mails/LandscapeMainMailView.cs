/*
 * Lists the letters and offers to take all unread ones or delete all read ones. Take is shared
 * with the single letter's window: it asks MailMgr to check the letter and hands over the gifts in
 * the callback. MailStateChangeEvent redraws the list and its buttons.
 */
namespace Vexa.Game.Lobby;

/// <summary>The player's letters, with all their gifts at one touch.</summary>
public partial class LandscapeMainMailView : DialogView
{
    private static MailMgr Mails => MailMgr.Instance;

    protected override void OnRegisterEvent()
    {
        m_btn_close.Clicked.Add(Close);
        // Copied into an array first, since taking a letter can change the list or its flags
        // during the walk. Deleting below does the same.
        m_btn_getall.Clicked.Add(static () => Array.ForEach([.. Mails.GetMailList().Where(static mail => !mail.IsCheck)], Take));
        m_btn_delall.Clicked.Add(static () => Array.ForEach([.. Mails.GetMailList().Where(static mail => mail.IsCheck)], static mail => Mails.DelMail(mail.Id)));
        AddUIEvent(LobbyEventDefine.MailStateChangeEvent, UpdateUI);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        UpdateUI();
    }

    /// <summary>Reads a letter and hands over what is in it.</summary>
    public static void Take(MailItemDesc mail) => Mails.CheckMail(mail.Id, () =>
    {
        mail.IsCheck = true;
        // Gifts of one item are added up, so 100 and 50 of the same PropID become one entry of
        // 150, as a dictionary needs unique keys.
        var gifts = mail.RewardProp.GroupBy(static gift => (int)gift.PropID).ToDictionary(static gift => gift.Key, static gift => (int)gift.Sum(static one => one.Count));
        // A letter without gifts is marked as read, but brings no reward window and no tracking.
        if (gifts.Count == 0)
            return;
        GameDataManager.Instance.AddProp(gifts);
        TAMgr.Track(TAEventName.get_email_reward, (TAPropertyName.subject, mail.Title));
        UIManager.Instance.ShowWindow<LandscapePropRewardView>();
    });

    private void UpdateUI()
    {
        var mails = Mails.GetMailList();
        m_text_empty.Node.Active = m_go_Asleep.Active = mails.Count == 0;
        // Each button shows only while there is at least one letter it would act on.
        m_btn_getall.Node.Active = mails.Exists(static mail => !mail.IsCheck);
        m_btn_delall.Node.Active = mails.Exists(static mail => mail.IsCheck);
        ShowRow<MailItemWidget, MailItemDesc>(m_tf_MailContent, mails, static (row, mail) => row.Init(mail));
    }
}
