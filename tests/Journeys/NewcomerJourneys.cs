using Vexa.Game.Flow;
using Vexa.Game.Player;
using Vexa.Tests;

namespace Vexa.Journeys;

/// <summary>The first evening: the opening, the town, what it teaches, two chapters won, and everything still there the next day.</summary>
public sealed class NewcomerJourneys : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("vexa-journey").FullName;

    private static GameDataManager Player => GameDataManager.Instance;

    private static int HeroLevel => Player.HeroModule.GetCurrentHeroInfo().HeroLevel;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void A_newcomer_is_led_to_his_first_win_raises_his_hero_wins_again_and_finds_it_all_the_next_day()
    {
        using var server = new ServerProcess(Path.Combine(folder, "server"));
        int gold;
        int worn;
        using (var player = Start(server))
        {
            player.Tap("Skip");
            player.Win(0);

            // The first lesson leads over the map into the first chapter.
            player.Follow("m_btn_Start");
            player.Follow("m_btn_Area1Btn");
            player.Follow("m_btn_m_enter_ok");
            player.Win(1);

            // The second one raises the hero.
            player.Follow("m_btn_Hero");
            player.Follow("m_btn_upgrade_level");
            player.Follow("m_btn_ok");
            Assert.True(player.Host.StepUntil(static () => HeroLevel == 1, 5));
            player.GoHome();

            // The third one shows him his bag.
            player.GoOut();
            player.Win(2);
            player.Follow("m_btn_Equipment");
            player.GoHome();
            worn = ChangeClothes(player);
            Assert.Equal(3, Player.AreaChapterModule.GetUnLockChapterId());
            gold = Player.GetPropCount((int)PropDefine.GoldCoin);
            player.Quit();
        }
        using (var again = Start(server))
        {
            again.See("m_btn_Start");
            Assert.Equal((3, 1, gold), (Player.AreaChapterModule.GetUnLockChapterId(), HeroLevel, Player.GetPropCount((int)PropDefine.GoldCoin)));
            Assert.Contains(worn, Player.EquipmentAndBagModule.WearEquipmentDic.Values);
            // Shortly before midnight, a new day greets him.
            again.GoHome();
            again.GoOut();
            again.See("LandscapeMainBattleView");
        }
    }

    /// <summary>What he has won he wears already; he takes a piece off, finds it in his bag, and puts it on again.</summary>
    private static int ChangeClothes(Traveller player)
    {
        var bag = Player.EquipmentAndBagModule;
        player.Tap("m_btn_Equipment");
        var worn = bag.WearEquipmentDic.OrderBy(static worn => worn.Key).First().Value;
        var dressed = AttributeBridgeManager.Instance.FightValue;
        player.Tap("m_go_Cell");
        player.Tap("m_btn_Equipt");
        Assert.True(player.Host.StepUntil(() => !bag.WearEquipmentDic.ContainsValue(worn), 5));
        Assert.True(AttributeBridgeManager.Instance.FightValue < dressed);
        var place = EquipmentHelper.SortEquipmentItem(EquipmentHelper.GetEquipmentItemArray(withoutWear: true), true, SortType.EquipmetnS).IndexOf(worn);
        player.Tap($"ItemRowEquipWidget(Clone)/{place + 1}");
        player.Tap("m_btn_Equipt");
        Assert.True(player.Host.StepUntil(() => AttributeBridgeManager.Instance.FightValue == dressed, 5));
        player.GoHome();
        return worn;
    }

    private Traveller Start(ServerProcess server)
    {
        var player = new Traveller(Path.Combine(folder, "player"), server.Address, ServerProcess.Key);
        player.Tap("Guest");
        return player;
    }
}
