using System.Globalization;
using GameConfig.Shop;

namespace Vexa.Game.Player;

/// <summary>Gold by hours of patrol, and the packs of diamonds that count twice at the first purchase.</summary>
public sealed class ShopModuleGoldCoin : ShopModulePartBase
{
    /// <summary>The one offer that adverts pay for.</summary>
    private const int AdOffer = 1;

    private ShopGoldCoinInfo Info => data.ShopGoldCoinInfo;

    public override void InitData()
    {
        RefreshGoldCoinInfo();
        RefreshDoubleInfo();
    }

    public override void OnNextDay() => InitData();

    public static float GetGoldCoinAmount(int hours) => Player.GetGoldCoinAmount(hours);

    public ShopGoldCoinItemInfo GetGoldCoinInfoByID(int id)
    {
        var row = Rows.TbShopGoldCoin[id];
        return new ShopGoldCoinItemInfo(
            id, row.IconSource, GetGoldCoinAmount(row.PatrolCoinHour), row.PatrolCoinHour, row.CostCount,
            Math.Max(0, row.ADGetCDTimeArr.Length - Info.ADGetTimes), NextTake(row) < 0);
    }

    /// <summary>Takes what is free of an offer; an advert or nothing at all is left when this is false.</summary>
    public bool GetGoldCoinByAD(int id)
    {
        if (NextTake(Rows.TbShopGoldCoin[id]) is not { } minutes)
            return false;
        if (minutes >= 0)
        {
            GameDataManager.ShowMessageTip(Info.LastGetTimes.AddMinutes(minutes) < Now ? MessageTip.ADNotReady : MessageTip.ADCD);
            return false;
        }
        Take(id);
        return true;
    }

    /// <summary>Buys an offer, or gives it when it is free.</summary>
    public bool GetGoldCoins(int id, bool isFree)
    {
        var row = Rows.TbShopGoldCoin[id];
        if (!isFree && !Player.CostProp(row.CostID, row.CostCount, ChangeReason.GetGoldCoins))
        {
            GameDataManager.ShowPropNotEnoughTip(row.CostID);
            return false;
        }
        Player.AddProp(PropDefine.PatrolGold, row.PatrolCoinHour);
        return true;
    }

    public bool ADGetGoldCoinAvailable() => NextTake(Rows.TbShopGoldCoin[AdOffer]) >= 0;

    /// <summary>The offer for an advert that was watched.</summary>
    public void ADGetGoldCoin()
    {
        Take(AdOffer);
        Player.AddDataField(DataFieldName.ADGetGoldCoin, 1);
    }

    public static bool IsDiamondShopID(int shopId) => Rows.TbShopDiamonds.DataList.Any(pack => pack.ShopID == shopId);

    /// <summary>Whether the next purchase of a product brings its diamonds twice.</summary>
    public bool HasDoubleDiamond(int shopId) => IsDiamondShopID(shopId) && !Info.DoubleDiamondList.Contains(shopId);

    public void OnGetDoubleDiamond(int shopId)
    {
        Info.DoubleDiamondList.Add(shopId);
        SetDirty();
    }

    public override void UpdateRedState() => RedotMgr.Instance.SetRedNodeState(
        RedotMgr.RedPathType.DaiyCion, Rows.TbShopGoldCoin.DataList.Any(row => NextTake(row) is not null) ? 1 : 0);

    /// <summary>Minutes after the last take at which the next one opens, below 0 for at once; none when the day's takes are used up.</summary>
    private int? NextTake(GoldCoin row) => Info.ADGetTimes < row.ADGetCDTimeArr.Length ? row.ADGetCDTimeArr[Info.ADGetTimes] : null;

    private void Take(int id)
    {
        GetGoldCoins(id, isFree: true);
        Info.ADGetTimes++;
        Info.LastGetTimes = Now;
        SetDirty();
        UpdateRedState();
    }

    private void RefreshGoldCoinInfo()
    {
        if (!ShopModule.IsNewDay(Info.LastRefreshTimes))
            return;
        Info.ADGetTimes = 0;
        Info.LastRefreshTimes = Now;
    }

    /// <summary>However many periods have begun since the player was last here, each pack doubles once.</summary>
    private void RefreshDoubleInfo()
    {
        var period = Rows.TbDoubleDiamond.DataList.LastOrDefault(static row => DateTime.TryParse(row.RefreshTime, CultureInfo.InvariantCulture, out var start) && start <= Now)?.ID ?? 1;
        if (period == Info.DoubleRefreshID)
            return;
        Info.DoubleRefreshID = period;
        Info.DoubleDiamondList.Clear();
    }
}
