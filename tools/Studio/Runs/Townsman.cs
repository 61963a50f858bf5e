using GameConfig;
using GameConfig.Enum;
using Vexa.Engine;
using Vexa.Game.Player;
using Vexa.Game.UI;
using static Vexa.Game.Player.FunctionUnlockMgr;

namespace Vexa.Studio;

/// <summary>What somebody does between his fights.</summary>
internal enum Habit
{
    /// <summary>Takes and buys all he can, adverts and daily goods too.</summary>
    Eager,

    /// <summary>Takes and buys what is marked in red.</summary>
    Plain,

    /// <summary>Buys only after a loss.</summary>
    Late,
}

/// <summary>Collects, wears and buys in town, through the very operations that its buttons call.</summary>
internal sealed class Townsman(Habit habit, Chance taste)
{
    private const int Rounds = 4, HighChest = 3, PriceOfHighChest = 120;

    private static readonly (int Pool, PropDefine Key, FunctionType Door)[] pools =
    [
        (2, PropDefine.NormalKey, FunctionType.Shop), (HighChest, PropDefine.HeightKey, FunctionType.Shop),
        (4, (PropDefine)2001003, FunctionType.GemSystem), (5, PropDefine.SummonTicket, FunctionType.MagicCard),
    ];

    /// <summary>Whoever looks at everything needs his time.</summary>
    public double SecondsInTown => habit == Habit.Eager ? 90 : 30;

    /// <summary>The gold that each next step costs, whether he has it or not.</summary>
    public static IEnumerable<double> PricesOfSteps =>
    [
        .. IsOpen(FunctionType.HeroLvUp) && !HeroModule.CheckLimitLevel(Hero) ? [PriceOfHeroLevel] : Array.Empty<double>(),
        .. IsOpen(FunctionType.Talent) && Player.TalentNewModule.GetBaseTalentUpgrateTimes() > 0 ? [Player.TalentNewModule.GetUpgradeBaseTalentCost()] : Array.Empty<double>(),
        .. IsOpen(FunctionType.Equipment) ? Player.EquipmentAndBagModule.GetEquipmentInfo().Select(static piece => (double)Rows.TbEquipmentUpgradeMaterial[piece.Level].GoldCoin) : [],
    ];

    private static double PriceOfHeroLevel => HeroModule.GetUpgradeLevelCost(HeroModule.GetRealLevelRank(Hero))[0].Count;

    private static GameDataManager Player => GameDataManager.Instance;

    private static Tables Rows => TableManager.Instance.Config;

    private static OneHeroData Hero => Player.HeroModule.GetCurrentHeroInfo();

    public void Visit(bool hasLost)
    {
        FunctionUnlockMgr.Instance.Start();
        // One thing leads to another: what is bought fulfils a task, which pays.
        for (var round = 0; round < Rounds; round++)
        {
            Collect();
            CollectOffers();
            Draw();
            Wear();
            if (habit == Habit.Late && !hasLost)
                continue;
            Learn();
            while (BuyStep()) { }
            if (habit == Habit.Eager || hasLost)
                BuyGoods();
        }
    }

    /// <summary>Whoever comes no further takes other cards along, instead of some of those that he carries.</summary>
    public void ChangeCards()
    {
        const int Changed = 5;
        var cards = Player.MagicCardModule;
        List<int> others = [.. Rows.TbMagicCardList.DataList.Select(static card => card.ID).Where(id => cards.CheckCardIsUnlock(id) && !cards.CarriedCards.Contains(id))];
        for (var i = 0; i < Changed && others.Count > 0; i++)
        {
            var other = others[taste.Below(others.Count)];
            others.Remove(other);
            cards.RemoveByCardGroup(cards.Selected, cards.CarriedCards[taste.Below(cards.CarriedCards.Count)]);
            cards.EnterToCardGroup(cards.Selected, other);
        }
    }

    public static bool IsOpen(FunctionType door) => FunctionUnlockMgr.Instance.TryUnlock(door) && FunctionUnlockMgr.Instance.IsAction(door);

