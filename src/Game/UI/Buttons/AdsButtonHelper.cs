using GameConfig.Enum;
using Vexa.Engine;
using Vexa.Engine.UI;
using Vexa.Framework;
using Vexa.Game.Lobby;
using Vexa.Game.Online;
using Vexa.Game.Player;

namespace Vexa.Game.UI;

/// <summary>A button of the lobby that gives something of its kind for an advert. It is grey while there is no advert, or nothing to give.</summary>
public sealed class AdsButtonHelper : Component, AdsCallBack
{
    private const float LongestWait = 2;
    private const int MostTries = 3;

    private bool startPlay;
    private float tryTime;
    private int tryTimes;

    [Setting] public AdsShowType AdsShowType { get; set; }

    private static ShopModule Shop => GameDataManager.Instance.ShopModule;

    private bool IsAvailable => AdsShowType switch
    {
        AdsShowType.AddEnegry => Shop.RewardGetPart.ADGetEnegryAvailable(),
        AdsShowType.PatrolFast => Shop.RewardGetPart.ADGetPatrolFastAvailable(),
        AdsShowType.ShopLowBox => Shop.DrawCardPart.ADGetLowBoxAvailable(),
        AdsShowType.ShopHighBox => Shop.DrawCardPart.ADGetHighBoxAvailable(),
        AdsShowType.ShopGoldCoin => Shop.GoldCoinPart.ADGetGoldCoinAvailable(),
        AdsShowType.ShopDailyDiamonds => Shop.DailyPart.ADGetDiamondsAvailable(),
        AdsShowType.PackLimited => Shop.LimitedPart.ADGetPackAvailable(Shop.LimitedPart.curType),
        _ => false,
    };

    /// <summary>News of adverts may come while the window is being taken down, its button first.</summary>
    public void ChangeStatus() => Get<Button>()?.SetButtonWithChildGray(IsAvailable && (IsSpared || AdManager.Instance.HasRewardVideo()));

    void AdsCallBack.OnShowSuccess(string adUnitId) => Give();

    void AdsCallBack.OnFail(string adUnitId, string reason)
    {
        if (++tryTimes <= MostTries)
            (startPlay, tryTime) = (true, 0);
        else
            GameDataManager.ShowMessageTip(MessageTip.ADPlayFail);
    }

    protected override void OnCreated()
    {
        Get<Button>()!.Clicked.Add(OnClickAds);
        GameEventMgr.Instance.AddEventListener(AdManager.OnAdsStatusChange, ChangeStatus);
        ChangeStatus();
    }

    protected override void OnShown() => ChangeStatus();

    protected override void OnFrame()
    {
        if (!startPlay)
            return;
        if (AdManager.Instance.HasRewardVideo())
        {
            startPlay = false;
            AdManager.Instance.ShowRewardVideo(this);
        }
        else if ((tryTime += Clock.Step) >= LongestWait)
        {
            startPlay = false;
            GameDataManager.ShowMessageTip(MessageTip.ADNotReady);
        }
    }

    protected override void OnDestroyed()
    {
        if (GameRun.IsRunning)
            GameEventMgr.Instance.RemoveEventListener(AdManager.OnAdsStatusChange, ChangeStatus);
    }

    /// <summary>Some cards do away with adverts.</summary>
    private static bool IsSpared => GameDataManager.Instance.MonthlyCardModule is var cards
        && (cards.CheckPrivilege(Privilege.RemoveInnerAds) || cards.CheckPrivilege(Privilege.RemoveOutsideAds));

    private void OnClickAds()
    {
        if (!IsAvailable)
            GameDataManager.ShowMessageTip(MessageTip.ChancesLimit);
        else if (IsSpared)
            Give();
        else
            (startPlay, tryTime, tryTimes) = (true, 0, 1);
    }

    /// <summary>The window may be gone by now; the reward is the player's all the same.</summary>
    private void Give()
    {
        if (!IsAvailable)
            return;
        switch (AdsShowType)
        {
            case AdsShowType.AddEnegry: Shop.RewardGetPart.GetEnegryByAD(); break;
            case AdsShowType.PatrolFast: Shop.RewardGetPart.GetPatrolFastByAD(); break;
            case AdsShowType.ShopLowBox: Shop.DrawCardPart.ADGetLowBox(); break;
            case AdsShowType.ShopHighBox: Shop.DrawCardPart.ADGetHighBox(); break;
            case AdsShowType.ShopGoldCoin: Shop.GoldCoinPart.ADGetGoldCoin(); break;
            case AdsShowType.ShopDailyDiamonds: Shop.DailyPart.ADGetDiamonds(); break;
            case AdsShowType.PackLimited: Shop.LimitedPart.ADGetPackLimited(); break;
        }
        if (AdsShowType is AdsShowType.ShopLowBox or AdsShowType.ShopHighBox)
            LandscapeDrawCardRewardView.Open();
        else
            UIManager.Instance.ShowWindow<LandscapePropRewardView>();
    }
}
