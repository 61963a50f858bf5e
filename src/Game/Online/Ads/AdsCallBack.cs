namespace Vexa.Game.Online;

/// <summary>Somebody who has shown an advert and waits for what comes of it.</summary>
public interface AdsCallBack
{
    /// <summary>The player has earned the reward.</summary>
    void OnShowSuccess(string adUnitId);

    void OnFail(string adUnitId, string reason);
}
