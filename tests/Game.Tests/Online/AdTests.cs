/*
 * Checks when adverts are loaded, shown and rewarded. The first test puts Billboard in place of
 * the real adverts and raises its signals by hand; the others go through AdManager or an AdsButton
 * on a panel. Play lets game time pass, and results are collected in heard.
 */
using GameConfig.Enum;
using Vexa.Engine;
using Vexa.Engine.UI;
using Vexa.Framework;
using Vexa.Game.Online;
using Vexa.Game.Tests.Player;
using Vexa.Game.UI;

namespace Vexa.Game.Tests.Online;

public sealed class AdTests : PlayerFixture, AdsCallBack
{
    private readonly List<string> heard = [];

    void AdsCallBack.OnShowSuccess(string adUnitId) => heard.Add("reward");

    void AdsCallBack.OnFail(string adUnitId, string reason) => heard.Add("fail");

    [Fact]
    public void While_no_advert_can_be_had_it_is_asked_for_ever_more_rarely()
    {
        var ads = new Billboard();
        AdManager.Instance.StartQuestAds(ads);
        // The pause doubles after each failure and stays at 64 seconds from then on.
        foreach (var pause in new[] { 2, 4, 8, 16, 32, 64, 64 })
        {
            var before = ads.Loads;
            ads.Loaded.Raise(false);
            // Stops half a second short of the pause and then goes half a second past it, so both
            // a request that comes too early and a missing one are noticed.
            Play(pause - 0.5);
            Assert.Equal(before, ads.Loads);
            Play(1);
            Assert.Equal(before + 1, ads.Loads);
        }
    }

    [Fact]
    public void Only_a_card_that_was_looked_at_to_its_end_earns_and_it_earns_once()
    {
        var ads = AdManager.Instance;
        Assert.False(ads.HasRewardVideo());
        Play(1);
        ads.ShowRewardVideo(this, "test");
        Play(1);
        Assert.False(ads.HasRewardVideo());
        // Closes the card before its end. The empty list afterwards means neither a reward nor a
        // failure was reported.
        UIManager.Instance.CloseAllWindows();
        Play(10);
        Assert.Empty(heard);

        ads.ShowRewardVideo(this, "test");
        Play(8);
        Assert.Equal(["reward"], heard);
        // The card that was closed early is not counted as shown.
        Assert.Equal(1, Player.DataFieldModule.GetDataField(DataFieldName.AdShowCount));
        GameRun.Host.Preferences.Set(CardAds.Switch, 0);
        Assert.False(ads.HasRewardVideo());
    }

    [Fact]
    public void What_was_on_offer_at_the_tap_is_granted_though_its_time_runs_out_over_the_advert()
    {
        Play(1);
        var end = Now.AddSeconds(3);
        var panel = new Panel("Advert");
        var button = panel.Add<Button>();
        // The action must see the time of the tap: 8 seconds are played and the offer ends after
        // 3, yet Now has to lie before end while it runs.
        panel.Add<AdsButton>().AddRewardAction(() => heard.Add(Now < end ? "reward" : "late"));
        GameRun.Scene.Add(panel);
        button.Click();
        Play(8);
        Assert.Equal(["reward"], heard);
        Assert.True(Now > end);
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void Whoever_leaves_before_an_advert_is_there_sees_none(bool leaves, int rewards)
    {
        var panel = new Panel("Advert");
        var button = panel.Add<Button>();
        panel.Add<AdsButton>().AddRewardAction(() => heard.Add("reward"));
        GameRun.Scene.Add(panel);
        button.Click();
        // No time has passed since the click, so the advert is not there yet. Hiding the panel now
        // must cancel it for good, even though the panel comes back a second later.
        panel.Active = !leaves;
        Play(1);
        panel.Active = true;
        Play(9);
        Assert.Equal(rewards, heard.Count);
    }

    /// <summary>Adverts that a test answers for.</summary>
    private sealed class Billboard : IVideoAds
    {
        public int Loads { get; private set; }

        public Signal<bool> Loaded { get; } = new();

        public Signal Displayed { get; } = new();

        public Signal Rewarded { get; } = new();

        public Signal Completed { get; } = new();

        /// <summary>
        /// Never ready, so what a test observes are the calls of Load.
        /// </summary>
        public bool IsReady => false;

        public void Load() => Loads++;

        public void Show() { }
    }
}
