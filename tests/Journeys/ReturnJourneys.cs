using GameConfig;
using Vexa.Game.Online;
using Vexa.Game.Player;
using Vexa.Samples;
using Vexa.Tests;

namespace Vexa.Journeys;

/// <summary>Players who have been here for long come back, and get on.</summary>
public sealed class ReturnJourneys : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("vexa-journey").FullName;

    private static GameDataManager Player => GameDataManager.Instance;

    private static int Chapter => Player.AreaChapterModule.GetUnLockChapterId();

    /// <summary>What a player would look for first.</summary>
    private static (int Chapter, int HeroLevel, int Gold, int Diamonds, int Pieces, string Worn) Belongings =>
    (
        Chapter, Player.HeroModule.GetCurrentHeroInfo().HeroLevel, Player.GetPropCount((int)PropDefine.GoldCoin), Player.GetPropCount((int)PropDefine.Diamonds),
        Player.EquipmentAndBagModule.EquipmentInfoDic.Count, string.Join(' ', Player.EquipmentAndBagModule.WearEquipmentDic.OrderBy(static worn => worn.Key))
    );

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData(SavedPlayers.Middle)]
    [InlineData(SavedPlayers.Rich)]
    public void Who_has_played_for_long_wins_the_next_chapter_raises_his_hero_and_finds_it_all_the_next_day(string name)
    {
        using var server = new ServerProcess(Path.Combine(folder, "server"));
        Play(server, _ => ArchiveMgr.Instance.Collecting += () => SavedPlayers.Enter(name, ServerTimeMgr.Instance.GetNowTime()));
        var had = default((int, int, int, int, int, string));
        Play(server, player =>
        {
            var (chapter, level) = (Chapter, Player.HeroModule.GetCurrentHeroInfo().HeroLevel);
            player.GoHome();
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
            had = Belongings;
        });
        Play(server, _ => Assert.Equal(had, Belongings));
    }

    private void Play(ServerProcess server, Action<Traveller> play)
    {
        using var player = new Traveller(Path.Combine(folder, "player"), server.Address, ServerProcess.Key);
        player.Tap("Guest");
        player.EnterTown();
        play(player);
        player.Quit();
    }
}
