/*
 * Follows a piece of equipment from being won to being worn, raised, forged, taken apart or sold
 * back for its levels, and does the same for gems in sockets. Most tests add pieces through Add,
 * keep the UID it returns, and use that UID for later calls on Bag and for look-ups in
 * EquipmentInfoDic. What a worn piece is worth is read from AttributeBridgeManager, which collects
 * the attributes for the next battle. Prices are taken from the same tables and helpers as the
 * game uses, so changed table rows do not by themselves make the expected sums wrong. Services and
 * listeners work on shared instances, so a test that enables the service for wearing disposes of
 * it at its end.
 */
using System.Diagnostics;
using GameConfig.Enum;
using GameConfig.Struct;
using Vexa.Framework;
using Vexa.Game.Flow;
using Vexa.Game.Lobby;
using Vexa.Game.Player;
using Vexa.Samples;
using Attribute = GameConfig.Enum.Attribute;

namespace Vexa.Game.Tests.Player;

public sealed class EquipmentTests : PlayerFixture
{
    private const int Vest = 3001013;
    private const int Plate = 3001014;
    private const int Sword = 3001005;
    private const int Bow = 3001007;
    private const int Carrot = 3001001;

    private static EquipmentModule Bag => Player.EquipmentAndBagModule;

    private static AttributeBridgeManager Bridge => AttributeBridgeManager.Instance;

    /// <summary>
    /// Returns the UID of the new piece, not its item number. Two pieces of the same item have
    /// different UIDs, which is what lets a test tell them apart after forging.
    /// </summary>
    private static int Add(int item, PropQuality quality = PropQuality.White, int level = 1) =>
        Bag.AddEquipment(new EquipmentGetParam(item, level, quality), ChangeReason.Normal);

    [Fact]
    public void A_piece_won_in_a_fight_makes_the_next_one_start_stronger_also_after_a_restart()
    {
        // Has to be read before the fight is settled, as it is the bare hero that both passes
        // below are compared with.
        var before = Bridge.GetNewAllOutSideAttributeInfo();
        Bridge.OnSettleEcho(new SettleInfo
        {
            EchoInfo = new EchoInfo { Type = WarType.AreaChapter, Index = 1, Dif = BattleDiff.Dif1 }, Pass = true,
            PropList = new() { [Carrot] = new SettlePropInfo(Carrot, 1), [Vest] = new SettlePropInfo(Vest, 1) },
        });
        Bridge.TrySettle();
        // The matching pieces are copied into an array first, so the loop does not depend on the
        // dictionary staying as it is while pieces are put on.
        foreach (var piece in Bag.EquipmentInfoDic.Values.Where(static piece => piece is { ID: Carrot or Vest, Quality: PropQuality.White }).ToArray())
            Assert.Equal(ErrorCode.Success, Bag.WearEquipment(piece.UID, EquipmentHelper.GetBackpackTypeByID(piece.ID)));

        // The first pass looks at the running player, the second at one loaded from the save. Save
        // runs while the array is built, so the save holds the state from before the first pass.
        foreach (var save in new Dictionary<string, string>?[] { null, Save() })
        {
            if (save is not null)
                Restart(save);
            var next = Bridge.GetNewAllOutSideAttributeInfo();
            var (vest, carrot) = (EquipmentHelper.GetOneAttribute(Vest, 1, PropQuality.White), EquipmentHelper.GetOneAttribute(Carrot, 1, PropQuality.White));
            Assert.True(vest.HP > 0 && carrot.DAMAGE > 0);
            // Without a weapon the number handed over is 1. With the carrot on it is the item
            // number of the carrot.
            Assert.Equal((1, Carrot), (before.WeaponsID, next.WeaponsID));
            Assert.Equal((vest.HP, carrot.DAMAGE), (next.ModuleAttr.AttrDic[Attribute.EQUIPMENT_HP], next.ModuleAttr.AttrDic[Attribute.EQUIPMENT_DAMAGE]));
            var power = new List<int>();
            foreach (var info in new[] { before, next })
            {
                // CalculateAttribute leaves its result in the shared bridge, so FightValue has to
                // be read before the next set of attributes is calculated.
                Bridge.CalculateAttribute(info.ModuleAttr);
                power.Add(Bridge.FightValue);
            }
            Assert.True(power[1] > power[0]);
        }
    }

