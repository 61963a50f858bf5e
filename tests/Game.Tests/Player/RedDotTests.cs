/*
 * Checks the tree of red dots, both by itself and with the game modules that feed it. For the
 * modules, Gifts pairs a place with an action that makes something wait there and one that takes
 * it, and a single theory runs through the pairs on the Middle save. The other tests set node
 * values directly and watch how counts move up the tree and how nodes are removed. Counts move as
 * frames are played, so a check on a parent needs a Play before it.
 */
using GameConfig.Enum;
using Vexa.Engine;
using Vexa.Framework;
using Vexa.Game.Lobby;
using Vexa.Game.Player;
using Vexa.Samples;
using static Common.CommonEnum;
using Place = Vexa.Game.Player.RedotMgr.RedPathType;

namespace Vexa.Game.Tests.Player;

/// <summary>What waits at one place is also counted at the places before it.</summary>
public sealed class RedDotTests : PlayerFixture
{
    private const int Card = 101;

    /// <summary>
    /// The path from the root down to a leaf. Way[..1] and Way[..2] are the places before it, which
    /// the tests use as its parents.
    /// </summary>
    private static readonly RedotPath[] Way = [RedotPath.GoldChallenge, RedotPath.Hero, RedotPath.MailBtn];

    /// <summary>How something comes to wait at a place, and how the player takes it.</summary>
    private static readonly Dictionary<Place, (Action Bring, Action Take)> Gifts = new()
    {
        [Place.PatrolBtn] = (static () => { }, static () => Player.ShopModule.RewardGetPart.GetPatrolFastByAD()),
        [Place.RecruitsReportBtn] = (TakeNewcomersDays, static () => Player.RecruitsReportModule.ClaimChapterRewards(Tables.TbRecruitsChapter[20])),
        [Place.PackLimitedDay] = (BuySomething, static () => Player.ShopModule.AccChargePart.ClaimNodeReward(1)),
        [Place.MonsterBook] = (static () => { }, TakeMonsterRewards),
        [Place.MagicCardCall] = (static () => { }, static () => Player.ShopModule.DrawCardPart.DrawCardByKey(ShopModuleDrawCard.GetPoolIDByType(DrawCardPoolType.MagicPool), 3)),
        [Place.EquipGem] = (static () => WinUntil(FunctionUnlockMgr.FunctionType.GemSystem), FillSockets),
        [Place.EquipPet] = (GiveFood, static () => RaiseAll(Player.PetModule)),
        [Place.ArtifactPage] = (GivePoints, static () => RaiseAll(Player.WingModule)),
        [Place.MagicCardPage] = (GiveCopies, RaiseCards),
        [Place.Hero] = (LeaveOnlySkillPoints, SpendSkillPoints),
        [Place.Title] = (static () => Player.TitleModule.RequestUnEquipTitle(), static () => Player.TitleModule.RequestEquipTitle(1)),
        [Place.ChapterTaskChestBtn] = (static () => { }, static () => Player.AreaChapterModule.CollectAllChests()),
        [Place.DaliyChallenge] = (static () => { }, static () => Player.DaliyChallengeModule.RecordData(1, false)),
        [Place.TowerChest] = (Climb, static () => Player.EndlessChallengeModule.SetRewarded(1, EndlessChallengeModule.LayersAChest)),
    };

    private static RedotMgr Dots => RedotMgr.Instance;

    /// <summary>
    /// Taken from the keys of Gifts, so a new entry there is tested without further work.
    /// </summary>
    public static TheoryData<Place> Places => [.. Gifts.Keys];

    [Theory]
    [MemberData(nameof(Places))]
    public void What_waits_for_the_player_is_marked_until_he_takes_it(Place place)
    {
        Load(SavedPlayers.Middle);
        // An empty Bring means that the Middle save already has something waiting at this place.
        Gifts[place].Bring();
        GameEventMgr.Instance.Send(LobbyEventDefine.UpdateRedStateEvent);
        Play(0.1);
        var waited = Dots.GetNodeValue(place) > 0;
        // No update event is sent after this, so taking the gift has to lower the count by itself.
        // The count must reach 0, so Bring may leave nothing at the place that Take does not
        // clear.
        Gifts[place].Take();
        Play(0.1);
        Assert.Equal((true, 0), (waited, Dots.GetNodeValue(place)));
    }

    [Fact]
    public void A_count_climbs_one_step_of_the_tree_in_each_frame()
    {
        Dots.GetOrAddTreeNode(Way).Value = 3;
        // A second leaf under the same parent, which must then show the sum 3 + 2 = 5.
        Dots.GetOrAddTreeNode([.. Way[..2], RedotPath.TaskBtn]).Value = 2;
        // The leaf shows its value at once, while the parents still wait for a frame.
        Assert.Equal((0, 0, 3), Counts());
        Play(Clocks.StepSeconds);
        Assert.Equal((0, 5, 3), Counts());
        Play(Clocks.StepSeconds);
        Assert.Equal((5, 5, 3), Counts());

        static (int, int, int) Counts() => (Dots.GetNodeValue(Way[..1]), Dots.GetNodeValue(Way[..2]), Dots.GetNodeValue(Way));
    }