    private static void Collect()
    {
        Player.AreaChapterModule.CollectAllChests();
        Player.PlayerModule.CollectAllReward();
        Player.CumulativeRewardsModule.GetRewards();
        if (IsOpen(FunctionType.ChapterTask))
            Player.PlayerModule.RewardAllChatperTask();
        if (IsOpen(FunctionType.Sign))
            Player.MainSignInModule.TryGetReward(Player.MainSignInModule.GetCanClaimDay());
        for (var day = 0; IsOpen(FunctionType.RecruitsReport) && day < Rows.TbRecruitsReport.DataList.Count; day++)
            Player.RecruitsReportModule.ClaimRewards(day);
        foreach (var row in Rows.TbTaskOpen.DataList.Where(static row => IsOpen(row.ID < 4 ? FunctionType.Task : FunctionType.SevenTask)))
        {
            foreach (var task in Player.TaskModule.GetGroupDetailById(row.ID) is { } group ? group.GetExceptPointTask().Append(group.GetPointTaskDetail()).OfType<TaskDetail>().ToArray() : [])
            {
                foreach (var node in task.GetTaskNodes().Where(static node => node.State == ReceiveState.Receivable).ToArray())
                    task.ReceiveReward(node.NodeIndex);
            }
        }
        Player.RoadModule.RefreshAllUnlock();
        foreach (var row in Rows.TbRoadCfg.DataList.Where(static row => Player.RoadModule.CheckHaveUnock(row.ID) && !Player.RoadModule.RewardIsGeted(row.ID)))
            Player.RoadModule.RequestReward(row.ID);
        foreach (var step in IsOpen(FunctionType.Season) ? Player.SeasonModule.GetSteps().Where(Player.SeasonModule.CanTake).ToArray() : [])
            Player.SeasonModule.RequestGetReward(step.ID);
        foreach (var row in Rows.TbGrowthFundCfg.DataList.Where(static row => IsOpen(FunctionType.GrowthFund) && Player.GrowthFundViewModule.IsCanClaim(row.ID, GrowthFundViewModule.Grade.Free)))
            Player.GrowthFundViewModule.ClaimReward(row.ID, GrowthFundViewModule.Grade.Free);
        foreach (var gift in IsOpen(FunctionType.LimitedTimeGift) ? Player.LimitedTimeGiftModule.GetGiftList().Where(static gift => gift.Gift.ShopId < 1).ToArray() : [])
            Player.LimitedTimeGiftModule.ClaimReward(gift.TriggerId, gift.Gift.Id);
        while (IsOpen(FunctionType.EndlessTreasure) && Player.EndlessTreasureModule.HasFreeReward())
            Player.EndlessTreasureModule.GetRewards(Player.EndlessTreasureModule.ShowRewards(1)[0].ID);
    }

    /// <summary>What the shop and the patrol give away, some of it for adverts.</summary>
    private void CollectOffers()
    {
        var shop = Player.ShopModule;
        if (IsOpen(FunctionType.Patrol) && shop.RewardGetPart.CalPatrolReward().Count > 0)
            shop.RewardGetPart.GetPatrolReward();
        if (!IsOpen(FunctionType.Shop))
            return;
        shop.DailyPart.GetDailyGoodsByAD(1);
        shop.GoldCoinPart.GetGoldCoinByAD(1);
        if (shop.DrawCardPart.ADGetLowBoxAvailable())
            shop.DrawCardPart.ADGetLowBox();
        if (shop.DrawCardPart.ADGetHighBoxAvailable())
            shop.DrawCardPart.ADGetHighBox();
        if (habit != Habit.Eager)
            return;
        if (shop.DailyPart.ADGetDiamondsAvailable())
            shop.DailyPart.ADGetDiamonds();
        if (shop.GoldCoinPart.ADGetGoldCoinAvailable())
            shop.GoldCoinPart.ADGetGoldCoin();
        if (IsOpen(FunctionType.FastPatrol) && shop.RewardGetPart.ADGetPatrolFastAvailable())
            shop.RewardGetPart.GetPatrolFastByAD();
        if (shop.RewardGetPart.ADGetEnegryAvailable())
            shop.RewardGetPart.GetEnegryByAD();
        while (Player.EnoughProp((int)PropDefine.Diamonds, PriceOfHighChest) && shop.DrawCardPart.DrawCardByDiamonds(HighChest, 0)) { }
    }

    /// <summary>What the shop has today for gold, or for diamonds that are left.</summary>
    private static void BuyGoods()
    {
        var shop = Player.ShopModule.DailyPart;
        foreach (var goods in IsOpen(FunctionType.Shop) ? shop.GetGoodsIDList().Select(shop.GetDailyInfoByID).Where(static goods => goods.BuyGetLeftTimes > 0).ToArray() : [])
        {
            if (Player.EnoughProp(goods.BuyItemInfo.CostID, goods.BuyItemInfo.CostCount))
                shop.GetDailyGoodsByCurrency(goods.ID, goods.BuyItemInfo);
        }
    }

    private static void Draw()
    {
        foreach (var (pool, key, door) in pools)
        {
            while (IsOpen(door) && Player.EnoughProp((int)key, 1) && Player.ShopModule.DrawCardPart.DrawCardByKey(pool, 1)) { }
        }
    }

    private static void Wear()
    {
        var bag = Player.EquipmentAndBagModule;
        if (IsOpen(FunctionType.ForGing) && EquipmentHelper.AnySynthesisable(true))
            bag.SyntheticEquipmentOneClick();
        if (IsOpen(FunctionType.Equipment))
            WearBest();
        while (IsOpen(FunctionType.ForGing) && bag.WearEquipmentDic.Values.ToArray().Any(Forge)) { }
        foreach (var gem in IsOpen(FunctionType.GemSystem) ? bag.GemInfoDic.Values.Where(static gem => !Player.EquipmentGemModule.GemIsEquip(gem.UID)).OrderByDescending(static gem => gem.Quality).ToArray() : [])
        {
            if (EquipmentGemModule.SocketsOf(Rows.TbEquipGem[gem.ID].BackpackType).FirstOrDefault(static socket => Player.EquipmentGemModule.GetGemByPos(socket) == 0) is > 0 and var socket)
                Player.EquipmentGemModule.AddGemToSlot(socket, gem.UID);
        }
    }

