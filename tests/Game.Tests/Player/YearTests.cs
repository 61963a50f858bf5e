using GameConfig.Enum;
using Vexa.Framework;
using Vexa.Game.Flow;
using Vexa.Game.Lobby;
using Vexa.Game.Player;

namespace Vexa.Game.Tests.Player;

/// <summary>A player who comes for ten minutes twice a day for a year, takes what there is, and spends what he has.</summary>
public sealed class YearTests(ITestOutputHelper output) : PlayerFixture
{
    private const int Days = 365;
    private const int BattlesADay = 5;
    private const int EnergyOfABattle = 5;
    private const int LayersADay = 3;
    private const int Tower = 7;
    private const int LargestSave = 400_000;

    private const int Gold = (int)PropDefine.GoldCoin;
    private const int Diamonds = (int)PropDefine.Diamonds;
    private const int Energy = (int)PropDefine.Enegry;
    private const int ChallengePoints = (int)PropDefine.ChallengePoin;

    /// <summary>A place of the daily shop.</summary>
    private const int Drawings = 2;

    /// <summary>How far somebody has come by a day who never stands still for long.</summary>
    private static readonly (int Day, int Chapters)[] Road = [(0, 0), (1, 33), (39, 200), (192, 400), (355, 600), (Days, 600)];

    private static readonly TimeSpan HalfADay = TimeSpan.FromHours(12);

    private readonly Dictionary<int, double> earned = [];

    private static DataFieldModule Counters => Player.DataFieldModule;

    private static ShopModule Shop => Player.ShopModule;

    private static float CountOf(DataFieldName field) => Counters.GetDataField(field);

    [Fact]
    public void A_year_leaves_sound_balances_counters_and_days()
    {
        var (chests, idleDays) = (0, 0);
        Watch();
        for (var day = 1; day <= Days; day++)
        {
            Assert.Equal(0, CountOf(DataFieldName.DailyTaskPoint));
            var before = Steps();
            Fight(RoadAt(day));
            Patrol();
            TakeGifts(day);
            Trade();
            Spender.Spend();
            chests += CollectTasks();
            Pass(HalfADay);
            Patrol();
            Spender.Spend();
            idleDays += Steps() == before ? 1 : 0;
            Assert.Equal(day, Player.MainSignInModule.GetSinginDay());
            // The game is closed overnight, and sometimes killed.
            if (day % 30 == 0)
            {
                Restart(Save(), HalfADay);
                Watch();
            }
            else
            {
                Pass(HalfADay);
            }
        }

        // What comes in is spent again: nothing piles up for longer than it takes to save for the next good thing.
        foreach (var (item, days) in new[] { (Gold, 7), (Diamonds, 7), (Energy, 14), (ChallengePoints, 7), ((int)PropDefine.EndlessKey, 30), ((int)PropDefine.NormalKey, 7) })
        {
            var left = Player.GetPropCount(item) * Days / earned[item];
            output.WriteLine($"{Tables.TbExternalPropItem[item].Name}: {earned[item] / Days:F1} a day, {left:F1} days' worth left");
            Assert.InRange(left, 0, days);
        }
        Assert.InRange(earned[Diamonds] / Days, 200, 400);
        Assert.InRange(idleDays, 0, 14);
        Assert.InRange(chests, 4 * Days, 6 * Days);
        Assert.Equal((Days, 2 * Days), (Player.MainSignInModule.GetSinginDay(), (int)CountOf(DataFieldName.GetPatrolReward)));
        Assert.InRange(CountOf(DataFieldName.LoginDay), Days, Days + 1);
        // What a player leaves behind must stay small enough to travel.
        Assert.InRange(Save().Values.Sum(static text => text.Length), 1, LargestSave);
    }

    private static int RoadAt(int day)
    {
        var next = Array.FindIndex(Road, stage => stage.Day >= day);
        var (from, to) = (Road[next - 1], Road[next]);
        return from.Chapters + (to.Chapters - from.Chapters) * (day - from.Day) / (to.Day - from.Day);
    }

    /// <summary>Everything that makes him stronger, in one number.</summary>
    private static int Steps() => Player.TalentNewModule.GetBaseTalentLevel() + Player.HeroModule.HeroList.Sum(static hero => hero.HeroLevel + hero.HeroStar)
        + Player.EquipmentAndBagModule.GetEquipmentInfo().Sum(static piece => piece.Level + (int)piece.Quality);

