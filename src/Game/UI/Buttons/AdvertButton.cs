using GameConfig.Enum;
using Vexa.Engine;
using Vexa.Engine.UI;
using Vexa.Framework;
using Vexa.Game.Online;
using Vexa.Game.Player;

namespace Vexa.Game.UI;

/// <summary>A button that rewards the player for watching an advert. It is grey while there is none, or nothing to give.</summary>
public abstract class AdvertButton : Component, AdsCallBack
{
    private const float LongestWait = 2;
    private const int MostTries = 3;

    private bool startPlay;
    private float tryTime;
    private int tryTimes;

    /// <summary>Where the advert is asked for, in reports.</summary>
    protected abstract string Position { get; }

    protected virtual bool IsAvailable => true;

    /// <summary>Some cards do away with the advert, not with its reward.</summary>
    protected abstract bool IsSpared { get; }

    /// <summary>News of adverts may come while the window is being taken down, its button first.</summary>
    public void ChangeStatus() => Get<Button>()?.SetButtonWithChildGray(IsAvailable && (IsSpared || AdManager.Instance.HasRewardVideo()));

    void AdsCallBack.OnShowSuccess(string adUnitId)
    {
        Give();
        Report(TAEventName.advertisment_show_success);
    }

    void AdsCallBack.OnFail(string adUnitId, string reason)
    {
        if (++tryTimes <= MostTries && Node.IsActiveInTree)
        {
            (startPlay, tryTime) = (true, 0);
            return;
        }
        GameDataManager.ShowMessageTip(MessageTip.ADPlayFail);
        Report(TAEventName.advertisment_show_fail);
    }

    /// <summary>The window may be gone by now; the reward is the player's all the same.</summary>
    protected abstract void Give();

    protected override void OnCreated()
    {
        Get<Button>()!.Clicked.Add(OnClickAds);
        GameEventMgr.Instance.AddEventListener(AdManager.OnAdsStatusChange, ChangeStatus);
        ChangeStatus();
    }

    protected override void OnShown() => ChangeStatus();

    /// <summary>Whoever has gone on meanwhile wants no advert any more.</summary>
    protected override void OnHidden() => startPlay = false;

    protected override void OnFrame()
    {
        if (!startPlay)
            return;
        if (AdManager.Instance.HasRewardVideo())
        {
            startPlay = false;
            Report(TAEventName.advertisment_click);
            AdManager.Instance.ShowRewardVideo(this, Position);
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

    private void OnClickAds()
    {
        if (!IsAvailable)
        {
            GameDataManager.ShowMessageTip(MessageTip.ChancesLimit);
        }
        else if (IsSpared)
        {
            Give();
            Report(TAEventName.advertisment_skip);
        }
        else
        {
            (startPlay, tryTime, tryTimes) = (true, 0, 1);
        }
    }

    private void Report(TAEventName what) => TAMgr.Track(what, (TAPropertyName.ad_positon, Position), (TAPropertyName.ad_type, "video"));
}
