using Vexa.Engine.Drawing;
using Vexa.Engine.UI;

namespace Vexa.Game.Lobby;

/// <summary>A letter in the list; a tap opens it.</summary>
public sealed partial class MailItemWidget : UIWindowWidget
{
    private static readonly Colour Fresh = Colour.Parse("#FFF6E0");
    private static readonly Colour Read = Colour.Parse("#A9A0D6");

    private const float Gone = 0.5f;

    private MailItemDesc _mail = new();

    public void Init(MailItemDesc mail)
    {
        _mail = mail;
        m_img_icon.Sprite = IconMgr.Instance.Common.Get((mail.RewardProp.Count > 0 ? "yjlb" : "yj") + (mail.IsCheck ? "2" : "1"));
        m_img_redot.Node.Active = !mail.IsCheck;
        m_tf_fresh.Active = !mail.IsCheck;
        m_tf_taken.Active = mail.IsCheck && mail.RewardProp.Count > 0;
        m_tf_rewardPoint.Get<PanelGroup>()!.Alpha = mail.IsCheck ? Gone : 1;
        m_text_title.SetLocalText(mail.Title, TextSheet.UI);
        m_text_title.Colour = mail.IsCheck ? Read : Fresh;
        m_text_sendTime.Text = $"{DateTimeOffset.FromUnixTimeSeconds(mail.SendTime):d}";
        this.ShowRewards(m_tf_rewardPoint, mail.RewardProp.Select(static gift => new SettlePropInfo((int)gift.PropID, (int)gift.Count)));
    }

    protected override void OnRegisterEvent() => m_btn_mailItem.Clicked.Add(() => UIManager.Instance.ShowWindow<MailItemView>(letter => letter.Init(_mail)));
}
