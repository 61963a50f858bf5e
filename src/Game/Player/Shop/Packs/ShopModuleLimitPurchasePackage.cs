using GameConfig.Shop;

namespace Vexa.Game.Player;

/// <summary>Packages that are open for some hours. What comes next depends on whether the player buys.</summary>
public sealed class ShopModuleLimitPurchasePackage : ShopModulePartBase
{
    public List<LimitPurchasePackageInfo> LimitPurchasePacakgeList => data.LimitPurchasePacakgeList;

    public override void InitData()
    {
        foreach (var package in LimitPurchasePacakgeList)
        {
            // The clock may have been put back since.
            var longest = Now.AddHours(Find(package.ID)?.LimitHours ?? 0);
            if (package.OverTime > longest)
                package.OverTime = longest;
        }
        CheckPackList();
    }

    /// <summary>Ends what is over and opens what follows; without anything left it begins anew.</summary>
    public void CheckPackList()
    {
        var over = LimitPurchasePacakgeList.Where(static package => package.OverTime < Now).ToArray();
        LimitPurchasePacakgeList.RemoveAll(over.Contains);
        foreach (var next in over.Select(static package => Find(package.ID)?.UnPurchaseNext ?? 0).Distinct())
            Open(Find(next));
        if (LimitPurchasePacakgeList.Count == 0)
        {
            foreach (var first in Rows.TbShopLimitedPurchasePackage.DataList.Where(static package => package.IsFirstActive))
                Open(first);
        }
        Sort();
    }

    /// <summary>The goods of a package stand in its own row.</summary>
    public override void OnPaySuccess(int shopId)
    {
        if (Rows.TbShopLimitedPurchasePackage.DataList.FirstOrDefault(package => package.ShopID == shopId) is not { } bought)
            return;
        LimitPurchasePacakgeList.RemoveAll(package => package.ID == bought.ID);
        Open(Find(bought.PurchaseNext));
        Sort();
        SetDirty();
        Player.AddProp(bought.Props);
    }

    private static LimitedPurchasePackage? Find(int id) => Rows.TbShopLimitedPurchasePackage.GetOrDefault(id);

    /// <summary>It may be there already when the one before it was paid for in its last seconds.</summary>
    private void Open(LimitedPurchasePackage? package)
    {
        if (package is null || LimitPurchasePacakgeList.Exists(open => open.ID == package.ID))
            return;
        LimitPurchasePacakgeList.Add(new LimitPurchasePackageInfo { ID = package.ID, OverTime = Now.AddHours(package.LimitHours) });
        SetDirty();
    }

    private void Sort() => LimitPurchasePacakgeList.Sort(static (a, b) => a.ID.CompareTo(b.ID));
}
