/*
 * Plays a sensible player who turns items into strength. Spend runs the steps in order: chests are
 * opened first, since what they bring feeds the later steps, then cards and companions get stars,
 * equipment is merged and worn, gems are set, and talents and heroes are raised. Gold goes last,
 * when the equipment worn is settled, so levels are not bought for pieces about to be replaced.
 * The steps share no state of their own but read and change the current GameDataManager, and they
 * repeat until nothing affordable is left.
 */
using GameConfig;
using GameConfig.Enum;
using GameConfig.Struct;
using Vexa.Game.Player;

namespace Vexa.Game.Tests.Player;

/// <summary>Spends whatever a player has on what makes him stronger, as somebody would who knows the game.</summary>
internal static class Spender
{
    private const int Diamonds = (int)PropDefine.Diamonds;
    private const int Chest = 3;
    private const int DiamondsOfChest = 120;
    private const int GemsToMerge = 5;
    private const int Sockets = 4;

    /// <summary>
    /// Pairs a chest pool with the item that opens it. Draw empties them in this order.
    /// </summary>
    private static readonly (int Pool, int Key)[] Keys = [(2, 2001001), (Chest, 2001002), (4, 2001003), (5, 1001011)];

    private static GameDataManager Player => GameDataManager.Instance;

    private static EquipmentModule Bag => Player.EquipmentAndBagModule;

    public static void Spend()
    {
        Draw();
        Collect();
        Forge();
        SetGems();
        Train();
        Rise();
    }

    private static void Draw()
    {
        var draws = Player.ShopModule.DrawCardPart;
        foreach (var (pool, key) in Keys)
        {
            // A refused draw ends the loop too, so a pool that cannot be opened does not hang it.
            while (Player.GetPropCount(key) > 0 && draws.DrawCardByKey(pool, 1))
            {
            }
        }
        // Keys are used up before diamonds are touched. At 120 a draw, 250 diamonds pay for two
        // and leave 10.
        while (Player.GetPropCount(Diamonds) >= DiamondsOfChest && draws.DrawCardByDiamonds(Chest, 0))
        {
        }
    }

    /// <summary>Stars for cards, companions and artifacts, and a place for the best of them.</summary>
    private static void Collect()
    {
        foreach (var card in TableManager.Instance.Config.TbMagicCardList.DataList.Where(static card => Player.MagicCardModule.CheckCardIsUnlock(card.ID)))
        {
            // The present star is the index of the next price: star 0 pays UpStarMaterial[0]. When
            // star equals the length there is no further price, and this must be tested before the
            // array is read.
            while (Player.MagicCardModule.GetMagicCardStar(card.ID) is var star && star < card.UpStarMaterial.Length && Has(card.UpStarMaterial[star]) && Player.MagicCardModule.MagicCardUpStar(card.ID))
            {
            }
        }
        foreach (var companions in Player.GetModules<ICompanions>())
        {
            foreach (var one in companions.All)
            {
                // A companion without an entry in Stars counts as star 0. A missing row or an
                // empty price means there is nothing more to buy.
                while (companions.Row(one.ItemId, companions.Stars.GetValueOrDefault(one.ItemId)) is { UpgradeItem: { Length: > 0 } price } && price.All(Has))
                    companions.RequestStarUp(one.ItemId);
            }
            // The highest stars go first, and the position from 0 becomes a place from 1. No more
            // are taken than there are places.
            foreach (var (place, best) in companions.Stars.OrderByDescending(static known => known.Value).Take(companions.Places).Select(static (known, place) => (place + 1, known.Key)))
                companions.Wear(true, best, place);
        }
    }

    private static void Forge()
    {
        Bag.SyntheticEquipmentOneClick();
        // Puts on better pieces until none is reported. The limit of 100 ends the loop even if two
        // pieces keep replacing each other.
        for (var tries = 0; Bag.GetUnWearEquip() is > 0 and var better && tries < 100; tries++)
            Bag.WearEquipment(better, EquipmentHelper.GetBackpackTypeByUID(better));
        while (Bag.GetUnRevertEquip() is > 0 and var former)
            Bag.DegradedEquipment(former);
        // Works on a copy, as merging may change what is worn while the loop runs.
        foreach (var worn in Bag.WearEquipmentDic.Values.ToArray())
        {
            while (Improve(worn))
            {
            }
        }
    }

    /// <summary>Makes a piece better out of others for the same place, which are made good enough first.</summary>
    private static bool Improve(int uid, params int[] spared)
    {
        // Stops at a quality without a rule and at rules marked Similar, which this method does
        // not handle.
        if (EquipmentHelper.GetSynthesisCfg(Bag.EquipmentInfoDic[uid].Quality, true) is not { Similar: false } rule)
            return false;
        var used = new List<int>();
        while (used.Count < rule.MatCount)
        {
            // Candidates are for the same place, from purple up to the quality the rule asks for,
            // and neither worn nor already set aside. The query runs anew in each round and so
            // sees pieces that have just been improved.
            var others = Bag.EquipmentInfoDic.Values.Where(piece => piece.UID != uid && piece.Quality >= PropQuality.Purple && piece.Quality <= rule.MatQuality
                && !used.Contains(piece.UID) && !spared.Contains(piece.UID) && !EquipmentHelper.EquipmentItemIsWear(piece.UID)
                && EquipmentHelper.GetBackpackTypeByID(piece.ID) == EquipmentHelper.GetBackpackTypeByUID(uid));
            if (others.OrderByDescending(static piece => piece.Quality).FirstOrDefault() is not { UID: > 0 } next)
                return false;
            // The best candidate is used if it is good enough. Otherwise it is improved and found
            // again in the next round. For two pieces of MatQuality with one at hand, the second
            // is first made from lesser ones.
            if (next.Quality == rule.MatQuality)
                used.Add(next.UID);
            else if (!Improve(next.UID, [uid, .. used, .. spared]))
                return false;
        }
        return Bag.SyntheticEquipment(uid, [.. used], 0, 0) == ErrorCode.Success;
    }

