using GameConfig.Player;

namespace Vexa.Game.Player;

/// <summary>Gifts that a milestone brings, each for some minutes: a chapter passed, challenges passed, a fine piece of equipment found.</summary>
[Module(23)]
public sealed class LimitedTimeGiftModule : ModuleBase<LimitedTimeGiftModuleData>
{
    /// <summary>The milestones, by the numbers of the table.</summary>
    private enum UnlockType { MainChapter = 1, Challenge = 2, Equipment = 3 }

    private static Tables Rows => TableManager.Instance.Config;

    private static DateTime Now => ServerTimeMgr.Instance.GetNowTime();

    private static bool IsOpen => FunctionUnlockMgr.Instance.IsAction(FunctionType.LimitedTimeGift);

    /// <summary>Which piece the player wants of those that a gift offers. It is saved, since the shop's answer may only come in the next run.</summary>
    public int PickIndex
    {
        get => data.PickIndex;
        set
        {
            data.PickIndex = value;
            SetDirty();
        }
    }

    public override void Init()
    {
        AtEnd(GameEventMgr.Instance.Listen(LobbyEventDefine.FunctionUnlockEvent, OnUnlock));
        AtEnd(GameEventMgr.Instance.Listen(LobbyEventDefine.UpdateRedStateEvent, UpdateRedState));
        AtEnd(GameEventMgr.Instance.Listen(LoginPayDefine.OnIAPBuySuccess, OnPaySuccess));
    }

    public override void StartLogic() => AutoCheck();

    /// <summary>What is on offer now, the next to end first.</summary>
    public LimitedTimeGiftViewItem[] GetGiftList() =>
    [
        .. from offer in data.ItemData
           where IsOpen && offer.Value.State is LimitedTimeGiftState.UnClaim or LimitedTimeGiftState.UnLook or LimitedTimeGiftState.UnPop
           from gift in GiftsOf(offer.Key)
           let end = EndOf(gift, offer.Value)
           where end > Now && !offer.Value.Taken.Contains(gift.Id)
           orderby end
           select new LimitedTimeGiftViewItem(offer.Key, gift, end),
    ];

    /// <summary>One of them costs no money.</summary>
    public bool HasFreeGift => GetGiftList().Any(static offer => offer.Gift.ShopId < 1);

    /// <summary>A new gift is on offer that the player has not been shown.</summary>
    public bool HasNews()
    {
        AutoCheck();
        return GetGiftList().Any(offer => data.ItemData[offer.TriggerId].State == LimitedTimeGiftState.UnPop);
    }

    /// <summary>Such a piece of equipment has come in, or out of the forge.</summary>
    public void Check(PropQuality quality, BackpackType type)
    {
        if (IsOpen)
            data.Finds.Add(new EquipmentFind(quality, type));
    }

    /// <summary>The player looks at a gift: the first time it came by itself, the second time he came to see it.</summary>
    public void SetLookedState(int trigger)
    {
        if (data.ItemData.GetValueOrDefault(trigger) is not { State: LimitedTimeGiftState.UnPop or LimitedTimeGiftState.UnLook } offer)
            return;
        offer.State = offer.State == LimitedTimeGiftState.UnPop ? LimitedTimeGiftState.UnLook : LimitedTimeGiftState.UnClaim;
        SetDirty();
        UpdateRedState();
        GameEventMgr.Instance.Send(LobbyEventDefine.LimitedTimeGiftItemRedStateChangeEvent);
    }

    /// <summary>Hands over a gift of a trigger, the first that is left if none is named; false when it is not on offer.</summary>
    public bool ClaimReward(int trigger, int? gift = null)
    {
        if (GetGiftList().FirstOrDefault(offer => offer.TriggerId == trigger && (gift ?? offer.Gift.Id) == offer.Gift.Id) is not { TriggerId: > 0 } offer)
            return false;
        Grant(trigger, offer.Gift);
        return true;
    }

    private static IEnumerable<LimitedTimeGift> GiftsOf(int trigger) => Rows.TbLimitedTimeGiftTriggerCfg[trigger].GiftId.Select(Rows.TbLimitedTimeGiftCfg.Get);

