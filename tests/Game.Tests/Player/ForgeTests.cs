/*
 * Plays through the choice of pieces to forge and what forging does to the gear of the hero.
 * ForgeChoice takes taps and moves between Free, FillMat and Ready, and its entries depend on what
 * Bag has gathered in RefreshSynInfoDic, so Shown refreshes before it lists them. Other tests skip
 * the choice and call SyntheticEquipment directly. Those that change heroes check that a worn
 * piece which is used up is followed by the right one, also for a hero who is not playing at that
 * moment.
 */
using GameConfig.Enum;
using GameConfig.Struct;
using Vexa.Game.Lobby;
using Vexa.Game.Player;
using Vexa.Game.UI;

namespace Vexa.Game.Tests.Player;

public sealed class ForgeTests : PlayerFixture
{
    private const int Vest = 3001013;
    private const int Plate = 3001014;
    private const int Sword = 3001005;
    private const int Staff = 3001006;
    private const int Cloth = 2004002;
    private const int Soda = 2003001;
    private const int Swordsman = 1001;
    private const int Mage = 1002;

    /// <summary>
    /// xUnit makes a new instance of the class for each test, so no test starts with the taps of
    /// another.
    /// </summary>
    private readonly ForgeChoice choice = new();

    private static EquipmentModule Bag => Player.EquipmentAndBagModule;

    private static int Add(int item, PropQuality quality, int level = 1) => Bag.AddEquipment(new EquipmentGetParam(item, level, quality), ChangeReason.Normal);

    /// <summary>
    /// Writes each entry as its place in the given array and its stage, so "2:SynTip" is the third
    /// piece passed. The order in the text is the order on offer. Cloth is written by name, since
    /// its key is not among the pieces.
    /// </summary>
    private string Shown(params int[] pieces)
    {
        Bag.RefreshSynInfoDic();
        var entries = choice.GetEntries();
        return string.Join(' ', entries.Select(entry => $"{(entry.Type == EquipmentItemType.OneMat ? "cloth" : $"{Array.IndexOf(pieces, entry.UID)}")}:{entry.Stage}"));
    }

    [Fact]
    public void Equal_pieces_go_together_and_each_tap_can_be_taken_back()
    {
        int[] all = [Add(Vest, PropQuality.White), Add(Vest, PropQuality.White), Add(Vest, PropQuality.White), Add(Plate, PropQuality.White), Add(Sword, PropQuality.White)];
        Player.AddProp(Cloth, 1);
        Player.AddProp(Soda, 1);
        // The three equal vests can be forged and come first. The soda is not listed at all, and
        // the cloth is listed but locked.
        Assert.Equal("0:SynTip 1:SynTip 2:SynTip 4:Normal 3:Normal cloth:Locked", Shown(all));
        choice.Filter = BackpackType.Weapons;
        Assert.Equal("4:Normal", Shown(all));
        choice.Filter = BackpackType.Clothes;
        Assert.Equal("0:SynTip 1:SynTip 2:SynTip 3:Normal cloth:Locked", Shown(all));

        Assert.Null(choice.Tap(all[0], EquipmentItemType.Equipment));
        Assert.Equal((ForgeStage.FillMat, "0:Selected 1:Normal 2:Normal cloth:Locked 3:Locked"), (choice.Stage, Shown(all)));
        // Once a vest is chosen, only what can go into it is accepted. The plate is for the same
        // place but is refused at this quality.
        Assert.Equal(MessageTip.SynLimit, choice.Tap(all[3], EquipmentItemType.Equipment));
        Assert.Null(choice.Tap(all[1], EquipmentItemType.Equipment));
        Assert.Null(choice.Tap(all[2], EquipmentItemType.Equipment));
        Assert.Equal(ForgeStage.Ready, choice.Stage);
        Assert.Null(choice.Tap(all[1], EquipmentItemType.Equipment));
        Assert.Equal(ForgeStage.FillMat, choice.Stage);
        // Giving up the piece that was chosen first also lets go of the material still picked for
        // it, here the third vest, and so the list is as it was before the first tap.
        Assert.Null(choice.Tap(all[0], EquipmentItemType.Equipment));
        Assert.Equal((ForgeStage.Free, 0, "0:SynTip 1:SynTip 2:SynTip 3:Normal cloth:Locked"), (choice.Stage, choice.Materials.Count, Shown(all)));
    }

    [Fact]
    public void From_purple_on_material_stands_for_pieces()
    {
        int[] all = [Add(Vest, PropQuality.Purple1), Add(Plate, PropQuality.Purple), Add(Vest, PropQuality.Purple1)];
        Player.AddProp(Cloth, 12);
        // Called for its refresh, not its text. Each single cloth gets an entry of its own with
        // its own key, so twelve of them can be tapped one by one.
        Shown(all);
        Assert.Equal(12, Bag.OneMatInfoDic.Count);
        choice.Tap(all[0], EquipmentItemType.Equipment);
        Assert.Null(choice.Tap(all[1], EquipmentItemType.Equipment));
        Assert.Null(choice.Tap(Bag.OneMatInfoDic.Keys.Last(), EquipmentItemType.OneMat));
        // The plate and one cloth have filled both needs, so a further cloth is turned down. One
        // of the 12 is spent and one of the 3 pieces is used up.
        Assert.Equal(MessageTip.SynMax, choice.Tap(Bag.OneMatInfoDic.Keys.First(), EquipmentItemType.OneMat));
        Assert.Equal(ErrorCode.Success, choice.Forge());
        Assert.Equal((PropQuality.Purple2, 11, 2), (Bag.EquipmentInfoDic[all[0]].Quality, Player.GetPropCount(Cloth), Bag.EquipmentInfoDic.Count));
    }

