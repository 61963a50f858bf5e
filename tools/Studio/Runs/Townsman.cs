using GameConfig;
using GameConfig.Enum;
using Vexa.Engine;
using Vexa.Engine.Hosts;
using Vexa.Engine.UI;
using Vexa.Game.Lobby;
using Vexa.Game.Online;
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

/// <summary>Goes through town as players do: he presses whatever is marked, and what it leads to, until nothing is left that he wants.</summary>
internal sealed class Townsman(HeadlessHost host, Habit habit, Chance taste)
{
    private const int HighChest = 3, TenAtOnce = 1;

    /// <summary>Nobody looks further down a list.</summary>
    private const int MostScrolls = 8;

    /// <summary>By then he goes in circles.</summary>
    private const int MostPresses = 3000;

    private readonly Signs signs = new(host);

    /// <summary>What he has pressed, and what he had at that time: pressing it once more would change nothing.</summary>
    private readonly HashSet<(Panel, string)> pressed = [];

    /// <summary>The windows into which marks have led him, with how far he has looked there.</summary>
    private readonly Dictionary<uint, int> places = [];
    private HashSet<Panel> known = [];
    private bool hasLost;

    /// <summary>Whoever looks at everything needs his time.</summary>
    public double SecondsInTown => habit == Habit.Eager ? 90 : 30;

    /// <summary>What still shines when he has seen all.</summary>
    public IEnumerable<string> LeftMarks => signs.FindMarked().Select(static panel => panel.Name);

    /// <summary>The gold that each next step costs, whether he has it or not.</summary>
    public static IEnumerable<double> PricesOfSteps =>
    [
        .. IsOpen(FunctionType.HeroLvUp) && !HeroModule.CheckLimitLevel(Hero) ? [PriceOfHeroLevel] : Array.Empty<double>(),
        .. IsOpen(FunctionType.Talent) && Player.TalentNewModule.GetBaseTalentUpgrateTimes() > 0 ? [Player.TalentNewModule.GetUpgradeBaseTalentCost()] : Array.Empty<double>(),
        .. IsOpen(FunctionType.Equipment) ? Player.EquipmentAndBagModule.GetEquipmentInfo().Select(static piece => (double)Rows.TbEquipmentUpgradeMaterial[piece.Level].GoldCoin) : [],
    ];

    /// <summary>All levels that gold has paid for.</summary>
    public static int StepsSoFar => Hero.HeroLevel + Player.TalentNewModule.GetBaseTalentLevel() + Player.EquipmentAndBagModule.GetEquipmentInfo().Sum(static piece => piece.Level);

    private static double PriceOfHeroLevel => HeroModule.GetUpgradeLevelCost(HeroModule.GetRealLevelRank(Hero))[0].Count;

    private static GameDataManager Player => GameDataManager.Instance;

    private static Tables Rows => TableManager.Instance.Config;

    private static UIManager Windows => UIManager.Instance;

    private static OneHeroData Hero => Player.HeroModule.GetCurrentHeroInfo();

    private static bool IsInTown => Windows.GetWindow<LandscapeMainLobbyView>() is not null;

    /// <summary>Looks after everything; false when a mark has led into a fight, after which he may go on.</summary>
    public bool Visit(bool hasLost)
    {
        this.hasLost = hasLost;
        pressed.Clear();
        if (habit == Habit.Eager || (hasLost && habit != Habit.Late))
            BuyGoods();
        if (habit == Habit.Eager)
            WatchAdverts();
        if (habit != Habit.Late || hasLost)
            SpendDiamonds();
        for (var presses = 0; IsInTown && Next() is { } next; presses++)
        {
            if (presses > MostPresses)
                throw new InvalidOperationException($"He goes in circles, now at {next.PathInTree}.");
            Press(next);
        }
        return IsInTown;
    }

    public static bool IsOpen(FunctionType door) => FunctionUnlockMgr.Instance.TryUnlock(door) && FunctionUnlockMgr.Instance.IsAction(door);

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

    /// <summary>Puts on whatever is better than what is worn.</summary>
    public static void WearBest()
    {
        var bag = Player.EquipmentAndBagModule;
        while (bag.GetUnWearEquip() is > 0 and var piece && bag.WearEquipment(piece, EquipmentHelper.GetBackpackTypeByUID(piece)) == ErrorCode.Success) { }
        // What the former pieces' levels have cost comes back.
        while (bag.GetUnRevertEquip() is > 0 and var former && bag.DegradedEquipment(former) == ErrorCode.Success) { }
    }

