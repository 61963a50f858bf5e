namespace Vexa.Game.Online;

/// <summary>Adverts of our own: a card that the player looks at for some seconds.</summary>
public sealed class CardAds : IVideoAds
{
    /// <summary>The preference that does away with them, with 0.</summary>
    public const string Switch = "RewardedAds";

    private const float LoadTime = 0.5f;

    private bool isLoaded;

    public Signal<bool> Loaded { get; } = new();

    public Signal Displayed { get; } = new();

    public Signal Rewarded { get; } = new();

    public Signal Completed { get; } = new();

    public bool IsReady => isLoaded && IsOn;

    private static bool IsOn => GameRun.Host.Preferences.GetInt(Switch, 1) != 0;

    public void Load() => TimerMgr.Instance.AddTimer(_ =>
    {
        isLoaded = true;
        Loaded.Raise(IsOn);
    }, LoadTime, isUnscaled: true);

    public void Show()
    {
        isLoaded = false;
        UIManager.Instance.ShowWindow<ADTestShowView>(card =>
        {
            card.Play(OnOver);
            Displayed.Raise();
        });
    }

    private void OnOver(bool isWatched)
    {
        if (isWatched)
            Rewarded.Raise();
        Completed.Raise();
    }
}