    /// <summary>Makes a fine piece finer, out of others for the same place, which he forges first if need be.</summary>
    private static bool Forge(int uid)
    {
        var bag = Player.EquipmentAndBagModule;
        if (EquipmentHelper.GetSynthesisCfg(bag.EquipmentInfoDic[uid].Quality, true) is not { Similar: false } rule)
            return false;
        var others = Spares(uid, rule.MatQuality);
        while (others.Length < rule.MatCount && MakeSpare(uid, rule.MatQuality))
            others = Spares(uid, rule.MatQuality);
        return others.Length >= rule.MatCount && bag.SyntheticEquipment(uid, others[..rule.MatCount], 0, 0) == ErrorCode.Success;
    }

    /// <summary>Pieces of a quality in his bag that may go into another.</summary>
    private static int[] Spares(int uid, PropQuality quality) =>
        [.. EquipmentHelper.GetEquipmentItemArray(withoutWear: true).Where(other => other != uid && Player.EquipmentAndBagModule.EquipmentInfoDic[other].Quality == quality
            && EquipmentHelper.GetBackpackTypeByUID(other) == EquipmentHelper.GetBackpackTypeByUID(uid))];

    private static bool MakeSpare(int uid, PropQuality quality) =>
        quality > PropQuality.Purple && (Spares(uid, quality - 1).Length > 0 || MakeSpare(uid, quality - 1)) && Forge(Spares(uid, quality - 1)[0]);

    /// <summary>Puts on whatever is better than what is worn.</summary>
    public static void WearBest()
    {
        var bag = Player.EquipmentAndBagModule;
        while (bag.GetUnWearEquip() is > 0 and var piece && bag.WearEquipment(piece, EquipmentHelper.GetBackpackTypeByUID(piece)) == ErrorCode.Success) { }
        // What the former pieces' levels have cost comes back.
        while (bag.GetUnRevertEquip() is > 0 and var former && bag.DegradedEquipment(former) == ErrorCode.Success) { }
    }

    /// <summary>What costs no gold.</summary>
    private void Learn()
    {
        while (IsOpen(FunctionType.HeroStarUp) && HeroModule.EnabledUpgradeStar(Hero) && Player.HeroModule.UpgradeStar(Hero.ID) == HeroUpgradeResult.Success) { }
        while (IsOpen(FunctionType.Talent) && Player.TalentNewModule.HasExtraTalentUpgrade() && Player.CostProp((int)PropDefine.TalentPoint, 1))
        {
            Talent[] open = [.. Player.TalentNewModule.GetExtraTalent().Where(static talent => talent.Level < Rows.TbTalentExtra[talent.ID].MaxLevel)];
            Player.TalentNewModule.UpgradeExtraTalent(open[taste.Below(open.Length)].ID);
        }
        foreach (var skill in Rows.TbHeroActiveSkill.DataList.Where(static skill => IsOpen(FunctionType.ActiveSkill) && skill.HeroId == Hero.ID && HeroModule.GetFreeSkillPoints(Hero) > 0))
            Player.HeroModule.ActiveSkillUpLv(Hero.ID, skill.ID);
        foreach (var card in Rows.TbMagicCardList.DataList.Where(static card => IsOpen(FunctionType.MagicCard) && Player.MagicCardModule.CanRise(card.ID)))
            Player.MagicCardModule.MagicCardUpStar(card.ID);
    }

    /// <summary>One step that his gold can buy, the cheapest, or for the eager the one that is most worth its price; false when there is none.</summary>
    private bool BuyStep()
    {
        var (gold, talents, bag) = (Player.PlayerModule.GoldCoin.Value, Player.TalentNewModule, Player.EquipmentAndBagModule);
        var steps = new List<(double Price, int Worth, Action Buy)>();
        if (IsOpen(FunctionType.HeroLvUp) && HeroModule.EnabledUpgradeLevel(Hero))
            steps.Add((PriceOfHeroLevel, 6, static () => Player.HeroModule.UpgradeLevel(Hero.ID)));
        if (IsOpen(FunctionType.Talent) && talents.HasBaseTalentUpgrade())
        {
            steps.Add((talents.GetUpgradeBaseTalentCost(), 2, () =>
            {
                Player.CostProp((int)PropDefine.GoldCoin, talents.GetUpgradeBaseTalentCost());
                talents.UpgradeBaseTalentLevel();
            }));
        }
        foreach (var piece in IsOpen(FunctionType.Equipment) ? bag.GetEquipmentInfo().Where(piece => bag.IsCanUpgradeEquipment(piece.UID)) : [])
            steps.Add((Rows.TbEquipmentUpgradeMaterial[piece.Level].GoldCoin, 1, () => bag.UpgradeEquipment(piece.UID, 1)));
        if (steps.Count > 0)
            steps.MinBy(step => habit == Habit.Eager ? step.Price / step.Worth : step.Price).Buy();
        return Player.PlayerModule.GoldCoin.Value < gold;
    }
}
