namespace Vexa.Game.Lobby;

/// <summary>A step of the treasure ladder: free, for an advert, or bought.</summary>
public sealed partial class EndlessTreasureWidget : UIWindowWidget
{
    private const int Free = 1;
    private const int Advert = 2;

    private Action rewardAction = static () => { };

    /// <param name="isNext">Only this one answers; the others wait behind their locks.</param>
    public void Display(EndlessTreasure step, Action take, bool isNext)
    {
        rewardAction = take;
        this.ShowRewards(m_rect_root_items, step.Rewards);
        m_rect_bg.ShowOnly($"{step.Type}");
        (m_img_lock.Node.Active, m_img_reward.Node.Active) = (!isNext, isNext);
        m_btn_free.Node.Active = isNext && step.Type == Free;
        m_btn_ads.Node.Active = isNext && step.Type == Advert;
        m_btn_prize.Node.Active = isNext && step.Type > Advert;
        m_btn_ads.Get<AdsButton>()!.AddRewardAction(take);
        var product = m_btn_prize.Get<ProductButton>()!;
        product.SetProductId(step.ShopID);
        product.SetRewardAction(take);
    }

    protected override void OnRegisterEvent() => m_btn_free.Clicked.Add(() => rewardAction());
}