    /// <summary>What he presses next; none when he stands in the street and has seen all.</summary>
    private Panel? Next()
    {
        // A lesson leads on with the same key as everything else; an advert ends by itself, and so does a loading picture.
        while (Windows.GetWindow<ADTestShowView>() is not null || Windows.GetWindow<LandscapeBattleLoadingView>() is not null || Windows.GetWindow<GuideView>() is { Visible: true })
        {
            signs.Press(Key.Enter);
            if (!IsInTown)
                return null;
        }
        var (isHome, place, belongings) = (Windows.IsOnTop<LandscapeMainLobbyView>(), Signs.Top, Belongings());
        Panel[] marked = [.. signs.FindMarked(), .. isHome ? signs.FindLit() : []];
        // What has come up just now goes first.
        var next = marked.OrderBy(known.Contains).FirstOrDefault(IsNews);
        known = [.. marked];
        if (next is not null || isHome)
            return next;
        if (places.ContainsKey(place.WindowId) || place is LandscapePropRewardView)
        {
            if (Choose(place))
                return Next();
            if (signs.FindOffers().FirstOrDefault(IsNews) is { } offer)
                return offer;
            if (places.GetValueOrDefault(place.WindowId, MostScrolls) < MostScrolls && signs.ScrollOn(place))
            {
                places[place.WindowId]++;
                return Next();
            }
        }
        return signs.Of(Key.Escape) ?? throw new InvalidOperationException($"Nothing leads out of {place.name}.");

        bool IsNews(Panel panel) => Wants(panel) && pressed.Add((panel, belongings));
    }

    private void Press(Panel next)
    {
        var (isMeant, before) = (known.Contains(next), Windows.GetAllWindowList());
        if (next.Get<Button>() is { Key: (Key.Enter or Key.Escape) and var key } && signs.Of(key) == next)
            signs.Press(key);
        else
            signs.Press(next);
        // What merely explains or leads elsewhere is not what he came for.
        foreach (var window in Windows.GetAllWindowList().Except(before).Where(window => isMeant || window is LandscapeCommonOkCancelView))
            places.TryAdd(window.WindowId, 0);
    }

    /// <summary>He pays neither money nor, without a thought, diamonds, and cares only for the hero who goes out with him. The late one keeps his gold until he needs it.</summary>
    private bool Wants(Panel panel)
    {
        var isStep = panel.PathInTree.Contains("HeroUpgrade", StringComparison.Ordinal) || panel.Name is "m_btn_upgrade_level" or "m_btn_upgrade_star" or "m_btn_level_up" or "m_btn_Upgrade";
        return panel.Get<ProductButton>() is null && (panel.Get<PropCostButton>() is not { } price || (price.Enough && price.GetPropID() != (int)PropDefine.Diamonds))
            && !(isStep && habit == Habit.Late && !hasLost) && !IsRestingHero(panel) && !IsOpenDrawer(panel);
    }

    private static bool IsRestingHero(Panel panel) =>
        panel.Parent is { } hero && hero.Name.StartsWith(nameof(HeroSelectWidget), StringComparison.Ordinal) && hero.FindDeep("m_go_fighting") is { Active: false };

    /// <summary>Pressed once more, it would shut.</summary>
    private bool IsOpenDrawer(Panel panel) => panel.Name is "m_btn_Events" or "m_btn_Offers" && host.Scene.Find(panel.Name.Replace("btn", "go", StringComparison.Ordinal)) is not null;

    private static string Belongings()
    {
        var (money, bag) = (Player.PlayerModule.CurrencyDic.Values.Select(static money => (int)money.Value), Player.EquipmentAndBagModule);
        return $"{string.Join(' ', money)} {bag.EquipmentInfoDic.Count} {bag.GemInfoDic.Count} {string.Join(' ', bag.EquipmentPropDic.Values)}";
    }

    /// <summary>Where a mark leads to a choice, he makes one; false when there is none left.</summary>
    private static bool Choose(UIWindow place) => place switch
    {
        LandscapeHeroActiveSkill2View => Player.HeroModule.HeroList.Any(Learn),
        LandscapeEquipmentSyntheticView => Forge(),
        LandscapeEquipmentView => SetGem() || MergeGems(),
        LandscapeUserInfoView => WearTitle(),
        _ => false,
    };

    /// <summary>A skill point goes into the first skill that takes it.</summary>
    private static bool Learn(OneHeroData hero) => HeroModule.HasSkillPoint(hero)
        && Rows.TbHeroActiveSkillGroup.DataList.Where(group => group.Job == Rows.TbHeroInfo[hero.ID].JobType).SelectMany(static group => group.Skills)
            .Any(skill => Rows.TbHeroActiveSkill[skill].UnlockLimitPlayerLv <= Player.PlayerModule.Level.Value && Player.HeroModule.ActiveSkillUpLv(hero.ID, skill));

