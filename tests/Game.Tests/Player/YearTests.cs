using GameConfig.Enum;
using Vexa.Game.Flow;
using Vexa.Game.Lobby;
using Vexa.Game.Player;

namespace Vexa.Game.Tests.Player;

/// <summary>A player who comes for twenty minutes every evening of a year, takes what there is, and spends what he has.</summary>
public sealed class YearTests(ITestOutputHelper output) : PlayerFixture
{
    private const int Days = 365;
    private const int BattlesADay = 4;
    private const int EnergyOfABattle = 5;
    private const int Gold = (int)PropDefine.GoldCoin;
    private const int Diamonds = (int)PropDefine.Diamonds;
    private const int Energy = (int)PropDefine.Enegry;
    private const int GemTenDraw = 540;
    private const int LargestSave = 400_000;

    /// <summary>A place of the daily shop.</summary>
    private const int Drawings = 2;


    private static DataFieldModule Counters => Player.DataFieldModule;

    private static ShopModule Shop => Player.ShopModule;

    private static float CountOf(DataFieldName field) => Counters.GetDataField(field);

    [Fact]
    public void A_year_leaves_sound_balances_counters_and_days()
    {
        var chests = 0;
        // The first evening opens the calendar, the shop and the patrol.
        for (var chapter = 0; chapter < 10; chapter++)
            Win(Player.AreaChapterModule.GetUnLockChapterId());
        OpenDoors();
        for (var day = 1; day <= Days; day++)
        {
            Assert.Equal(0, CountOf(DataFieldName.DailyTaskPoint));
            Assert.True(Player.MainSignInModule.TryGetReward(Player.MainSignInModule.GetCanClaimDay()), $"Day {day} has no gift.");
            for (var big = 5; big <= MainSignInModule.DayRewardCountLimit; big += 5)
                Player.MainSignInModule.CostBigRewardDayListCount(big);
            Shop.RewardGetPart.GetPatrolReward();
            Fight();
            Trade();
            Improve();
            chests += CollectTasks();
            CheckPurse(day);
            // The game is closed overnight, and sometimes killed.
            if (day % 30 == 0)
                Restart(Save(), TimeSpan.FromDays(1));
            else
                Pass(TimeSpan.FromDays(1));
        }

        var diamondsADay = CountOf(DataFieldName.GemGet) / Days;
        output.WriteLine($"{diamondsADay:F0} diamonds a day; {Player.GetPropCount(Gold)} and {Player.GetPropCount(Diamonds)} are left, level {Profile.Level.Value}, {chests} chests of tasks; hero {Player.HeroModule.GetCurrentHeroInfo().HeroLevel} with {Player.HeroModule.GetCurrentHeroInfo().HeroStar} stars, talents {Player.TalentNewModule.GetBaseTalentLevel()}, gear {CountOf(DataFieldName.HighestEquipmentLevel)}");
        Assert.Equal((Days, Days), (Player.MainSignInModule.GetSinginDay(), (int)CountOf(DataFieldName.GetPatrolReward)));
        Assert.InRange(CountOf(DataFieldName.LoginDay), Days, Days + 1);
        Assert.InRange(diamondsADay, 120, 600);
        Assert.InRange(Player.GetPropCount(Diamonds), 0, 14 * diamondsADay);
        Assert.InRange(chests, 4 * Days, 6 * Days);
        // What a player leaves behind must stay small enough to travel.
        Assert.InRange(Save().Values.Sum(static text => text.Length), 1, LargestSave);
    }

    private static void OpenDoors()
    {
        foreach (var door in Enum.GetValues<FunctionUnlockMgr.FunctionType>())
            FunctionUnlockMgr.Instance.TryUnlock(door);
    }

