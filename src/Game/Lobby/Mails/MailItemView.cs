/*
 * Shows one letter in full, with buttons to take its gifts and to delete it. Init has to be given
 * the letter after the window opens; Refresh then follows its IsCheck flag whenever the mail state
 * changes.
 */
namespace Vexa.Game.Lobby;

/// <summary>A letter, out of its envelope.</summary>
public sealed partial class MailItemView : DialogView
{
    private const int LongestWait = 10;

    /// <summary>
    /// An empty letter, so that a state event arriving before Init finds something to read.
    /// </summary>
    private MailItemDesc _mailItem = new();

    public void Init(MailItemDesc mail)
    {
        _mailItem = mail;
        m_text_Title.SetLocalText(mail.Title, TextSheet.UI);
        m_text_body.SetLocalText(mail.Content, TextSheet.UI);
        this.ShowRewards(m_tf_rewardPoint, mail.RewardProp.Select(static gift => new SettlePropInfo((int)gift.PropID, (int)gift.Count)));
        // Without gifts there is nothing to take, so the button goes entirely; Refresh only
        // enables or disables it.
        m_btn_Get.Node.Active = mail.RewardProp.Count > 0;
        // A letter without gifts has been read by now.
        if (mail.RewardProp.Count == 0 && !mail.IsCheck)
            MailMgr.Instance.CheckMail(mail.Id);
        Refresh();
    }

    protected override void OnRegisterEvent()
    {
        m_btn_Close.Clicked.Add(Close);
        m_btn_Get.Clicked.Add(OnGetBtnClick);
        m_btn_Del.Clicked.Add(OnDelBtnClick);
        AddUIEvent(LobbyEventDefine.MailStateChangeEvent, Refresh);
    }

    private void Refresh()
    {
        m_text_Get.SetLocalText(_mailItem.IsCheck ? "已领取" : "领取", TextSheet.UI);
        m_btn_Get.SetButtonInteractable(!_mailItem.IsCheck);
        // Deleting is offered once the letter is checked, so gifts are not thrown away unseen.
        m_btn_Del.Node.Active = _mailItem.IsCheck;
    }

    private void OnGetBtnClick()
    {
        if (!_mailItem.IsCheck)
            LandscapeMainMailView.Take(_mailItem);
    }

    private void OnDelBtnClick()
    {
        WaitHint.Show(LongestWait);
        MailMgr.Instance.DelMail(_mailItem.Id, () =>
        {
            // The hint is hidden even if this window has been destroyed meanwhile; only closing
            // depends on it.
            WaitHint.Hide();
            if (!IsDestroyed)
                Close();
        });
    }
}