    private static void SetGems()
    {
        // The groups are copied before merging changes the gems. Gems made here are therefore not
        // merged again in this pass.
        foreach (var kind in Bag.GemInfoDic.Values.GroupBy(static gem => gem.ID).OrderBy(static kind => kind.Key).ToArray())
        {
            var spare = kind.Where(static gem => !Player.EquipmentGemModule.GemIsEquip(gem.UID)).ToList();
            // Passes on the whole group, so 7 gems are handed over as 7, and MergeGem decides what
            // becomes of the rest.
            if (spare.Count >= GemsToMerge)
                Bag.MergeGem(spare);
        }
        var best = Bag.GemInfoDic.Values.Where(static gem => !Player.EquipmentGemModule.GemIsEquip(gem.UID)).OrderByDescending(static gem => gem.ID / 1000);
        // A position is 100 times the type plus the socket, so type 3 with socket 2 gives 302.
        // Positions that already hold a gem are left out.
        var empty = ModuleDefine.EquipmentPosType.SelectMany(static type => Enumerable.Range(1, Sockets).Select(socket => 100 * (int)type + socket)).Where(static pos => Player.EquipmentGemModule.GetGemByPos(pos) == 0);
        // Both lists are copied before gems are placed, since placing changes what is empty and
        // what is spare. Zip ends with the shorter one.
        foreach (var (pos, gem) in empty.ToArray().Zip(best.ToArray()))
            Player.EquipmentGemModule.AddGemToSlot(pos, gem.UID);
    }

    private static void Train()
    {
        var talents = Player.TalentNewModule;
        // The point is paid in the condition, so the loop ends when none is left. The lowest
        // talent gets it, which keeps the levels even.
        while (Player.CostProp((int)PropDefine.TalentPoint, 1))
            talents.UpgradeExtraTalent(talents.GetExtraTalent().MinBy(static talent => talent.Level).ID);
        foreach (var hero in Player.HeroModule.GetUnlockList())
            Player.HeroModule.UnlockHero(hero);
        // Stays with the first hero below the highest star. If he cannot rise, the loop ends, even
        // if a later hero could.
        while (Player.HeroModule.HeroList.FirstOrDefault(static hero => !HeroModule.CheckMaxStar(hero)) is { } hero && HeroModule.EnabledUpgradeStar(hero))
            Player.HeroModule.UpgradeStar(hero.ID);
    }

    /// <summary>Buys levels, always the cheapest.</summary>
    private static void Rise()
    {
        // Offers are built anew after each purchase, so prices are current. Sorting reads them to
        // the end before Buy changes anything. When nothing is affordable, FirstOrDefault gives an
        // empty tuple whose Buy is null, and the loop stops.
        while (Offers().Where(static offer => offer.Price <= Player.GetPropCount((int)PropDefine.GoldCoin)).OrderBy(static offer => offer.Price).FirstOrDefault() is { Buy: not null } best)
            best.Buy();
    }

    private static IEnumerable<(double Price, Action Buy)> Offers()
    {
        var (talents, heroes) = (Player.TalentNewModule, Player.HeroModule);
        if (talents.HasBaseTalentUpgrade())
        {
            // This offer pays for itself, unlike the others, which leave the payment to their
            // modules. The cost is taken before the level rises, because the level sets the price.
            yield return (talents.GetUpgradeBaseTalentCost(), () =>
            {
                Player.CostProp((int)PropDefine.GoldCoin, talents.GetUpgradeBaseTalentCost());
                talents.UpgradeBaseTalentLevel();
            });
        }
        // The others come last: what they need, the first one needs too.
        if (heroes.HeroList.FirstOrDefault(static hero => !HeroModule.CheckMaxLevel(hero) && !HeroModule.CheckLimitLevel(hero)) is { } hero && HeroModule.EnabledUpgradeLevel(hero))
            yield return (HeroModule.GetUpgradeLevelCost(HeroModule.GetRealLevelRank(hero))[0].Count, () => heroes.UpgradeLevel(hero.ID));
        // Offers one level for each worn piece that can take it, priced by the gold from its level
        // to the next: a piece at level 4 is priced from 4 to 5.
        foreach (var uid in Bag.WearEquipmentDic.Values.Where(Bag.IsCanUpgradeEquipment))
        {
            var piece = Bag.EquipmentInfoDic[uid];
            yield return (EquipmentHelper.GetUpgradeMaterial(EquipmentHelper.GetBackpackTypeByID(piece.ID), piece.Level, piece.Level + 1).GoldCoin, () => Bag.UpgradeEquipment(uid, 1));
        }
    }

    private static bool Has(PropInfo price) => Player.EnoughProp(price.PropID, price.Count);
}
