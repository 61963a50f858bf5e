namespace Vexa.Game.Lobby;

/// <summary>All finds of a large draw side by side, and the same draw again.</summary>
public partial class LandscapeDrawCardRewardResultView : UIWindow
{
    public override string UIPath => "Lobby/View/";

    public override bool IsFullScreen => false;

    public override UIWindowType GetWindowType() => UIWindowType.WindowTop;

    public override MaskType GetModalType() => MaskType.NormalNoClose;

    public void Show(int poolId, IReadOnlyList<SettlePropInfo> finds)
    {
        this.ShowRewards(m_tf_ItemGroup, finds);
        var again = WidgetOn<DrawCardBtnWidget>(m_go_Again);
        again.Show(poolId, 1);
        again.Drawn = Close;
        m_text_leftTimes.Text = again.GetLeftTimesStr();
        PlaySound("Lobby/Sound_Chest_Open3");
    }

    protected override void OnRegisterEvent() => m_btn_Close.Clicked.Add(Close);
}
