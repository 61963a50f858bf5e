/*
 * Raises heroes by levels, stars and skills, and checks what each step costs and gives back.
 * HeroModule keeps the state, tables set prices and limits, and AttributeBridgeManager shows what
 * arrives in battle. Tests that need a second hero or more skills first add rows to the tables,
 * modelled on existing ones, and only then ask the module for them. Changing the hero also changes
 * the worn weapon, so some tests work with the equipment module too.
 */
using GameConfig.Enum;
using Vexa.Framework;
using Vexa.Game.Battle.Rules;
using Vexa.Game.Flow;
using Vexa.Game.Lobby;
using Vexa.Game.Online;
using Vexa.Game.Player;
using Attribute = GameConfig.Enum.Attribute;

namespace Vexa.Game.Tests.Player;

public sealed class HeroTests : PlayerFixture
{
    private const int Swordsman = 1001;
    private const int Archer = 1009;
    private const int Manual = 4002001;
    private const int Star = 4001999;

    private static HeroModule Heroes => Player.HeroModule;

    /// <summary>
    /// Looked up anew at each use, so that after Restart it gives the hero of the loaded player and
    /// not an object from before.
    /// </summary>
    private static OneHeroData Hero => Heroes.GetHeroInfo(Swordsman)!;

    private static float HpInBattle => AttributeBridgeManager.Instance.GetNewAllOutSideAttributeInfo().ModuleAttr.AttrDic[Attribute.HP];

    /// <summary>
    /// Gives the second hero a job of his own and a single star row with a highest level of 3. Has
    /// to run before he is unlocked.
    /// </summary>
    private void MeetArcher()
    {
        AddRow(nameof(Tables.TbHeroInfo), $"{{ \"ID\": {Archer}, \"JobType\": {(int)Job.ARCHER} }}", like: Swordsman);
        AddRow(nameof(Tables.TbHeroStar), $"{{ \"ID\": 99, \"HeroId\": {Archer}, \"StarLv\": 1, \"MaxLevel\": 3 }}", like: 1);
    }

    [Fact]
    public void Levels_cost_all_their_prices_and_give_them_all_back()
    {
        Player.AddProp(PropDefine.GoldCoin, 1_000_000);
        Player.AddProp(Manual, 10_000);
        // Noted after the gifts, so it is the exact state that RevertLevel must bring back after
        // twelve paid levels.
        var (gold, manuals, health) = (Player.GetPropCount((int)PropDefine.GoldCoin), Player.GetPropCount(Manual), HpInBattle);
        for (var level = 0; level < 12; level++)
            Assert.Equal(HeroUpgradeResult.Success, Heroes.UpgradeLevel(Swordsman));
        Assert.True(Player.GetPropCount(Manual) < manuals && HpInBattle > health);
        Restart(Save());
        Assert.Equal(12, Hero.HeroLevel);
        Heroes.RevertLevel(Swordsman);
        Assert.Equal((0, gold, manuals, health), (Hero.HeroLevel, Player.GetPropCount((int)PropDefine.GoldCoin), Player.GetPropCount(Manual), HpInBattle));

        // Takes the manuals only and leaves the gold. The refused step must not have taken its
        // gold before it found the manuals missing.
        Player.CostProp(Manual, manuals);
        Assert.Equal(HeroUpgradeResult.Insufficient1, Heroes.UpgradeLevel(Swordsman));
        Assert.Equal(gold, Player.GetPropCount((int)PropDefine.GoldCoin));
        Assert.Equal(HeroUpgradeResult.Error, Heroes.UpgradeLevel(7));
    }

    [Theory]
    [InlineData(Swordsman)]
    [InlineData(1002)]
    [InlineData(1003)]
    [InlineData(1004)]
    public void He_stands_as_much_as_his_page_says(int hero)
    {
        // The same level and star go two ways: through the full calculation for battle, and
        // through the shorter one for the page. They may differ by 1 at most, which leaves room
        // for rounding.
        AttributeBridgeManager.Instance.CalculateAttribute(new ModuleAttributeInfo { AttrDic = HeroModule.GetLevelAttribute(hero, 2, 30) });
        Assert.Equal(HeroModule.GetOwnStrength(hero, 2, 30).Health, AttributeBridgeManager.Instance.GetAttrbuteValue(AttrType.MAX_HP), 1f);
    }

