/*
 * Shows one limited pack with its price, its contents and the time it has left. Init fills the
 * card and keeps the end in overTime, from which ShowTime works out the clock anew each second.
 */
namespace Vexa.Game.Lobby;

/// <summary>A pack with its clock.</summary>
public sealed partial class ShopLimitPurchasePackageItemWidget : UIWindowWidget
{
    private DateTime overTime;

    public void Init(int id, DateTime end)
    {
        var package = TableManager.Instance.Config.TbShopLimitedPurchasePackage[id];
        overTime = end;
        m_text_Title.SetLocalText(package.ShopName, TextSheet.UI);
        m_img_side.Sprite = IconMgr.Instance.Shop.Get(package.SideSource);
        m_btn_Buy.Get<ProductButton>()!.SetProductId(package.ShopID);
        m_text_CrossPrice.Text = $"{package.USDCrossPrice:C}";
        this.ShowRewards(m_tf_PropGroup, package.Props);
        // Painted at once, or the clock would keep its old text until the next tick.
        ShowTime();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        AddUITimer(1, ShowTime, isLoop: true);
    }

    private void ShowTime() => m_text_time.Text = GameUITool.FormatTime((int)(overTime - ServerTimeMgr.Instance.GetNowTime()).TotalSeconds, isFull: true);
}