    /// <summary>Wins a new chapter each day, and fights the same one again as long as there is energy.</summary>
    private static void Fight()
    {
        var chapter = Player.AreaChapterModule.GetUnLockChapterId();
        for (var battle = 0; battle < BattlesADay && Player.CostProp(Energy, EnergyOfABattle); battle++)
        {
            Counters.AddDataField(DataFieldName.PartakeMainLine, 1);
            Win(chapter);
        }
        OpenDoors();
    }

    private static void Win(int chapter)
    {
        AttributeBridgeManager.Instance.OnSettleEcho(new SettleInfo
        {
            EchoInfo = new EchoInfo { Type = WarType.AreaChapter, Index = chapter, Dif = BattleDiff.Dif1 }, Pass = true, MonsterKills = 220, BossKills = 1,
            TaskInfo = [true, true, false],
        });
        AttributeBridgeManager.Instance.TrySettle();
    }

    /// <summary>Free things first, then keys, then a large draw when there are diamonds for it.</summary>
    private static void Trade()
    {
        foreach (var place in Shop.DailyPart.GetGoodsIDList())
            Shop.DailyPart.GetDailyGoodsByAD(place);
        Shop.DailyPart.GetDailyGoodsByCurrency(Drawings, Shop.DailyPart.GetDailyInfoByID(Drawings).BuyItemInfo);
        Shop.GoldCoinPart.GetGoldCoinByAD(1);
        Player.MonthlyCardModule.GetDailyReward();
        Shop.DrawCardPart.ADGetLowBox();
        Shop.DrawCardPart.ADGetHighBox();
        foreach (var (pool, key) in new[] { (2, 2001001), (3, 2001002), (4, 2001003), (5, 1001011) })
        {
            while (Player.GetPropCount(key) > 0 && Shop.DrawCardPart.DrawCardByKey(pool, 1))
            {
            }
        }
        while (Player.GetPropCount(Diamonds) >= GemTenDraw && Shop.DrawCardPart.DrawCardByDiamonds(4, 1))
        {
        }
    }

    private static void Improve()
    {
        var (bag, heroes) = (Player.EquipmentAndBagModule, Player.HeroModule);
        bag.SyntheticEquipmentOneClick();
        var valet = new EquipAutoWearSerivce();
        valet.OnStartUp();
        valet.OnDispose();
        foreach (var piece in bag.WearEquipmentDic.Values.ToArray())
        {
            while (bag.IsCanUpgradeEquipment(piece) && bag.UpgradeEquipment(piece, 1) == ErrorCode.Success)
            {
            }
        }
        while (Player.TalentNewModule.HasBaseTalentUpgrade())
            Player.TalentNewModule.UpgradeBaseTalentLevel();
        var hero = heroes.GetCurrentHeroInfo();
        while (HeroModule.EnabledUpgradeStar(hero) && heroes.UpgradeStar(hero.ID) == HeroUpgradeResult.Success)
        {
        }
        while (HeroModule.EnabledUpgradeLevel(hero) && heroes.UpgradeLevel(hero.ID) == HeroUpgradeResult.Success)
        {
        }
    }

    /// <summary>Takes what tasks have ready, and returns the chests among it.</summary>
    private static int CollectTasks()
    {
        var chests = 0;
        for (var group = 1; group <= 3; group++)
        {
            if (Player.TaskModule.GetGroupDetailById(group) is not { } tasks)
                continue;
            foreach (var task in tasks.GetExceptPointTask())
            {
                while (task.ReceiveReward(task.ShownNode.NodeIndex))
                {
                }
            }
            if (tasks.GetPointTaskDetail() is { } points)
                chests += Enumerable.Range(0, points.Nodes.Count).Count(points.ReceiveReward);
        }
        return chests;
    }

    private static void CheckPurse(int day)
    {
        foreach (var item in new[] { Gold, Diamonds, Energy })
            Assert.InRange(Player.GetPropCount(item), 0, int.MaxValue / 2);
        Assert.Equal(day, Player.MainSignInModule.GetSinginDay());
    }
}
