/*
 * Puts prepared players into the game and checks that they can go on: win a chapter, raise the
 * hero, take season gifts, win a chest and clear the town's marks. Each Play call is one session
 * on the same player folder, from login to quitting, while the server runs on between them. The
 * first session of a test only brings the prepared player into the save, the next one plays as
 * him, and in some tests a third compares what he has with what he had.
 */
using GameConfig;
using Vexa.Engine;
using Vexa.Framework;
using Vexa.Game.Battle;
using Vexa.Game.Flow;
using Vexa.Game.Lobby;
using Vexa.Game.Online;
using Vexa.Game.Player;
using Vexa.Game.UI;
using Vexa.Samples;
using Vexa.Studio;
using Vexa.Tests;

namespace Vexa.Journeys;

/// <summary>Players who have been here for long come back, and get on.</summary>
public sealed class ReturnJourneys : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("vexa-journey").FullName;

    private static GameDataManager Player => GameDataManager.Instance;

    /// <summary>
    /// Read live, so it moves on with a win; a test that needs the earlier chapter has to copy it
    /// first.
    /// </summary>
    private static int Chapter => Player.AreaChapterModule.GetUnLockChapterId();

    /// <summary>What a player would look for first.</summary>
    private static (int Chapter, int HeroLevel, int Gold, int Diamonds, int Pieces, string Worn) Belongings =>
    (
        Chapter, Player.HeroModule.GetCurrentHeroInfo().HeroLevel, Player.GetPropCount((int)PropDefine.GoldCoin), Player.GetPropCount((int)PropDefine.Diamonds),
        Player.EquipmentAndBagModule.EquipmentInfoDic.Count, string.Join(' ', Player.EquipmentAndBagModule.WearEquipmentDic.OrderBy(static worn => worn.Key))
    );

    /// <summary>
    /// The rewarded tiers are joined into text so that two seasons compare by content; a list in
    /// the tuple would compare by reference.
    /// </summary>
    private static (int Points, int Tickets, string Taken) Season => (
        Player.SeasonModule.seasonData.point, Player.GetPropCount((int)PropDefine.SummonTicket), string.Join(' ', Player.SeasonModule.seasonData.rewarded));

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData(SavedPlayers.Middle)]
    [InlineData(SavedPlayers.Rich)]
    public void Who_has_played_for_long_wins_the_next_chapter_raises_his_hero_and_finds_it_all_the_next_day(string name)
    {
        using var server = new ServerProcess(Path.Combine(folder, "server"));
        // Only subscribes here. The prepared player is entered when the archive raises Collecting,
        // and the next session starts from what was stored then.
        Play(server, _ => ArchiveMgr.Instance.Collecting += () => SavedPlayers.Enter(name, ServerTimeMgr.Instance.GetNowTime()));
        var had = default((int, int, int, int, int, string));
        Play(server, player =>
        {
            // Copied before the win, because both are compared with the live values afterwards.
            var (chapter, level) = (Chapter, Player.HeroModule.GetCurrentHeroInfo().HeroLevel);
            player.GoHome();
            // The next chapter may lie in another area than the one shown, so its area is looked
            // up in the table.
            player.GoOut(TableManager.Instance.Config.TbAreaChapter[chapter].Area);
            player.Win(chapter);
            player.See("m_btn_Start");
            player.GoHome();
            Assert.True(Chapter > chapter);

            player.Tap("m_btn_Hero");
            player.Tap("m_btn_upgrade_level");
            player.Tap("m_btn_ok");
            Assert.True(player.Host.StepUntil(() => Player.HeroModule.GetCurrentHeroInfo().HeroLevel == level + 1, 5));
            player.GoHome();
            // Taken last, after the win and the upgrade, as this is what the next session must
            // find unchanged.
            had = Belongings;
        });
        Play(server, _ => Assert.Equal(had, Belongings));
    }

    /// <summary>He picks up what a boss leaves for the season, and takes a tier's gift.</summary>
    [Fact]
    public void Season_points_of_a_fight_and_the_gift_of_a_tier_are_there_once()
    {
        const int BossDrop = 4;
        using var server = new ServerProcess(Path.Combine(folder, "server"));
        Play(server, _ => ArchiveMgr.Instance.Collecting += () => SavedPlayers.Enter(SavedPlayers.Middle, ServerTimeMgr.Instance.GetNowTime()));
        var had = default((int, int, string));
        Play(server, player =>
        {
            var season = Player.SeasonModule;
            // Whether a season is open depends on the day, so on a day without one the test is
            // skipped, not failed.
            Assert.SkipUnless(season.IsOpen(), "No season runs today.");
            // As far in the season that runs now as he was in his first.
            (season.seasonData.point, season.seasonData.rewarded) = (1250, [season.GetSteps()[0].ID]);
            // Taken after the points were set, so it starts at 1250 with the first tier's gift
            // already marked as taken.
            var before = Season;
            player.GoHome();
            player.GoOut();
            player.BeginFight();
            var battle = GameBattleManager.Instance.SceService;
            // Dropped where the hero stands, so that he picks it up without having to be steered.
            battle.MapService.DropItems(battle.HeroService.HeroPosition.X, battle.HeroService.HeroPosition.Y, BossDrop);
            Assert.True(player.Host.StepUntil(() => Season.Points > before.Points, 20));
            // A new day brings offers. They wait while he looks at something.
            GameEventMgr.Instance.Send(ModuleEvent.NextDayTrigger);
            // The argument is read before the fight is won, so it names the chapter being fought.
            player.Win(Chapter);
            player.See("m_btn_Start");
            player.GoHome();

            player.Tap("m_btn_Events");
            player.Tap("m_text_SeasonProgress");
            player.Tap("m_go_Ready");
            // Index 1 is the second tier, as the first is already taken. With 5 tickets before and
            // a reward of 2, this waits for exactly 7.
            Assert.True(player.Host.StepUntil(() => Season.Tickets == before.Tickets + season.GetSteps()[1].Reward[0][0].Count, 5));
            had = Season;
        });
        // Equality covers both faults: points or tickets that got lost, and a gift handed out a
        // second time.
        Play(server, _ => Assert.Equal(had, Season));
    }

    [Fact]
    public void Who_wins_a_passed_chapter_again_for_a_rank_finds_its_chest()
    {
        const int Again = 3;
        using var server = new ServerProcess(Path.Combine(folder, "server"));
        Play(server, _ => ArchiveMgr.Instance.Collecting += () => SavedPlayers.Enter(SavedPlayers.Middle, ServerTimeMgr.Instance.GetNowTime()));
        Play(server, player =>
        {
            Player.ChallengeModule.SetFocusChapter(Again, 0);
            UIManager.Instance.ShowWindow<ChallengeStartView>();
            // The full path is needed because the town has a button of the same name.
            player.Tap("ChallengeStartView/Main/m_btn_Start");
            player.Win(Again);
            player.See("m_btn_Start");
            // The list starts at zero, so chapter 3 is found at index 2.
            Assert.Equal((1, true), (Player.ChallengeModule.GetChapterInfoList()[Again - 1].CurRank, Player.ChallengeModule.IsHaveReward()));
        });
    }

    [Theory]
    [InlineData(SavedPlayers.Middle)]
    [InlineData(SavedPlayers.Rich)]
    public void Whoever_does_all_that_the_town_marks_leaves_no_mark(string name)
    {
        using var server = new ServerProcess(Path.Combine(folder, "server"));
        Play(server, _ => ArchiveMgr.Instance.Collecting += () => SavedPlayers.Enter(name, ServerTimeMgr.Instance.GetNowTime()));
        Play(server, player =>
        {
            // Today's challenge is behind him; a chest of the tower may lead on to its next floor.
            Player.DaliyChallengeModule.RecordData(Player.DaliyChallengeModule.HighestOpen.ID, isPass: false);
            var townsman = new Townsman(player.Host, Habit.Plain, new Chance(1));
            // Visit returns false when the townsman has gone into a fight. That fight is won and
            // the town awaited before he looks round again; true means that he has nothing left to
            // do.
            while (!townsman.Visit(hasLost: false))
            {
                player.Win();
                player.See("m_btn_Start");
            }
            Assert.Empty(townsman.LeftMarks);
        });
    }

    /// <summary>
    /// Quitting belongs to the session, as the next one relies on what was saved. If the test's
    /// part throws, Quit is not reached and the player is only disposed.
    /// </summary>
    private void Play(ServerProcess server, Action<Traveller> play)
    {
        using var player = new Traveller(Path.Combine(folder, "player"), server.Address, ServerProcess.Key);
        player.Tap("Guest");
        player.EnterTown();
        play(player);
        player.Quit();
    }
}