    [Fact]
    public void A_place_can_be_taken_out_with_all_behind_it()
    {
        // Asking for a node that does not exist gives false and 0 and does not throw.
        Assert.Equal((false, 0), (Dots.RemoveTreeNode(Way), Dots.GetNodeValue(Way)));
        var heard = new List<int>();
        // The listener hears the present value, 0, as soon as it is added, which is why the list
        // starts with 0.
        var node = Dots.AddListener(heard.Add, Way);
        node.Value = 1;
        // Removing the root of the path cuts off the leaf too: the 2 set on the old node is no
        // longer heard.
        Assert.True(Dots.RemoveTreeNode(Way[..1]));
        node.Value = 2;
        Assert.Equal([0, 1], heard);
        Assert.Null(Dots.GetTreeNode(Way));
    }

    private static void GiveFood()
    {
        WinUntil(FunctionUnlockMgr.FunctionType.Pet);
        Player.AddProp(Player.PetModule.GetPetCfgByStar(1, 0)!.UpgradeItem);
    }

    private static void GivePoints()
    {
        WinUntil(FunctionUnlockMgr.FunctionType.Artifact);
        Player.AddProp(Player.WingModule.GetWingCfgByStar(1, 0)!.UpgradeItem);
    }

    private static void FillSockets()
    {
        // The free socket is looked up anew for each gem, because the gem before may have filled
        // one. FirstOrDefault gives 0 when none is free, and the gem is then skipped.
        foreach (var gem in Player.EquipmentAndBagModule.GemInfoDic.Values)
        {
            var sockets = EquipmentGemModule.SocketsOf(Tables.TbEquipGem[gem.ID].BackpackType);
            if (sockets.FirstOrDefault(static socket => Player.EquipmentGemModule.GetGemByPos(socket) == 0) is > 0 and var free)
                Player.EquipmentGemModule.AddGemToSlot(free, gem.UID);
        }
    }

    private static void RaiseAll(ICompanions companions)
    {
        foreach (var one in companions.All)
        {
            // A refused request ends the loop, which could otherwise go on forever while CanHelp
            // stays true. Place 1 is left to the companion raised last.
            while (companions.CanHelp(one.ItemId) && companions.RequestStarUp(one.ItemId) == CommonRet.Sccuss)
                companions.Wear(true, one.ItemId, 1);
        }
    }

    private static void GiveCopies() => Player.AddProp(Tables.TbMagicCardList[Card].UpStarMaterial);

    private static void RaiseCards()
    {
        while (Player.MagicCardModule.CanRise(Card))
            Player.MagicCardModule.MagicCardUpStar(Card);
    }

    private static void LeaveOnlySkillPoints()
    {
        const int Nana = 1002;
        Player.HeroModule.SetLocalHeroUnlock(Nana);
        // Pays exactly what is there, so that no gold is left for purchases that could keep the
        // place marked after the skill points are spent.
        Player.CostProp((int)PropDefine.GoldCoin, Player.GetPropCount((int)PropDefine.GoldCoin));
    }

    private static void SpendSkillPoints()
    {
        var hero = Player.HeroModule.GetCurrentHeroInfo();
        // Fills skill 1 up to the highest level and then turns to skill 2. A skill not yet learned
        // counts as level 0. The hero is fetched once, so the loop relies on ActiveSkillUpLv
        // changing this same object.
        while (HeroModule.HasSkillPoint(hero))
            Player.HeroModule.ActiveSkillUpLv(hero.ID, hero.activeSkillDic.GetValueOrDefault(1) < HeroModule.MaxSkillLevel ? 1 : 2);
    }

    private static void TakeNewcomersDays()
    {
        foreach (var day in Tables.TbRecruitsReport.DataList)
        {
            // Claims until the day has nothing more to give, so that the chapter reward is what
            // remains for Take.
            while (Player.RecruitsReportModule.ClaimRewards(day.ID)) { }
        }
    }

    private static void BuySomething()
    {
        // The advert's pack is taken beforehand, because claiming gift 1 alone must bring the
        // place down to 0.
        Player.ShopModule.LimitedPart.ADGetPackLimited();
        Player.ShopModule.AccChargePart.TestAddAccDay();
    }

    private static void TakeMonsterRewards()
    {
        foreach (var card in Tables.InMonsterCard.DataList)
        {
            // Steps count from 1. Results are ignored, so steps not yet earned are simply refused.
            for (var step = 1; step <= card.KillRewards.Length; step++)
                Player.MonsterCardModule.GetMonsterKillCardReward(card.ID, step);
        }
    }

    private static void Climb()
    {
        // Makes LayersAChest - 1 calls: a chest at 10 layers would mean 9 of them.
        for (var layer = 1; layer < EndlessChallengeModule.LayersAChest; layer++)
            Player.EndlessChallengeModule.AddLayer(1);
    }
}
