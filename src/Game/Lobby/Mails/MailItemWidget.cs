/*
 * Draws one row of the mail list: icon, title, date, a few gifts and whether the letter is still
 * fresh. Init fills it and can be called again with another letter. The countdown is separate:
 * StarTimer starts it for letters with an end, UpdateText writes the time left, and RemoveTimer
 * stops it.
 */
using Vexa.Engine.Drawing;
using Vexa.Engine.UI;

namespace Vexa.Game.Lobby;

/// <summary>A letter in the list; a tap opens it.</summary>
public sealed partial class MailItemWidget : UIWindowWidget
{
    private static readonly Colour Fresh = Colour.Parse("#FFF6E0");
    private static readonly Colour Read = Colour.Parse("#A9A0D6");

    /// <summary>
    /// Alpha of the gifts once the letter has been checked.
    /// </summary>
    private const float Gone = 0.5f;

    /// <summary>So many gifts have room beside the title; the letter itself shows all.</summary>
    private const int GiftsInSight = 2;

    private MailItemDesc _mail = new();
    /// <summary>
    /// The value -1 means that no countdown runs; StarTimer relies on it to avoid a second timer.
    /// </summary>
    private int _timeKey = -1;

    public void Init(MailItemDesc mail)
    {
        _mail = mail;
        // The name is put together from gifts and state: an unread letter with gifts gives yjlb1,
        // a read one without gives yj2.
        m_img_icon.Sprite = IconMgr.Instance.Common.Get((mail.RewardProp.Count > 0 ? "yjlb" : "yj") + (mail.IsCheck ? "2" : "1"));
        m_img_redot.Node.Active = !mail.IsCheck;
        m_tf_fresh.Active = !mail.IsCheck;
        // The taken mark needs gifts as well, since a plain letter that was read had nothing to
        // take.
        m_tf_taken.Active = mail.IsCheck && mail.RewardProp.Count > 0;
        m_tf_rewardPoint.Get<PanelGroup>()!.Alpha = mail.IsCheck ? Gone : 1;
        m_text_title.SetLocalText(mail.Title, TextSheet.UI);
        m_text_title.Colour = mail.IsCheck ? Read : Fresh;
        // The time comes from Unix seconds with no offset, so the date is that of UTC.
        m_text_sendTime.Text = $"{DateTimeOffset.FromUnixTimeSeconds(mail.SendTime):d}";
        this.ShowRewards(m_tf_rewardPoint, mail.RewardProp.Take(GiftsInSight).Select(static gift => new SettlePropInfo((int)gift.PropID, (int)gift.Count)));
        // Five gifts show two and then +3; with two or fewer the text stays empty.
        m_text_More.Text = mail.RewardProp.Count > GiftsInSight ? $"+{mail.RewardProp.Count - GiftsInSight}" : "";
    }

    /// <summary>Counts down to the letter's end, if it has one.</summary>
    public void StarTimer()
    {
        if (_timeKey == -1 && _mail.LimitTime > 0)
            _timeKey = AddUITimer(1, UpdateText, isLoop: true);
    }

    public void RemoveTimer()
    {
        TimerMgr.Instance.RemoveTimer(_timeKey);
        // Reset, so that StarTimer can start a countdown again.
        _timeKey = -1;
    }

    /// <summary>
    /// LimitTime is a moment in server time, not a duration; past it the text stays at zero and
    /// does not turn negative.
    /// </summary>
    public void UpdateText() => m_text_timeLimit.SetLocalTextFormat("过期时间:{0}", TextSheet.UI,
        GameUITool.FormatTime((int)Math.Max(0, _mail.LimitTime - ServerTimeMgr.Instance.GetNowTimeStamp()), isFull: true, isDay: true));

    /// <summary>Shows what the letter is about instead of whether it brings something.</summary>
    public void UpdateIcon(MailType type) => m_img_icon.Sprite = IconMgr.Instance.Common.Get(type switch
    {
        MailType.None => "yj1",
        MailType.VersionUpdates or MailType.Welfare => _mail.IsCheck ? "yjlb2" : "yjlb1",
        _ => _mail.IsCheck ? "yj2" : "yj1",
    });

    /// <summary>
    /// The letter is read from the field at the tap, so a row that Init filled again opens its
    /// present letter.
    /// </summary>
    protected override void OnRegisterEvent() => m_btn_mailItem.Clicked.Add(() => UIManager.Instance.ShowWindow<MailItemView>(letter => letter.Init(_mail)));
}
