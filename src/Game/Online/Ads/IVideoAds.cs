namespace Vexa.Game.Online;

/// <summary>Plays adverts that earn something. Whatever it answers comes later than the call.</summary>
public interface IVideoAds
{
    /// <summary>Hears whether an advert could be loaded.</summary>
    Signal<bool> Loaded { get; }

    Signal Displayed { get; }

    /// <summary>Hears of each advert that was watched to its end, before <see cref="Completed"/>.</summary>
    Signal Rewarded { get; }

    /// <summary>Hears of the end of every advert, also of one that was left early.</summary>
    Signal Completed { get; }

    bool IsReady { get; }

    void Load();

    void Show();
}