    [Fact]
    public void Each_hero_has_stars_of_his_own()
    {
        MeetArcher();
        Assert.True(Heroes.UnlockHero(Archer));
        Assert.False(Heroes.UnlockHero(Archer));
        Assert.Equal(HeroUpgradeResult.Insufficient1, Heroes.UpgradeStar(Swordsman));
        Player.AddProp(Star, 1_000);
        // He begins with one star, so four steps lead to five. The archer is at his limit with his
        // first star, since the table holds no second row for him.
        for (var star = 1; star < 5; star++)
            Assert.Equal(HeroUpgradeResult.Success, Heroes.UpgradeStar(Swordsman));
        Assert.Equal((HeroUpgradeResult.Max, HeroUpgradeResult.Max), (Heroes.UpgradeStar(Swordsman), Heroes.UpgradeStar(Archer)));
        // The count adds up both heroes, 5 and 1. The highest level depends on hero and star
        // together.
        Assert.Equal((6, 100, 3), (Heroes.GetHeroStarCount(), HeroModule.GetMaxLevel(Swordsman, Hero.HeroStar), HeroModule.GetMaxLevel(Archer, 1)));

        // As when an update has taken the last star away.
        Assert.Equal(HeroModule.GetLevelAttribute(Swordsman, 5, 99), HeroModule.GetLevelAttribute(Swordsman, 6, 99));
    }

    /// <summary>As when the game was closed before the shop answered.</summary>
    [Fact]
    public void A_hero_paid_for_comes_once_and_needs_no_window()
    {
        const int Product = 77;
        AddRow(nameof(Tables.TbHeroInfo), $"{{ \"ID\": {Archer}, \"ActivateProduct\": {Product}, \"UnlockPack\": [{{ \"PropID\": {Manual}, \"Count\": 5 }}] }}", like: Swordsman);
        var manuals = Player.GetPropCount(Manual);
        // The purchase is reported twice, yet the hero's pack is given once: 5 manuals and not 10.
        for (var i = 0; i < 2; i++)
            GameEventMgr.Instance.Send(LoginPayDefine.OnIAPBuySuccess, Product);
        Assert.Equal((true, manuals + 5), (Heroes.HasHero(Archer), Player.GetPropCount(Manual)));
    }

    [Fact]
    public void Another_hero_leaves_the_weapon_of_the_first_in_the_bag_until_he_comes_back()
    {
        const int Sword = 3001005;
        MeetArcher();
        Heroes.UnlockHero(Archer);
        Player.AddProp(Sword, 1);
        var bag = Player.EquipmentAndBagModule;
        var own = bag.EquipmentInfoDic.Keys.Single();
        bag.WearEquipment(own, BackpackType.Weapons);
        Assert.Equal(Sword, bag.GetInSideWeaponsID());
        Heroes.InviteHero(Archer);
        // The sword is not worn now but stays in the bag, and without a weapon the number for
        // battle is 1.
        Assert.Equal((Archer, 1), (Heroes.GetCurrentHeroInfo().ID, bag.GetInSideWeaponsID()));
        Assert.Single(bag.EquipmentInfoDic);

        // A finer one has come in, without the levels of his own.
        Player.AddProp(Sword, 1, PropQuality.Purple);
        // Enabled just before he returns, so the service could choose the purple sword. What he
        // wore before goes first.
        LiteServiceMgr.Instance.SetServiceEnable<EquipAutoWearSerivce>(true);
        Heroes.InviteHero(Swordsman);
        Assert.Equal(own, bag.WearEquipmentDic[BackpackType.Weapons]);
        Heroes.InviteHero(Archer);
        // Both swords are in the bag and the service is on, but neither is for the archer's job,
        // so nothing is put on.
        Assert.Null(bag.WornWeapon);
        LiteServiceMgr.Instance.Dispose();
    }

    /// <summary>
    /// The old level turns into stars, with 1 as the least, and is then set to 0. A hero level that
    /// is already there is kept, as 7 in the second row. In the first row it is 0, and 79 is worked
    /// out from the old level 5.
    /// </summary>
    [Theory]
    [InlineData(5, 0, 79, 5)]
    [InlineData(2, 7, 7, 2)]
    [InlineData(0, 3, 3, 1)]
    public void An_old_save_keeps_its_progress(int oldLevel, int level, int newLevel, int stars)
    {
        // The index points far behind the only hero and the list of skins is empty. Loading has to
        // cope with both: the hero is still the current one and owns his skin.
        Restart(new() { ["ModuleData_HeroModule"] = $$"""{"HeroList":[{"ID":1001,"CurrentSkinId":1001,"Level":{{oldLevel}},"HeroLevel":{{level}}}],"SkinList":[],"CurrentIndex":7}""" });
        Assert.Equal((0, newLevel, stars), (Hero.Level, Hero.HeroLevel, Hero.HeroStar));
        Assert.Same(Hero, Heroes.GetCurrentHeroInfo());
        Assert.True(Heroes.HasSkin(Swordsman), "His own skin comes with him.");
        Assert.Single(Heroes.GetHeroAllActiveSkills());
    }

