using GameConfig.Enum;
using Vexa.Engine;
using Vexa.Engine.UI;
using Vexa.Framework;
using Vexa.Game.Online;
using Vexa.Game.Player;

namespace Vexa.Game.UI;

/// <summary>A button that rewards the player for watching an advert; it is grey while there is none.</summary>
public sealed class AdsButton : Component, AdsCallBack
{
    private const float LongestWait = 2;
    private const int MostTries = 3;

    private Action? rewardEvent;
    private bool startPlay;
    private float tryTime;
    private int tryTimes;

    /// <summary>It stands in a battle, so another privilege spares the player the advert.</summary>
    [Setting] public bool isBattleAds { get; private set; } = true;

    public static bool HasVideo => AdManager.Instance.HasRewardVideo();

    /// <summary>A privilege card does away with the advert, not with its reward.</summary>
    private bool IsSpared => GameDataManager.Instance.MonthlyCardModule.CheckPrivilege(isBattleAds ? Privilege.RemoveInnerAds : Privilege.RemoveOutsideAds);

    public void AddRewardAction(Action action, bool removeAllAction = true)
    {
        if (removeAllAction)
            RemoveAllAction();
        rewardEvent += action;
    }

    public void RemoveAllAction() => rewardEvent = null;

    /// <summary>Tries again, unless it was in vain too often.</summary>
    public bool TryPlay()
    {
        if (++tryTimes > MostTries)
            return false;
        (startPlay, tryTime) = (true, 0);
        return true;
    }

    public void OnShowSuccess(string adUnitId) => rewardEvent?.Invoke();

    public void OnFail(string adUnitId, string reason)
    {
        if (!TryPlay())
            GameDataManager.ShowMessageTip(MessageTip.ADPlayFail);
    }

    protected override void OnCreated()
    {
        Get<Button>()!.Clicked.Add(Begin);
        GameEventMgr.Instance.AddEventListener(AdManager.OnAdsStatusChange, Paint);
        Paint();
    }

    protected override void OnFrame()
    {
        if (!startPlay)
            return;
        if (HasVideo)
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
            GameEventMgr.Instance.RemoveEventListener(AdManager.OnAdsStatusChange, Paint);
    }

    /// <summary>News of adverts may come while the window is being taken down, its button first.</summary>
    private void Paint() => Get<Button>()?.SetButtonWithChildGray(HasVideo || IsSpared);

    private void Begin()
    {
        if (IsSpared)
        {
            rewardEvent?.Invoke();
            return;
        }
        tryTimes = 0;
        TryPlay();
    }
}