    /// <summary>All that can be forged in one go, then piece by piece, what he wears before the rest.</summary>
    private static bool Forge()
    {
        var bag = Player.EquipmentAndBagModule;
        if (EquipmentHelper.AnySynthesisable(oneClick: true))
            return bag.SyntheticEquipmentOneClick() == ErrorCode.Success;
        bag.RefreshSynInfoDic();
        return bag.SynableDic.Where(static known => known.Value).Select(static known => known.Key).OrderByDescending(EquipmentHelper.EquipmentItemIsWear).ToArray().Any(static piece =>
        {
            var choice = new ForgeChoice();
            choice.Tap(piece, EquipmentItemType.Equipment);
            while (choice.Stage == ForgeStage.FillMat && choice.GetEntries().FirstOrDefault(static entry => entry.Stage == SynItemState.Normal) is { UID: not 0 } other)
                choice.Tap(other.UID, other.Type);
            return choice.Stage == ForgeStage.Ready && choice.Forge() == ErrorCode.Success;
        });
    }

    /// <summary>The finest gem goes where there is none, or a lesser one.</summary>
    private static bool SetGem()
    {
        var gems = Player.EquipmentGemModule;
        return Player.EquipmentAndBagModule.GemInfoDic.Values.Where(gem => !gems.GemIsEquip(gem.UID)).OrderByDescending(static gem => gem.ID).ToArray().Any(gem =>
        {
            var socket = EquipmentGemModule.SocketsOf(Rows.TbEquipGem[gem.ID].BackpackType).MinBy(socket => gems.FindGem(socket)?.ID ?? 0);
            return (gems.FindGem(socket)?.ID ?? 0) < gem.ID && gems.AddGemToSlot(socket, gem.UID);
        });
    }

    private static bool MergeGems()
    {
        var bag = Player.EquipmentAndBagModule;
        if (bag.GetMergeableGems().FirstOrDefault() is not { } five)
            return false;
        bag.MergeGem([.. five]);
        return true;
    }

    private static bool WearTitle()
    {
        var titles = Player.TitleModule;
        return Rows.TbTitleCfg.DataList.Where(title => titles.Has(title.ID)).MaxBy(static title => title.Attributes.Value) is { } best
            && best.ID != titles.Worn?.ID && titles.RequestEquipTitle(best.ID);
    }

    /// <summary>Diamonds buy the finest chests, ten at once.</summary>
    private static void SpendDiamonds()
    {
        while (IsOpen(FunctionType.Shop) && ShopModuleDrawCard.GetPoolConstant(Player.ShopModule.DrawCardPart.GetPoolInfo()[HighChest].type)!.PriceInfo[TenAtOnce] is var price
            && Player.EnoughProp(price.CostID, price.CostCount) && Player.ShopModule.DrawCardPart.DrawCardByDiamonds(HighChest, TenAtOnce)) { }
    }

    /// <summary>What the shop has today for gold or diamonds.</summary>
    private static void BuyGoods()
    {
        var shop = Player.ShopModule.DailyPart;
        foreach (var goods in IsOpen(FunctionType.Shop) ? shop.GetGoodsIDList().Select(shop.GetDailyInfoByID).Where(static goods => goods.BuyGetLeftTimes > 0).ToArray() : [])
        {
            if (Player.EnoughProp(goods.BuyItemInfo.CostID, goods.BuyItemInfo.CostCount))
                shop.GetDailyGoodsByCurrency(goods.ID, goods.BuyItemInfo);
        }
    }

    /// <summary>What adverts give, whether it is marked or not.</summary>
    private static void WatchAdverts()
    {
        var shop = Player.ShopModule;
        if (!IsOpen(FunctionType.Shop))
            return;
        if (shop.DailyPart.ADGetDiamondsAvailable())
            shop.DailyPart.ADGetDiamonds();
        if (shop.GoldCoinPart.ADGetGoldCoinAvailable())
            shop.GoldCoinPart.ADGetGoldCoin();
        if (IsOpen(FunctionType.FastPatrol) && shop.RewardGetPart.ADGetPatrolFastAvailable())
            shop.RewardGetPart.GetPatrolFastByAD();
        if (shop.RewardGetPart.ADGetEnegryAvailable())
            shop.RewardGetPart.GetEnegryByAD();
    }
}
