using Vexa.Engine.UI;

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

    public static bool HasVideo => AdManager.Instance.HasRewardVideo();

    /// <summary>News of adverts may come while the window is being taken down, its button first.</summary>
    public void ChangeStatus() => Get<Button>()?.SetButtonWithChildGray(IsAvailable && (IsSpared || HasVideo));

    /// <summary>Asks for the advert once more; false when it has been asked for often enough, or nobody waits for it.</summary>
    public bool TryPlay()
    {
        if (++tryTimes > MostTries || !Node.IsActiveInTree)
            return false;
        (startPlay, tryTime) = (true, 0);
        return true;
    }

    void AdsCallBack.OnShowSuccess(string adUnitId)
    {
        Give();
        Report(TAEventName.advertisment_show_success, (TAPropertyName.ad_id, adUnitId));
    }

    void AdsCallBack.OnFail(string adUnitId, string reason)
    {
        if (TryPlay())
            return;
        GameDataManager.ShowMessageTip(MessageTip.ADPlayFail);
        Report(TAEventName.advertisment_show_fail, (TAPropertyName.ad_id, adUnitId), (TAPropertyName.fail_reason, reason));
    }

    /// <summary>The window may be gone by now; the reward is the player's all the same.</summary>
    protected abstract void Give();

    protected virtual void TellWhyNot() => GameDataManager.ShowMessageTip(MessageTip.ChancesLimit);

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
        if (HasVideo)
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
            TellWhyNot();
        }
        else if (IsSpared)
        {
            Give();
            Report(TAEventName.advertisment_skip);
        }
        else
        {
            tryTimes = 0;
            TryPlay();
        }
    }

    private void Report(TAEventName what, params (TAPropertyName, object)[] more) =>
        TAMgr.Track(what, [(TAPropertyName.ad_positon, Position), (TAPropertyName.ad_type, "video"), .. more]);
}