    [Fact]
    public void Of_two_pieces_that_come_in_together_the_hero_puts_on_the_stronger()
    {
        LiteServiceMgr.Instance.SetServiceEnable<EquipAutoWearSerivce>(true);
        // Both are in the bag before either is announced, and time runs only after both events.
        // The service therefore has the white and the purple vest to choose from.
        var pieces = new[] { Add(Vest), Add(Vest, PropQuality.Purple) };
        Array.ForEach(pieces, static piece => GameEventMgr.Instance.Send(ModuleEvent.EquipmentOnReward, piece));
        Play(0.5);
        Assert.Equal(pieces[1], Bag.WearEquipmentDic[BackpackType.Clothes]);
        LiteServiceMgr.Instance.Dispose();
    }

    /// <summary>
    /// In the first two rows the carrot beats the sword even when the sword has 99 and the carrot
    /// 0. In the third, 51 beats 50 on the same item and level. In the last, level 5 with a score
    /// of 0 still beats a fresh piece with 99.
    /// </summary>
    [Theory]
    [InlineData(Carrot, 1, 0, Sword, 99, false)]
    [InlineData(Sword, 1, 99, Carrot, 0, true)]
    [InlineData(Sword, 1, 50, Sword, 51, true)]
    [InlineData(Sword, 5, 0, Sword, 99, false)]
    public void Nothing_weaker_is_marked_as_better(int worn, int level, int score, int other, int otherScore, bool isBetter)
    {
        var uid = Add(worn, level: level);
        // The score is normally not chosen by the caller, so the entry is replaced by a copy with
        // a set one. The UID stays the same, and the piece is worn afterwards with that score.
        Bag.EquipmentInfoDic[uid] = Bag.EquipmentInfoDic[uid] with { RandomPro = score };
        Bag.WearEquipment(uid, BackpackType.Weapons);
        Assert.Equal(isBetter, EquipmentHelper.IsBetter(other, PropQuality.White, otherScore));
    }

    /// <summary>Otherwise whoever wears what is marked would be weaker for it.</summary>
    [Theory]
    [InlineData(Sword, Carrot, PropQuality.White, true)]
    [InlineData(Sword, Sword, PropQuality.Green, true)]
    [InlineData(Sword, Sword, PropQuality.White, false)]
    [InlineData(Bow, Sword, PropQuality.Green, false)]
    public void Levels_of_a_former_piece_are_offered_back(int piece, int better, PropQuality quality, bool isOffered)
    {
        // This piece has levels but is not worn. It is offered only when the worn one beats it
        // even without levels: a green sword does so for a white sword, while an equal white sword
        // or a sword against a bow does not. The answer for nothing to offer is -1.
        var former = Add(piece, level: 5);
        Bag.WearEquipment(Add(better, quality), BackpackType.Weapons);
        Assert.Equal(isOffered ? former : -1, Bag.GetUnRevertEquip());
    }

    [Fact]
    public void A_piece_takes_the_place_of_another_and_all_hear_of_it_in_order()
    {
        var (vest, plate) = (Add(Vest), Add(Plate));
        var news = new List<string>();
        // Both listeners write to one list, so the comparison below covers the order between the
        // two events and not just the content of each.
        GameEventMgr.Instance.AddEventListener(ModuleEvent.EquipmentOnItemChange, (change, uid, type, replaced) => news.Add($"{change} {uid} {type} {replaced}"));
        GameEventMgr.Instance.AddEventListener(ModuleEvent.EquipmentOnRelace, (uid, old) => news.Add($"{uid} for {old}"));
        Bag.WearEquipment(vest, BackpackType.Clothes);
        Assert.Equal([$"WearChange {vest} Clothes False"], news);
        news.Clear();
        Bag.WearEquipment(plate, BackpackType.Clothes);
        // Replacing is told in three steps: the place is emptied, with UID 0 and the flag for a
        // replacement set, then the new piece is put on, then old and new are named together.
        // Listeners may rely on this order.
        Assert.Equal(["WearChange 0 Clothes True", $"WearChange {plate} Clothes False", $"{plate} for {vest}"], news);
        // The vest lost its place to the plate, so it cannot be taken off a second time, although
        // it is still in the bag.
        Assert.Equal(ErrorCode.Equipment_TakeOff_Has_Not_Pos, Bag.TakeOffEquipment(vest, false));
        Assert.Equal(ErrorCode.Success, Bag.TakeOffEquipment(plate, false));
        Assert.Equal(ErrorCode.Equipment_InfoDic_Has_Not_UID, Bag.WearEquipment(1, BackpackType.Clothes));
        Assert.Empty(Bag.WearEquipmentDic);
    }

