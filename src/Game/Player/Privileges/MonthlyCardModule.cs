namespace Vexa.Game.Player;

/// <summary>The cards that a player can buy: diamonds every day, and privileges as long as they last.</summary>
[Module(21)]
public sealed partial class MonthlyCardModule : ModuleBase<MonthlyCardModuleData>
{
    public enum MonthlyCardType { Norm = 0, Height = 1, Pro = 2 }

    public enum MonthlyCardState { UnBuy = 0, Unclaim = 1, Claimed = 2, Renew = 3 }

    /// <summary>A card counts on the day of its purchase and on so many more.</summary>
    public const int BoughtDays = 29;

    /// <summary>The days left of a card that stays.</summary>
    public const int ForEver = 1000;

    private const int RenewDays = 3;

    public static readonly IReadOnlyList<MonthlyCardType> CardList = [MonthlyCardType.Norm, MonthlyCardType.Height, MonthlyCardType.Pro];

    private static DateTime Today => ServerTimeMgr.Instance.GetNowTime().Date;

    public static PropInfo[] DailyRewards => PlayerModule.GetOthersCfg().DailyRewards;

    public static PropInfo[] TwoCardRewards => PlayerModule.GetOthersCfg().TwoMonthlyCardRewards;

    public override void Init()
    {
        AtEnd(GameEventMgr.Instance.Listen(LoginPayDefine.OnIAPBuySuccess, OnPaySuccess));
        AtEnd(GameEventMgr.Instance.Listen(ModuleEvent.NextDayTrigger, OnNextDay));
        AtEnd(GameEventMgr.Instance.Listen(LobbyEventDefine.UpdateRedStateEvent, UpdateRedState));
    }

    public override void InitData()
    {
        base.InitData();
        foreach (var (card, end) in data.EndTime)
            data.EndTime[card] = GameDataManager.Instance.PlayerModule.PutRight(end);
    }

    public override void StartLogic() => UpdateRedState();

    public static MonthlyCardCfg GetCfg(MonthlyCardType card) => TableManager.Instance.Config.TbMonthlyCard[(int)card];

    public bool IsOverdue(MonthlyCardType card) => !LastsUntil(card, Today);

    /// <summary>0 on the last day, -1 when the card isn't there, <see cref="ForEver"/> when it stays.</summary>
    public int GetRemainingDays(MonthlyCardType card)
    {
        if (!data.EndTime.TryGetValue(card, out var end))
            return -1;
        return end.Date == DateTime.MaxValue.Date ? ForEver : Math.Max(-1, (end.Date - Today).Days);
    }

    public bool IsClaim(MonthlyCardType card) => data.TodayClaim.Contains(card);

    public MonthlyCardState GetMonthlyCardState(MonthlyCardType card)
    {
        var left = GetRemainingDays(card);
        if (left < 0)
            return MonthlyCardState.UnBuy;
        if (!IsClaim(card))
            return MonthlyCardState.Unclaim;
        return left <= RenewDays ? MonthlyCardState.Renew : MonthlyCardState.Claimed;
    }

    /// <summary>Starts a card, or lets it last longer. The third one stays for good.</summary>
    public void ActionCard(MonthlyCardType card, int addDay)
    {
        if (card == MonthlyCardType.Pro)
            data.EndTime[card] = DateTime.MaxValue.Date;
        else
            data.EndTime[card] = (IsOverdue(card) ? Today : data.EndTime[card]).AddDays(addDay);
        Tell();
        GameEventMgr.Instance.Send(LobbyEventDefine.MonthlyCardStateChangeEvent);
        TAMgr.Track(TAEventName.monthpass_activate, (TAPropertyName.monthpass_id, (int)card));
    }

    /// <summary>For developers: the monthly cards end a day earlier.</summary>
    public void EarlyEndTime() => Shorten(static _ => 1);

    /// <summary>For developers: the monthly cards end today.</summary>
    public void AdvanceEndTime() => Shorten(GetRemainingDays);

    /// <summary>Collects the day's diamonds of a card; false when there are none.</summary>
    public bool ClaimTodayReward(MonthlyCardType card)
    {
        if (GetMonthlyCardState(card) != MonthlyCardState.Unclaim)
            return false;
        data.TodayClaim.Add(card);
        Tell();
        GameDataManager.Instance.AddProp(PropDefine.Diamonds, GetCfg(card).MonthCardDaliyGem);
        return true;
    }

    public bool CanGetDailyReward() => !data.isCliamedDailyReward;

    /// <summary>Collects the gift that everybody gets each day.</summary>
    public bool GetDailyReward()
    {
        if (!CanGetDailyReward())
            return false;
        data.isCliamedDailyReward = true;
        Tell();
        GameDataManager.Instance.AddProp(DailyRewards);
        return true;
    }

    public bool CanGetTwoReward() => !data.isClaimedTwoCardReward && !IsOverdue(MonthlyCardType.Norm) && !IsOverdue(MonthlyCardType.Height);

    /// <summary>Whether the gift for having both monthly cards was collected.</summary>
    public bool IsTwoRewardClaimed => data.isClaimedTwoCardReward;

    /// <summary>Collects the gift for having both monthly cards, once in a life.</summary>
    public bool GetTwoReward()
    {
        if (!CanGetTwoReward())
            return false;
        data.isClaimedTwoCardReward = true;
        Tell();
        GameDataManager.Instance.AddProp(TwoCardRewards);
        return true;
    }

    public void UpdateRedState()
    {
        var waits = CardList.Any(card => GetMonthlyCardState(card) == MonthlyCardState.Unclaim) || CanGetTwoReward() || CanGetDailyReward();
        RedotMgr.Instance.SetRedNodeState(RedotMgr.RedPathType.MonthlyCardBtn, waits ? 1 : 0);
    }

    private void Shorten(Func<MonthlyCardType, int> days)
    {
        data.TodayClaim.Clear();
        foreach (var card in new[] { MonthlyCardType.Norm, MonthlyCardType.Height })
        {
            if (!IsOverdue(card))
                ActionCard(card, -days(card));
        }
        Tell();
    }

    private void Tell()
    {
        SetDirty();
        UpdateRedState();
    }

    private void OnPaySuccess(int shopId)
    {
        foreach (var card in TableManager.Instance.Config.TbMonthlyCard.DataList.Where(card => card.ShopID == shopId))
            ActionCard((MonthlyCardType)card.ID, BoughtDays);
    }

    private void OnNextDay()
    {
        data.TodayClaim.Clear();
        data.isCliamedDailyReward = false;
        Tell();
        GameEventMgr.Instance.Send(LobbyEventDefine.MonthlyCardStateChangeEvent);
    }
}