    private static void OpenDoors()
    {
        foreach (var door in Enum.GetValues<FunctionUnlockMgr.FunctionType>())
            FunctionUnlockMgr.Instance.TryUnlock(door);
    }

    /// <summary>Wins the chapters that are due, and fights the last one again as long as there are time and energy.</summary>
    private static void Fight(int goal)
    {
        var map = Player.AreaChapterModule;
        var battles = 0;
        for (; CountOf(DataFieldName.ChapterPass) < goal; battles++)
            Win(WarType.AreaChapter, map.GetUnLockChapterId());
        for (; battles < BattlesADay && Player.CostProp(Energy, EnergyOfABattle); battles++)
            Win(WarType.AreaChapter, map.GetUnLockChapterId() - 1);
        OpenDoors();
        var towers = Player.EndlessChallengeModule;
        for (var layer = 0; layer < LayersADay; layer++)
            Win(WarType.EndLess, Tower);
        if (towers.GetWaitingChest(Tower) is > 0 and var chest)
            towers.SetRewarded(Tower, chest);
        Win(WarType.DayChallenge, 1);
    }

    private static void Win(WarType war, int index)
    {
        Counters.AddDataField(DataFieldName.PartakeMainLine, 1);
        AttributeBridgeManager.Instance.OnSettleEcho(new SettleInfo
        {
            EchoInfo = new EchoInfo { Type = war, Index = index, Dif = BattleDiff.Dif1 }, Pass = true, Wave = 8, MonsterKills = 220, BossKills = 1, TaskInfo = [true, true, false],
        });
        AttributeBridgeManager.Instance.TrySettle();
        for (var star = 1; war == WarType.AreaChapter && star <= 3; star++)
            Player.AreaChapterModule.ChapterStarTaskReward(index, star);
    }

    /// <summary>Collects what the patrol has brought, and sends it out again for energy that nobody needs.</summary>
    private static void Patrol()
    {
        var patrol = Shop.RewardGetPart;
        patrol.GetPatrolReward();
        while (patrol.GetPatrolFastViewInfo().EnegryLeftTimes > 0 && patrol.FastPatrolPrice is var price && Player.GetPropCount(Energy) > 2 * price && Player.CostProp(Energy, price))
            patrol.FastPatrolByProp();
    }

    private static void TakeGifts(int day)
    {
        Assert.True(Player.MainSignInModule.TryGetReward(Player.MainSignInModule.GetCanClaimDay()), $"Day {day} has no gift.");
        for (var big = 5; big <= MainSignInModule.DayRewardCountLimit; big += 5)
            Player.MainSignInModule.CostBigRewardDayListCount(big);
        Player.MonthlyCardModule.GetDailyReward();
        Profile.CollectAllReward();
        foreach (var step in Tables.TbGrowthFundCfg.DataList)
            Player.GrowthFundViewModule.ClaimReward(step.ID, GrowthFundViewModule.Grade.Free);
    }

    /// <summary>Free things first, then what the challenges' points buy.</summary>
    private static void Trade()
    {
        foreach (var place in Shop.DailyPart.GetGoodsIDList())
            Shop.DailyPart.GetDailyGoodsByAD(place);
        Shop.DailyPart.GetDailyGoodsByCurrency(Drawings, Shop.DailyPart.GetDailyInfoByID(Drawings).BuyItemInfo);
        Shop.GoldCoinPart.GetGoldCoinByAD(1);
        Shop.DrawCardPart.ADGetLowBox();
        Shop.DrawCardPart.ADGetHighBox();
        Player.DaliyChallengeModule.Refresh();
        foreach (var goods in Tables.TbChallengeShop.DataList)
        {
            if (Player.DaliyChallengeModule.HasItem(goods.ID) && Player.CostProp(ChallengePoints, goods.Cost))
                Player.DaliyChallengeModule.Get(goods.ID);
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
                chests += Enumerable.Range(0, points.GetTaskNodes().Count).Count(points.ReceiveReward);
        }
        return chests;
    }

    /// <summary>Counts from now on what comes in.</summary>
    private void Watch() => GameEventMgr.Instance.AddEventListener(LobbyEventDefine.PropChange, (item, _, change) => earned[item] = earned.GetValueOrDefault(item) + Math.Max(change, 0));
}