    private static DateTime EndOf(LimitedTimeGift gift, LimitedTimeGiftItemData offer) => offer.StartTime.AddMinutes(gift.LimitTime);

    /// <summary>The other doors open in the middle of a run, too, where nobody sees that the time of a gift has begun.</summary>
    private void OnUnlock(int function)
    {
        if (function == (int)FunctionType.LimitedTimeGift)
            AutoCheck();
    }

    /// <summary>Offers what has become due. The same milestone brings nothing new before its last gift is over.</summary>
    private void AutoCheck()
    {
        // Whoever has a fight to go on with looks at no gifts before it is over.
        if (!IsOpen || AttributeBridgeManager.TryResumeBattle())
            return;
        foreach (var trigger in Rows.TbLimitedTimeGiftTriggerCfg.DataList.Where(IsDue))
        {
            var times = data.ItemData.GetValueOrDefault(trigger.Id)?.Count ?? 0;
            data.ItemData[trigger.Id] = new LimitedTimeGiftItemData { StartTime = Now, Count = times + 1, State = LimitedTimeGiftState.UnPop };
            SetDirty();
            GameEventMgr.Instance.Send(LobbyEventDefine.LimitedTimeGiftStateChangeEvent);
        }
        data.Finds.Clear();
        UpdateRedState();
    }

    private bool IsDue(LimitedTimeGiftTrigger trigger) => trigger.MaxCount != 0 && IsArrived(trigger) && (data.ItemData.GetValueOrDefault(trigger.Id) is not { } last
        || GiftsOf(trigger.Id).All(gift => Now > EndOf(gift, last)) && (trigger.MaxCount < 0 || last.Count < trigger.MaxCount));

    private bool IsArrived(LimitedTimeGiftTrigger trigger) => (UnlockType)trigger.UnlockType switch
    {
        UnlockType.MainChapter => trigger.Condition.ParameterFloat < GameDataManager.Instance.AreaChapterModule.GetUnLockChapterId(),
        UnlockType.Challenge => trigger.Condition.ParameterArrayFloat.All(static chapter => GameDataManager.Instance.ChallengeModule.IsPass((int)chapter)),
        UnlockType.Equipment => trigger.Condition.ParameterArrayEuipment is [var wanted, ..] && data.Finds.Contains(new EquipmentFind(wanted.Quality, wanted.Type)),
        _ => false,
    };

    /// <summary>
    /// The product itself holds nothing: it pays for the gift, also when the game was closed meanwhile. Several milestones may
    /// share one: what is on offer comes first, then what ended last before the store had answered.
    /// </summary>
    private void OnPaySuccess(int shopId)
    {
        var offers = from offer in data.ItemData
                     from gift in GiftsOf(offer.Key)
                     where gift.ShopId == shopId
                     let end = EndOf(gift, offer.Value)
                     orderby offer.Value.Taken.Contains(gift.Id), end <= Now, (end - Now).Duration()
                     select (offer.Key, gift);
        if (offers.FirstOrDefault() is { Key: > 0 } bought)
            Grant(bought.Key, bought.gift);
    }

    private void Grant(int trigger, LimitedTimeGift gift)
    {
        var offer = data.ItemData[trigger];
        offer.Taken.Add(gift.Id);
        if (GiftsOf(trigger).All(one => offer.Taken.Contains(one.Id)))
            offer.State = LimitedTimeGiftState.Claimed;
        SetDirty();
        GameDataManager.Instance.AddProp(gift.Reward);
        if (gift.PickEquipment.Length > 0)
            GameDataManager.Instance.AddEquipment([gift.PickEquipment[Math.Clamp(PickIndex, 0, gift.PickEquipment.Length - 1)]]);
        UpdateRedState();
        GameEventMgr.Instance.Send(LobbyEventDefine.LimitedTimeGiftStateChangeEvent);
    }

    private void UpdateRedState()
    {
        var hasNews = GetGiftList().Any(offer => offer.Gift.ShopId > 0 && data.ItemData[offer.TriggerId].State != LimitedTimeGiftState.UnClaim);
        RedotMgr.Instance.SetRedNodeState(RedotMgr.RedPathType.LimitedTimeGift, hasNews ? 1 : 0);
    }
}
