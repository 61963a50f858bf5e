namespace Vexa.Game.Lobby;

/// <summary>Tells of draws that are there for a short time only, and leads to them.</summary>
public sealed partial class LimitedTimeActivityView : PopupView
{
    private ActivityLimitCardDraw? shown;

    public void Show(ActivityLimitCardDraw activity)
    {
        shown = activity;
        m_text_DescTitle.SetLocalText(activity.Config.TileText, TextSheet.UI);
        m_text_desc.SetLocalText(activity.Config.DescText, TextSheet.UI);
        m_img_banner.Sprite = IconMgr.Instance.Shop.Get(activity.Config.BannerRes);
        UpdateTime();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        AddUITimer(1, UpdateTime, isLoop: true);
    }

    protected override void OnRegisterEvent() => m_btn_Claim.Clicked.Add(() =>
    {
        // The player goes elsewhere: nothing else comes by itself now.
        if (PopupCallBack is not null)
            PopupViewMgr.Instance.UpdateReadViewListOnly();
        PopupCallBack = null;
        Close();
        EventMgr.Send(GuideModule.NavigateEvent, NavigateType.ActivityLimitCardDraw);
    });

    private void UpdateTime() => m_text_overTime.Text = shown is null ? "" : GameUITool.GetEventTime(shown.GetRemainTime());
}
