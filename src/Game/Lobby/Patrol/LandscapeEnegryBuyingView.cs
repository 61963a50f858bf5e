/*
 * Sells energy for diamonds and offers it for an advert, with the amounts, the price and the tries
 * left today. Refresh reads all of it from the shop's RewardGetPart and is tied to the shop module
 * through PaintWith, so the purchase itself doesn't have to repaint anything.
 */
namespace Vexa.Game.Lobby;

/// <summary>Fills up energy, for diamonds or an advert.</summary>
public partial class LandscapeEnegryBuyingView : DialogView
{
    private static ShopModuleRewardGet shopRewardGet => GameDataManager.Instance.ShopModule.RewardGetPart;

    protected override void OnRegisterEvent()
    {
        m_btn_Close.Clicked.Add(Close);
        m_btn_Diamonds_Buy.Clicked.Add(OnDiamondsBuyClick);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        PaintWith(Refresh, GameDataManager.Instance.ShopModule);
    }

    private void Refresh()
    {
        var info = shopRewardGet.GetEngryBuyInfo();
        m_text_Diamonds_Enegry_Count.Text = GameUITool.GetCountText(info.DiamondsGetEngryCount);
        m_text_Diamonds_Desc.SetLocalTextFormat("今日剩余次数：{0}", TextSheet.UI, info.DiamondsLeftTimes);
        m_text_Diamonds_Count.Text = $"{info.Price}";
        m_text_AD_Enegry_Count.Text = GameUITool.GetCountText(info.ADGetEngryCount);
        m_text_AD_Desc.SetLocalTextFormat("今日剩余次数：{0}", TextSheet.UI, info.ADLeftTimes);
        m_btn_Diamonds_Buy.SetButtonInteractable(info.DiamondsLeftTimes > 0);
        // The advert button works out its state by itself, whereas the diamond button is switched
        // here by the tries left.
        m_btn_AD_Buy.Get<AdsButtonHelper>()!.ChangeStatus();
    }

    /// <summary>The energy is seen flying to its counter.</summary>
    private static void OnDiamondsBuyClick()
    {
        // Room is checked for the whole amount of one purchase and before paying, so no diamonds
        // go when it wouldn't fit. If the purchase then returns false, the player is told that
        // diamonds are lacking.
        if (!ShopModuleRewardGet.HasRoom(shopRewardGet.GetEngryBuyInfo().DiamondsGetEngryCount))
            GameDataManager.ShowMessageTip("体力已满");
        else if (!shopRewardGet.BuyEngryByDiamonds())
            GameDataManager.ShowPropNotEnoughTip((int)PropDefine.Diamonds);
    }
}
