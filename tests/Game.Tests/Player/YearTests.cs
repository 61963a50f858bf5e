using GameConfig.Enum;
using Vexa.Framework;
using Vexa.Game.Battle.Rules;
using Vexa.Game.Flow;
using Vexa.Game.Lobby;
using Vexa.Game.Player;

namespace Vexa.Game.Tests.Player;

/// <summary>A player who comes for a quarter of an hour twice a day for a year, takes what there is, and spends what he has. Read the output before and after a change of prices.</summary>
public sealed class YearTests(ITestOutputHelper output) : PlayerFixture
{
    private const int Days = 365;
    private const int BattlesADay = 8;
    private const int EnergyOfABattle = 5;
    private const int LayersADay = 3;
    private const int Tower = 7;
    private const int LargestSave = 400_000;

    private const int Gold = (int)PropDefine.GoldCoin;
    private const int Diamonds = (int)PropDefine.Diamonds;
    private const int Energy = (int)PropDefine.Enegry;
    private const int ChallengePoints = (int)PropDefine.ChallengePoin;
    private const int Manuals = 4002001;

    /// <summary>A place of the daily shop.</summary>
    private const int Drawings = 2;

    /// <summary>Days without a new chapter that somebody puts up with, and chapters that a year should bring.</summary>
    private const int LongestWall = 8;
    private const int ChaptersAYear = 400;

    /// <summary>The attack that a chapter recommends is about what players bring there. This one fights more a day than most, and comes there sooner.</summary>
    private const float LeastOfAdvised = 0.6f, MostOfAdvised = 1.6f;

    /// <summary>What a new hero has, who is as strong as the first chapter asks for.</summary>
    private const float NewAttack = 20;
    private const float NewHealth = 200;

    /// <summary>The ten cards that wake in a fight, and what each of their stars is worth.</summary>
    private const int CardsAwake = 10;
    private const double WorthOfStar = 0.014;

    /// <summary>What comes in is spent again, and never more than so many days' worth is left. Whoever saves for something dear may keep it for a month.</summary>
    private static readonly (int Item, int Days)[] Spent = [(Gold, 7), (Diamonds, 7), (Energy, 14), (ChallengePoints, 7), ((int)PropDefine.EndlessKey, 30), ((int)PropDefine.NormalKey, 7)];
    private const int MostDaysToSave = 30;

    private static readonly TimeSpan HalfADay = TimeSpan.FromHours(12);

    private readonly Dictionary<int, double> earned = [];

    /// <summary>What he held each evening on the road, and had earned by then. After its last chapter little is left to buy.</summary>
    private readonly Dictionary<int, List<(double Held, double Earned)>> evenings = Spent.ToDictionary(static one => one.Item, static _ => new List<(double, double)>());
    private readonly Random luck = new(1);

    private static DataFieldModule Counters => Player.DataFieldModule;

    private static ShopModule Shop => Player.ShopModule;

    private static int Passed => (int)CountOf(DataFieldName.ChapterPass);

    private static float CountOf(DataFieldName field) => Counters.GetDataField(field);