    [Fact]
    public void A_hero_refuses_weapons_of_other_jobs()
    {
        // A weapon needs a row in both tables, one for its job and one for the item itself. Both
        // are modelled on the sword's, so the job is what the refusal hangs on.
        AddRow(nameof(Tables.InWeapon), $"{{ \"ID\": {Carrot + 900}, \"Job\": {(int)Job.ARCHER} }}", like: Sword);
        AddRow(nameof(Tables.TbExternalPropItem), $"{{ \"ID\": {Carrot + 900} }}", like: Sword);
        Assert.Equal(ErrorCode.Job_Limit, Bag.WearEquipment(Add(Carrot + 900), BackpackType.Weapons));
        Assert.Equal(ErrorCode.Success, Bag.WearEquipment(Add(Sword), BackpackType.Weapons));
    }

    [Fact]
    public void Numbers_of_pieces_are_the_same_in_every_run_and_never_taken_twice()
    {
        var index = 0;
        // The index is raised first and then joined with the number: 0 becomes 1, and the text
        // that is hashed is "1&&42". The caller's index moves on through the ref, so the next call
        // hashes another text.
        var first = EquipmentHelper.NewEquipmentUID(42, ref index);
        Assert.Equal((1, Math.Abs(EquipmentHelper.GetStableHashCode("1&&42"))), (index, first));
        // A fixed number holds the hash to the same result in each process. string.GetHashCode
        // would not do, since .NET seeds it differently for each run, and UIDs are written into
        // saves.
        Assert.Equal(1093630535, EquipmentHelper.GetStableHashCode("ab"));
        Assert.Equal(2000, Enumerable.Range(0, 2000).Select(static _ => Add(Vest)).Distinct().Count());
    }

    [Fact]
    public void The_best_comes_first()
    {
        var (white, blue, raised, best) = (Add(Vest), Add(Sword, PropQuality.Blue), Add(Plate, PropQuality.White, 9), Add(Carrot));
        // Builds a new array for each call, so the second sort starts from the same order as the
        // first, whatever the first did to its input.
        int[] All() => [white, blue, raised, best];
        Assert.Equal([best, blue, raised, white], EquipmentHelper.SortEquipmentItem(All()));
        // Only the level moves the plate to the front here. The other three are all of level 1 and
        // keep the order of the default sort.
        Assert.Equal([raised, best, blue, white], EquipmentHelper.SortEquipmentItem(All(), true, SortType.Level));
        // With these two there are three white vests, enough to forge one. RefreshSynInfoDic has
        // to run before the sort, which goes by what it has gathered.
        Player.AddProp(Vest, 2);
        Bag.RefreshSynInfoDic();
        Assert.Equal(white, EquipmentHelper.SortEquipmentItem([blue, raised, white], true, SortType.Synthesisable)[0]);
    }

