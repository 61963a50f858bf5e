/*
 * Shows a card for each limited pack that is open, and hides itself when there is none. Refresh
 * paints the row from the module's list, and FollowTime looks each second for a pack whose time is
 * over.
 */
namespace Vexa.Game.Lobby;

/// <summary>The packs that are there for some hours.</summary>
public sealed partial class ShopLimitPurchasePackageWidget : UIWindowWidget
{
    private static ShopModuleLimitPurchasePackage Packages => GameDataManager.Instance.ShopModule.LimitPurcsagePackage;

    public void Refresh()
    {
        var open = Packages.LimitPurchasePacakgeList;
        Node.Active = open.Count > 0;
        ShowRow<ShopLimitPurchasePackageItemWidget, LimitPurchasePackageInfo>(m_rect_content, open, static (card, package) => card.Init(package.ID, package.OverTime));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        AddUITimer(1, FollowTime, isLoop: true);
    }

    /// <summary>What nobody buys makes room for the next one.</summary>
    private void FollowTime()
    {
        if (!Packages.LimitPurchasePacakgeList.Exists(static package => package.OverTime < ServerTimeMgr.Instance.GetNowTime()))
            return;
        // The module checks its list first, because Refresh shows whatever is in it.
        Packages.CheckPackList();
        Refresh();
    }
}