    [Fact]
    public void Skills_are_learned_with_points_and_sit_in_five_slots()
    {
        var first = Tables.TbHeroActiveSkill.DataList[0];
        // 902 shares the group of the skill he starts with, while 903 to 908 each have their own.
        // 904 also needs 903 as its parent. So each refusal below has a single cause.
        AddRow(nameof(Tables.TbHeroActiveSkill), $"{{ \"ID\": 902, \"Group\": {first.Group} }}", like: first.ID);
        for (var id = 903; id < 909; id++)
            AddRow(nameof(Tables.TbHeroActiveSkill), $"{{ \"ID\": {id}, \"Group\": {id}, \"ParentSkill\": {(id == 904 ? 903 : 0)} }}", like: first.ID);
        Assert.Equal(new() { [1] = first.ID }, Hero.equipActiveSkills);
        Assert.False(Heroes.ActiveSkillUpLv(Swordsman, 903), "A new player's point is spent.");

        // Skill points come with the level of the player. At 60 there are enough of them that the
        // refusals which follow are not for want of points.
        Profile.CurrencyDic[PlayerCurrencyType.Level].SetValue(60);
        Assert.False(Heroes.ActiveSkillUpLv(Swordsman, 902), "One skill of a group.");
        Assert.False(Heroes.ActiveSkillUpLv(Swordsman, 904), "Its parent comes first.");
        // Learning puts a skill into a free slot by itself. With the first one these four fill all
        // five, and 907 is refused for that reason.
        foreach (var id in new[] { 903, 904, 905, 906 })
            Assert.True(Heroes.ActiveSkillUpLv(Swordsman, id));
        Assert.False(Heroes.ActiveSkillUpLv(Swordsman, 907), "All slots are full.");
        Assert.True(Heroes.ActiveSkillEquip(false, Swordsman, 903, -1));
        Assert.Equal(4, Heroes.GetHeroAllActiveSkills().Count);
        Assert.False(Heroes.ActiveSkillEquip(false, Swordsman, 903, -1));
        // The position -1 leaves the choice of slot to the module. It takes the one that 903 has
        // just left, the second, as the order in the next check shows.
        Assert.True(Heroes.ActiveSkillEquip(true, Swordsman, 903, -1));
        Assert.Equal([first.ID, 903, 904, 905, 906], Hero.equipActiveSkills.OrderBy(static slot => slot.Key).Select(static slot => slot.Value));
        // Learning gave level 1, so four more steps reach 5. Resetting then leaves him the first
        // skill at level 1 and nothing else.
        for (var level = 1; level < 5; level++)
            Assert.True(Heroes.ActiveSkillUpLv(Swordsman, 903));
        Assert.False(Heroes.ActiveSkillUpLv(Swordsman, 903), "Five levels are all.");
        Assert.True(Heroes.ResetHeroActiveSkill(Swordsman));
        Assert.Equal(new() { [first.ID] = 1 }, Hero.activeSkillDic);
    }

    [Fact]
    public void A_skill_that_needs_a_weapon_comes_along_with_that_one_only()
    {
        var first = Tables.TbHeroActiveSkill.DataList[0].ID;
        Profile.CurrencyDic[PlayerCurrencyType.Level].SetValue(5);
        foreach (var (id, weapon) in new[] { (902, WeaponType.Bow), (903, WeaponType.Sword) })
        {
            AddRow(nameof(Tables.TbHeroActiveSkill), $"{{ \"ID\": {id}, \"Group\": {id}, \"InSkills\": [{id}], \"NeedWeaponType\": [{(int)weapon}] }}", like: first);
            Assert.True(Heroes.ActiveSkillUpLv(Swordsman, id));
        }
        // Both skills are learned, but only the one for a sword is handed over, even though he has
        // put on no weapon. The list holds the numbers from InSkills and not the row's own ID,
        // which is why the new rows use the same number for both.
        Assert.Equal([Tables.TbHeroActiveSkill[first].InSkills[0], 903], Heroes.GetHeroAllActiveSkills());
    }
}