    [Fact]
    public void A_thousand_pieces_do_not_hold_up_a_new_one()
    {
        var pieces = Tables.TbEquipmentItemInfo.DataList;
        // Spreads the pieces over the items of the table, the qualities 0 to 10 and the levels 1
        // to 10, so that the bag is mixed. Add is called directly and the marks are not looked at
        // until the timed part.
        for (var i = 0; i < 1000; i++)
            Add(pieces[i % pieces.Count].ID, (PropQuality)(i % 11), 1 + i % 10);
        foreach (var type in ModuleDefine.EquipmentPosType)
            Bag.WearEquipment(Bag.EquipmentInfoDic.Values.First(piece => EquipmentHelper.GetBackpackTypeByID(piece.ID) == type).UID, type);
        DataMgr.Instance.AddUnlockFun(FunctionUnlockMgr.FunctionType.Equipment);
        Pass(TimeSpan.Zero);

        // The quickest of many, and half a step of the game, which a slow machine keeps as well unless each piece is compared with all others.
        var best = TimeSpan.MaxValue;
        for (var i = 0; i < 200; i++)
        {
            var watch = Stopwatch.StartNew();
            // Each round adds a further vest, so the bag grows from 1000 to 1200 pieces while it
            // is timed.
            Player.AddProp(Vest, 1);
            Bag.UpdateValue();
            best = watch.Elapsed < best ? watch.Elapsed : best;
        }
        Assert.InRange(best.TotalMilliseconds, 0, 10);
        Assert.Equal(1, RedotMgr.Instance.GetNodeValue(RedotMgr.RedPathType.EquipWear));
    }

    [Fact]
    public void Raising_takes_the_whole_price_or_nothing()
    {
        var vest = Add(Vest);
        // The price covers the three steps from level 1 to level 4. The drawings are then handed
        // out one short, so gold is sufficient and material is not.
        var price = EquipmentHelper.GetUpgradeMaterial(BackpackType.Clothes, 1, 4);
        var (drawing, count) = price.PropDic.Single();
        Player.AddProp(PropDefine.GoldCoin, (int)price.GoldCoin);
        var gold = Player.GetPropCount((int)PropDefine.GoldCoin);
        Player.AddProp(drawing, count - 1);
        Assert.Equal(ErrorCode.Equipment_Upgrade_Material_Limit, Bag.UpgradeEquipment(vest, 3));
        // Counts the steps that this gold pays for, from level 1, and leaves drawings out of
        // account. That is why it says 3 right after the same three steps were refused.
        Assert.Equal(3, EquipmentHelper.GetUpgradeableLevel(BackpackType.Clothes, PropQuality.White, 1, gold));
        Assert.Equal((gold, count - 1), (Player.GetPropCount((int)PropDefine.GoldCoin), Player.GetPropCount(drawing)));
        Player.AddProp(drawing, 1);
        // The second argument is the number of steps and not the level to reach: 3 leads from
        // level 1 to level 4 below. Ten steps are refused as a whole instead of being cut down to
        // what is possible.
        Assert.Equal(ErrorCode.Equipment_Upgrade_Beyond_Limit, Bag.UpgradeEquipment(vest, 10));
        Assert.Equal(ErrorCode.Success, Bag.UpgradeEquipment(vest, 3));
        Assert.Equal((4, 0), (Bag.EquipmentInfoDic[vest].Level, Player.GetPropCount(drawing)));

        Assert.Equal(ErrorCode.Success, Bag.DegradedEquipment(vest));
        // Lowering goes straight to level 1 and pays back what the three steps took, so gold and
        // drawings are as before the upgrade. At level 1 there is nothing to pay back, and the
        // call is refused.
        Assert.Equal((1, gold, count), (Bag.EquipmentInfoDic[vest].Level, Player.GetPropCount((int)PropDefine.GoldCoin), Player.GetPropCount(drawing)));
        Assert.Equal(ErrorCode.Equipment_Degraded_Level_Limit, Bag.DegradedEquipment(vest));
    }