    [Fact]
    public void A_year_leaves_sound_balances_counters_and_days()
    {
        var (chests, idleDays, wall, longestWall) = (0, 0, 0, 0);
        Watch();
        for (var day = 1; day <= Days; day++)
        {
            Assert.Equal(0, CountOf(DataFieldName.DailyTaskPoint));
            var (before, passed) = (Steps(), Passed);
            Fight();
            wall = Passed > passed || IsAtEnd ? 0 : wall + 1;
            longestWall = Math.Max(longestWall, wall);
            Patrol();
            TakeGifts(day);
            Trade();
            Spender.Spend();
            chests += CollectTasks();
            Pass(HalfADay);
            Patrol();
            Spender.Spend();
            idleDays += Steps() == before && !IsAtEnd ? 1 : 0;
            foreach (var (item, _) in IsAtEnd ? [] : Spent)
                evenings[item].Add((Player.GetPropCount(item), earned[item]));
            Assert.Equal(day, Player.MainSignInModule.GetSinginDay());
            // The game is closed overnight, and sometimes killed.
            if (day % 30 == 0)
            {
                if (!IsAtEnd)
                    Assert.InRange((float)RecommendPowerView.Attack / Tables.TbChapterMain[Passed + 1].AdvAtt, LeastOfAdvised, MostOfAdvised);
                Restart(Save(), HalfADay);
                Watch();
                output.WriteLine($"Day {day}: {Passed} chapters, level {Profile.Level.Value}, {Steps()} steps up, {Player.GetPropCount(Gold):N0} gold, {Player.GetPropCount(Diamonds)} diamonds, {Player.GetPropCount(Manuals)} manuals");
            }
            else
            {
                Pass(HalfADay);
            }
        }

        foreach (var (item, days) in Spent)
        {
            var worth = evenings[item].TakeLast(MostDaysToSave).Min(static evening => evening.Held) * evenings[item].Count / evenings[item][^1].Earned;
            output.WriteLine($"{Tables.TbExternalPropItem[item].Name}: {earned[item] / Days:F1} a day, {worth:F1} days' worth left");
            Assert.InRange(worth, 0, days);
        }
        Assert.InRange(earned[Diamonds] / Days, 200, 400);
        output.WriteLine($"{longestWall} days without a new chapter at most, {idleDays} without a step up");
        Assert.InRange(idleDays, 0, 14);
        Assert.InRange(longestWall, 0, LongestWall);
        Assert.InRange(Passed, ChaptersAYear, Tables.TbChapterMain.DataList.Count);
        Assert.InRange(chests, 4 * Days, 6 * Days);
        Assert.Equal((Days, 2 * Days), (Player.MainSignInModule.GetSinginDay(), (int)CountOf(DataFieldName.GetPatrolReward)));
        Assert.InRange(CountOf(DataFieldName.LoginDay), Days, Days + 1);
        // What a player leaves behind must stay small enough to travel.
        Assert.InRange(Save().Values.Sum(static text => text.Length), 1, LargestSave);
    }

    private static bool IsAtEnd => Passed == Tables.TbChapterMain.DataList.Count;

    /// <summary>How likely he wins the next chapter: seven times of ten with all that it asks for, three times with three quarters of it.</summary>
    private static double Chance()
    {
        var asked = (double)Tables.TbChapterMain[Passed + 1].AdvAtt / Tables.TbChapterMain[1].AdvAtt;
        var bridge = AttributeBridgeManager.Instance;
        bridge.CalculateAttribute(bridge.GetAttributeInfo());
        var cards = Player.MagicCardModule.CarriedCards.Select(static card => 1 + Player.MagicCardModule.GetMagicCardStar(card)).OrderDescending().Take(CardsAwake).Sum() * WorthOfStar;
        var strength = Math.Sqrt(bridge.GetAttrbuteValue(AttrType.TotalDAMAGE) / NewAttack * (1 + cards) * bridge.GetAttrbuteValue(AttrType.MAX_HP) / NewHealth) / asked;
        return 1 / (1 + Math.Exp(-0.85 - 6 * Math.Log(strength)));
    }

    /// <summary>Everything that makes him stronger, in one number.</summary>
    private static int Steps() => Player.TalentNewModule.GetBaseTalentLevel() + Player.HeroModule.HeroList.Sum(static hero => hero.HeroLevel + hero.HeroStar)
        + Player.EquipmentAndBagModule.GetEquipmentInfo().Sum(static piece => piece.Level + (int)piece.Quality);

    private static void OpenDoors()
    {
        foreach (var door in Enum.GetValues<FunctionUnlockMgr.FunctionType>())
            FunctionUnlockMgr.Instance.TryUnlock(door);
    }

    /// <summary>Tries the next chapter as long as there are time and energy. A defeat pays what the chapter before does.</summary>
    private void Fight()
    {
        for (var battle = 0; battle < BattlesADay && Player.CostProp(Energy, EnergyOfABattle); battle++)
        {
            var next = Player.AreaChapterModule.GetUnLockChapterId();
            Win(WarType.AreaChapter, Passed == 0 || (!IsAtEnd && luck.NextDouble() < Chance()) ? next : Tables.TbAreaChapter.DataList[Passed].ID);
            Spender.Spend();
        }
        OpenDoors();
        var towers = Player.EndlessChallengeModule;
        for (var layer = 0; layer < LayersADay; layer++)
            Win(WarType.EndLess, EndlessChallengeModule.GetCfgBylayer(Tower, towers.EndlessPassLayer(Tower))!.ID);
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

    /// <summary>Counts from now on what comes in, and lets cards join the collection.</summary>
    private void Watch()
    {
        GameEventMgr.Instance.AddEventListener(LobbyEventDefine.PropChange, (item, _, change) => earned[item] = earned.GetValueOrDefault(item) + Math.Max(change, 0));
        new FunctionItemService().OnStartUp();
    }
}
