/*
 * Builds the shop's parts and passes game events on to them. The parts hold no record of their
 * own: they read and change the one ShopData through GetShopData, and report changes through
 * SetDirty. Events reach the parts in the order in which the constructor adds them.
 */
namespace Vexa.Game.Player;

/// <summary>The shop: nine parts with a common record.</summary>
[Module(5)]
public sealed class ShopModule : ModuleBase<ShopData>
{
    private readonly List<ShopModulePartBase> part = [];

    public ShopModule()
    {
        RewardGetPart = AddPart<ShopModuleRewardGet>();
        DrawCardPart = AddPart<ShopModuleDrawCard>();
        PackPart = AddPart<ShopModuleChapterPack>();
        DailyPart = AddPart<ShopModuleDaily>();
        GoldCoinPart = AddPart<ShopModuleGoldCoin>();
        FirstChargePart = AddPart<ShopModuleFirstCharge>();
        LimitedPart = AddPart<ShopModulePackLimited>();
        AccChargePart = AddPart<ShopModuleAccChargeDay>();
        LimitPurcsagePackage = AddPart<ShopModuleLimitPurchasePackage>();
    }

    public ShopModuleRewardGet RewardGetPart { get; }
    public ShopModuleDrawCard DrawCardPart { get; }
    public ShopModuleChapterPack PackPart { get; }
    public ShopModuleDaily DailyPart { get; }
    public ShopModuleGoldCoin GoldCoinPart { get; }
    public ShopModuleFirstCharge FirstChargePart { get; }
    public ShopModulePackLimited LimitedPart { get; }
    public ShopModuleAccChargeDay AccChargePart { get; }
    public ShopModuleLimitPurchasePackage LimitPurcsagePackage { get; }

    /// <summary>
    /// Hands out the live record, not a copy; whoever changes it must call SetDirty.
    /// </summary>
    public ShopData GetShopData() => data;

    /// <summary>Whether midnight has passed since then, or the clock was put back: nobody waits for a day that it has invented.</summary>
    public static bool IsNewDay(DateTime time) => !ServerTimeMgr.Instance.IsSameDay(time);

    public override void Init()
    {
        AtEnd(GameEventMgr.Instance.Listen(LobbyEventDefine.UpdateRedStateEvent, UpdateRedState));
        AtEnd(GameEventMgr.Instance.Listen(LobbyEventDefine.FunctionUnlockEvent, OnUnlock));
        AtEnd(GameEventMgr.Instance.Listen(ModuleEvent.NextDayTrigger, OnNextDay));
        AtEnd(GameEventMgr.Instance.Listen(LoginPayDefine.OnIAPBuySuccess, OnPaySuccess));
    }

    public override void InitData()
    {
        // The base call comes first because the parts correct the loaded record in their own
        // InitData.
        base.InitData();
        part.ForEach(static part => part.InitData());
    }

    public override void StartLogic() => UpdateRedState();

    private T AddPart<T>() where T : ShopModulePartBase, new()
    {
        var made = new T();
        // Init must precede any use of the part, whose data and SetDirty go through the shop
        // module.
        made.Init(this);
        part.Add(made);
        return made;
    }

    private void UpdateRedState() => part.ForEach(static part => part.UpdateRedState());

    private void OnUnlock(int function) => part.ForEach(part => part.OnUnlock((FunctionUnlockMgr.FunctionType)function));

    private void OnNextDay()
    {
        // Parts turn the day over before the badges are counted, so that these show the new day.
        part.ForEach(static part => part.OnNextDay());
        UpdateRedState();
        SetDirty();
    }

    /// <summary>
    /// Each part hears of every purchase and must itself check whether the product concerns it; the
    /// first charge part reacts to any.
    /// </summary>
    private void OnPaySuccess(int shopId) => part.ForEach(part => part.OnPaySuccess(shopId));
}