    [Fact]
    public void Levels_that_an_update_no_longer_knows_are_paid_back_too()
    {
        var last = Tables.TbEquipmentUpgradeMaterial.DataList[^1];
        // The piece stands one level above the price asked for here, on a step the table has no
        // row for. If the last row were 100, the price would cover levels 1 to 101 and the piece
        // would have level 102. That extra step is paid back at the price of the last row.
        var price = EquipmentHelper.GetUpgradeMaterial(BackpackType.Clothes, 1, last.ID + 1).GoldCoin;
        var (vest, gold) = (Add(Vest, PropQuality.Red, last.ID + 2), Player.GetPropCount((int)PropDefine.GoldCoin));
        Assert.Equal(ErrorCode.Success, Bag.DegradedEquipment(vest));
        Assert.Equal(gold + price + last.GoldCoin, Player.GetPropCount((int)PropDefine.GoldCoin));
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void Pieces_and_material_together_make_a_better_piece(int material, bool enough)
    {
        const int Cloth = 2004002;
        // For the step from Purple1 to Purple2 the vest takes one purple piece for the same place,
        // here a plate, and one cloth. The plate has level 3, so that there are drawings to give
        // back when it is used up.
        var (first, second) = (Add(Vest, PropQuality.Purple1), Add(Plate, PropQuality.Purple, 3));
        Player.AddProp(Cloth, material);
        Assert.Equal(enough, EquipmentHelper.Synthesisable(first));
        Assert.Equal(enough ? ErrorCode.Success : ErrorCode.Equipment_Synthetic_Material_Limit, Bag.SyntheticEquipment(first, [second], Cloth, 1));
        Assert.Equal(enough ? PropQuality.Purple2 : PropQuality.Purple1, Bag.EquipmentInfoDic[first].Quality);
        Assert.Equal(!enough, Bag.EquipmentInfoDic.ContainsKey(second));
        // Holds in both cases: without cloth there was none to begin with, and with one it has
        // been spent.
        Assert.Equal(0, Player.GetPropCount(Cloth));
        Assert.Equal(enough, Player.GetPropCount(2002002) > 0);
    }

    [Fact]
    public void All_equal_pieces_are_forged_in_one_go_and_worn_ones_stay_worn()
    {
        var vests = Enumerable.Range(0, 7).Select(static _ => Add(Vest)).ToArray();
        // The worn vest is the last of the second three, so forging uses it up. The piece it goes
        // into has to take over its place on the hero.
        Bag.WearEquipment(vests[5], BackpackType.Clothes);
        Assert.True(EquipmentHelper.AnySynthesisable(true));
        Assert.Equal(ErrorCode.Success, Bag.SyntheticEquipmentOneClick());

        // Three of a kind make the next quality: twice green, and one is left.
        var left = Bag.EquipmentInfoDic.Values.Select(static piece => (piece.UID, piece.Quality));
        Assert.Equal([(vests[0], PropQuality.Green), (vests[3], PropQuality.Green), (vests[6], PropQuality.White)], left);
        // The groups are formed in the order the vests were added: 0 to 2 and 3 to 5. So the hero
        // wears vest 3 in place of vest 5, and the data field has counted two forgings.
        Assert.Equal((vests[3], 2), (Bag.WearEquipmentDic[BackpackType.Clothes], (int)Player.DataFieldModule.GetDataField(DataFieldName.EquipmentSynthetic)));
        Assert.Equal((5, PropQuality.Green), (Bag.SynMatList.Count, Bag.SynHighestQuality));
        Assert.False(EquipmentHelper.AnySynthesisable(false));
    }

    [Fact]
    public void What_has_levels_keeps_them_when_all_is_forged_in_one_go()
    {
        // The three white vests make a green one, which joins the two green ones to make a blue
        // one. Results of one quality must therefore be available to the next within the same
        // call. The vest with level 9 has to be the one that is kept each time, although it was
        // added last.
        int[] vests = [Add(Vest, PropQuality.Green), Add(Vest, PropQuality.Green), Add(Vest), Add(Vest), Add(Vest, level: 9)];
        Assert.Equal(ErrorCode.Success, Bag.SyntheticEquipmentOneClick());
        var left = Assert.Single(Bag.EquipmentInfoDic.Values);
        Assert.Equal((vests[4], PropQuality.Blue, 9), (left.UID, left.Quality, left.Level));
    }

    [Fact]
    public void A_full_bag_is_forged_in_one_go_and_gives_back_everything_at_once()
    {
        FullBag.Fill();
        // Taken after the bag has been filled, and the listener is added after that as well, so
        // neither the sum nor the count includes anything the filling caused.
        var (before, gold, looks) = (Bag.EquipmentInfoDic.Values.ToArray(), Profile.GoldCoin.Value, 0);
        GameEventMgr.Instance.AddEventListener(LobbyEventDefine.UpdateRedStateEvent, () => looks++);
        Assert.Equal(ErrorCode.Success, Bag.SyntheticEquipmentOneClick());
        var gone = before.Where(static piece => !Bag.EquipmentInfoDic.ContainsKey(piece.UID));
        // Gold is expected for the levels of the pieces that are gone, and for no others. The
        // belt's price stands in for all places here, so the check rests on gold prices not
        // depending on the place.
        Assert.Equal(gone.Sum(static piece => (double)EquipmentHelper.GetUpgradeMaterial(BackpackType.Belt, 1, piece.Level).GoldCoin), Profile.GoldCoin.Value - gold);
        // The whole lobby looks at its marks for each: once for the drawings of each place, not for each piece.
        Assert.InRange(looks, 1, ModuleDefine.EquipmentPosType.Count);
    }

    [Fact]
    public void Taking_apart_what_is_worn_takes_it_off_and_gives_everything_back()
    {
        var vest = Add(Vest, PropQuality.Purple1, 3);
        Bag.WearEquipment(vest, BackpackType.Clothes);
        Assert.Equal(ErrorCode.Success, Bag.DisassembleEquipment(vest));
        Assert.Empty(Bag.WearEquipmentDic);
        // Two things come back: cloth according to the quality, and the drawings that went into
        // levels 1 to 3. They are different items, so each is compared on its own.
        Assert.Equal(Tables.TbEquipmentSynthesis[(int)PropQuality.Purple1].DecMatCount, Player.GetPropCount(2004002));
        Assert.Equal(EquipmentHelper.GetUpgradeMaterial(BackpackType.Clothes, 1, 3).PropDic[2002002], Player.GetPropCount(2002002));
        // The attribute is still handed over after the vest has gone, with the value 0, so the key
        // can be read without asking first.
        Assert.Equal(0, Bridge.GetNewAllOutSideAttributeInfo().ModuleAttr.AttrDic[Attribute.EQUIPMENT_HP]);
    }

    [Fact]
    public void A_gem_sits_in_one_socket_and_goes_into_battle()
    {
        const int Sapphire = 6001002;
        Player.AddProp(Sapphire, 2);
        // Gems are kept one by one under keys of their own, so two of the same kind give two keys.
        // Sockets refer to these keys, not to the item number.
        var gems = Bag.GemInfoDic.Keys.ToArray();
        var sockets = Player.EquipmentGemModule;
        Assert.True(sockets.AddGemToSlot(101, gems[0]));
        Assert.False(sockets.AddGemToSlot(102, gems[0]));
        Assert.Equal([Sapphire], Bag.GetAttributeInfo().EntryArr);
        // A filled socket takes another gem, and the first one leaves it. Keys have to survive the
        // save too, as the comparison after the restart uses those from before it.
        Assert.True(sockets.AddGemToSlot(101, gems[1]));
        Restart(Save());
        Assert.Equal((gems[1], 0, false), (Player.EquipmentGemModule.GetGemByPos(101), Player.EquipmentGemModule.GetGemByPos(102), Player.EquipmentGemModule.GemIsEquip(gems[0])));
    }

    /// <summary>
    /// Whole groups of five are merged: 11 gems give 2 of the next level and leave 1. For the gem
    /// in the second row no higher one is made, and its five have to stay untouched.
    /// </summary>
    [Theory]
    [InlineData(6001002, 11, 6002002, 2, 1)]
    [InlineData(6006002, 5, 6007002, 0, 5)]
    public void Five_gems_make_one_of_the_next_level_if_there_is_one(int gem, int count, int next, int made, int left)
    {
        Player.AddProp(gem, count);
        var gems = Bag.GemInfoDic.Values.ToList();
        // The list passed in is changed as well. Used gems are removed from it and new ones are
        // not added, so for 11 gems it holds 1 afterwards and not 3.
        Bag.MergeGem(gems);
        Assert.Equal((left, made, left), (gems.Count, Bag.GemInfoDic.Values.Count(one => one.ID == next), Bag.GemInfoDic.Values.Count(one => one.ID == gem)));
    }
}