    [Fact]
    public void What_the_hero_wears_is_offered_last()
    {
        int[] all = [Add(Vest, PropQuality.Purple, 20), Add(Vest, PropQuality.Purple, 3), Add(Plate, PropQuality.Purple), Add(Plate, PropQuality.Purple)];
        Bag.WearEquipment(all[0], BackpackType.Clothes);
        choice.Tap(all[3], EquipmentItemType.Equipment);
        // After the chosen plate comes the other plate, then the vest with a few levels, and the
        // worn one last, so whoever taps from the front loses the least.
        Assert.Equal("3:Selected 2:Normal 1:Normal 0:Normal", Shown(all));
    }

    [Fact]
    public void What_a_resting_hero_will_miss_is_offered_after_what_nobody_wears()
    {
        // Staff and sword have the same quality and level. The staff comes after the sword only
        // because the mage had it on when he left.
        int[] all = [Add(Staff, PropQuality.Purple), Add(Sword, PropQuality.Purple), Add(Sword, PropQuality.Purple)];
        Player.HeroModule.UnlockHero(Mage);
        Player.HeroModule.InviteHero(Mage);
        Bag.WearEquipment(all[0], BackpackType.Weapons);
        Player.HeroModule.InviteHero(Swordsman);
        choice.Tap(all[2], EquipmentItemType.Equipment);
        Assert.Equal("2:Selected 1:Normal 0:Normal", Shown(all));
    }

    [Theory]
    [InlineData(Sword, true)]
    [InlineData(Staff, false)]
    public void A_forged_weapon_takes_the_place_of_a_worn_one_only_for_its_own_hero(int weapon, bool isWorn)
    {
        var (better, worn) = (Add(weapon, PropQuality.Purple), Add(Sword, PropQuality.Purple));
        Bag.WearEquipment(worn, BackpackType.Weapons);
        Assert.Equal(ErrorCode.Success, Bag.SyntheticEquipment(better, [worn], 0, 0));
        // WornWeapon gives the item number and not the UID, and null when nothing is worn. The
        // staff is not for the swordsman, so his place stays empty instead of being filled with
        // it.
        Assert.Equal(isWorn ? weapon : null, Bag.WornWeapon);
    }

    [Fact]
    public void A_resting_hero_comes_back_to_what_his_weapon_has_gone_into()
    {
        int[] swords = [Add(Sword, PropQuality.White), Add(Sword, PropQuality.White), Add(Sword, PropQuality.White)];
        Bag.WearEquipment(swords[2], BackpackType.Weapons);
        Player.HeroModule.UnlockHero(Mage);
        Player.HeroModule.InviteHero(Mage);
        // The sword is used up while the mage is playing, so there is no worn piece to replace
        // now. What is remembered for the swordsman has to be led on to the new sword for him to
        // find it on his return.
        Assert.Equal(ErrorCode.Success, Bag.SyntheticEquipment(swords[0], swords[1..], 0, 0));
        Player.HeroModule.InviteHero(Swordsman);
        Assert.Equal(swords[0], Bag.WearEquipmentDic.GetValueOrDefault(BackpackType.Weapons));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_gives_his_weapon_for_another_hero_or_for_material_takes_up_the_strongest_that_is_left(bool isTakenApart)
    {
        // The blue sword with level 20 is the one expected, ahead of a purple one with level 1.
        // Quality by itself does not decide, and the staff is no choice for him.
        var (better, worn, next) = (Add(Staff, PropQuality.Purple), Add(Sword, PropQuality.Purple), Add(Sword, PropQuality.Blue, 20));
        Add(Sword, PropQuality.Purple);
        Bag.WearEquipment(worn, BackpackType.Weapons);
        // Turned on only once the weapon is in place, and no time is played afterwards, so the
        // next weapon has to be taken up within the call that removes the old one.
        LiteServiceMgr.Instance.SetServiceEnable<EquipAutoWearSerivce>(true);
        Assert.Equal(ErrorCode.Success, isTakenApart ? Bag.DisassembleEquipment(worn) : Bag.SyntheticEquipment(better, [worn], 0, 0));
        Assert.Equal(next, Bag.WearEquipmentDic.GetValueOrDefault(BackpackType.Weapons));
        LiteServiceMgr.Instance.Dispose();
    }

    [Fact]
    public void What_is_red_cannot_become_better()
    {
        var best = Add(Vest, PropQuality.Red);
        Assert.Equal(MessageTip.SynLimit, choice.Tap(best, EquipmentItemType.Equipment));
        Assert.Equal(ForgeStage.Free, choice.Stage);
    }
}
