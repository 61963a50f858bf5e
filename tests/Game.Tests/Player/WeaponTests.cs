/*
 * Tests WeaponModule on an instance of its own, made by Begin, with gold from the shared Player.
 * Calls answer with a CommonRet code, so refusals are checked as closely as successes. Save writes
 * the module's state to the settings store and reads it back as WeaponData, which is how the tests
 * see stars, levels and resonance.
 */
using Vexa.Framework;
using Vexa.Game.Player;
using static Common.CommonEnum;

namespace Vexa.Game.Tests.Player;

public sealed class WeaponTests : PlayerFixture
{
    private const int Gold = (int)PropDefine.GoldCoin;
    /// <summary>
    /// Owned from the start, so buying it answers WeaponIsUnlocked.
    /// </summary>
    private const int First = 24101;
    private const int Second = 24102;

    [Fact]
    public void Weapons_are_bought_and_get_stars_until_there_is_none_left()
    {
        var weapons = Begin();
        // Fills the purse to exactly 4,999, which is too little for the second weapon.
        Player.AddProp(Gold, 4_999 - Player.GetPropCount(Gold));
        Assert.Equal(CommonRet.ItemNotEnough, weapons.ActivityOneWeapon(Second));
        Assert.Equal(CommonRet.CommonNotUnlock, weapons.WeaponUpgradeStar(Second));
        Assert.Equal(CommonRet.CommonNotUnlock, weapons.EquipOneWeapon(Second));
        Assert.Equal(CommonRet.WeaponIsUnlocked, weapons.ActivityOneWeapon(First));
        Assert.Equal(CommonRet.ComonError, weapons.ActivityOneWeapon(99));

        // The purse now holds 85,001. Weapon and four stars take 85,000 together, which leaves the
        // 1 checked below.
        Player.AddProp(Gold, 80_002);
        Assert.Equal(CommonRet.Sccuss, weapons.ActivityOneWeapon(Second));
        // A bought weapon starts with one star, so four upgrades reach five and the next answers
        // LvFull.
        for (var star = 2; star <= 5; star++)
            Assert.Equal(CommonRet.Sccuss, weapons.WeaponUpgradeStar(Second));
        Assert.Equal(CommonRet.LvFull, weapons.WeaponUpgradeStar(Second));
        Assert.Equal(1, Player.GetPropCount(Gold));

        weapons.EquipOneWeapon(Second);
        weapons.SetWeaponResonance(2, Second, true);
        weapons.SetWeaponResonance(3, First, true);
        weapons.SetWeaponResonance(3, First, false);
        Save(weapons);
        // A new module loads what the first one saved and saves it again, so the data has made the
        // whole round trip.
        var data = Save(Begin());
        Assert.Equal((Second, 5, 1), (data.equipWeapon, data.unlockWeapons[Second], data.unlockWeapons[First]));
        Assert.Equal([0, Second, 0], data.resonance.OrderBy(static place => place.Key).Select(static place => place.Value));
    }

    [Fact]
    public void The_shared_level_opens_skills_which_have_levels_of_their_own()
    {
        var weapons = Begin();
        Player.AddProp(Gold, 1_000_000);
        // Nine upgrades lead from level 1 to 10. Skill 10 is refused before each of them and
        // opens, at level 1, with the last.
        for (var level = 1; level < 10; level++)
        {
            Assert.Equal(CommonRet.CommonNotUnlock, weapons.UpgradeCommonSkillLv(10));
            Assert.Equal(CommonRet.Sccuss, weapons.UpgradeCommonLv());
        }
        Assert.Equal([KeyValuePair.Create(10, 1)], Save(weapons).commonSkillUnlock);
        while (weapons.UpgradeCommonSkillLv(10) == CommonRet.Sccuss)
        {
        }
        while (weapons.UpgradeCommonLv() == CommonRet.Sccuss)
        {
        }
        var data = Save(weapons);
        Assert.Equal((5, 50, 5), (data.commonSkillUnlock[10], data.commonWeaponLv, data.commonSkillUnlock.Count));
    }

    [Fact]
    public void Each_five_pieces_become_one_and_the_rest_stays()
    {
        const int Carrot = 3001001;
        var weapons = Begin();
        var bag = Player.EquipmentAndBagModule;
        // Pieces owned beforehand are set aside, so only the eleven added here are counted.
        var others = bag.EquipmentInfoDic.Keys.ToArray();
        Player.AddProp(Carrot, 11);
        int[] mine = [.. bag.EquipmentInfoDic.Keys.Except(others)];

        // Naming one twice doesn't make it two.
        weapons.MergeWeaponEquipItem([mine[0], .. mine, 12345]);
        int[] left = [.. bag.EquipmentInfoDic.Keys.Except(others)];
        // Ten of the eleven become two new pieces with IDs of their own, and the eleventh stays as
        // it was: three in all. The repeated and the unknown ID change nothing.
        Assert.Equal([mine[10]], left.Intersect(mine));
        Assert.Equal([Carrot, Carrot, Carrot], left.Select(uid => bag.EquipmentInfoDic[uid].ID));
    }

    private static WeaponModule Begin()
    {
        var weapons = new WeaponModule();
        weapons.InitData();
        return weapons;
    }

    private static WeaponData Save(WeaponModule weapons)
    {
        weapons.Save2Local();
        return SettingComponent.Instance.GetObject<WeaponData>("ModuleData_WeaponModule")!;
    }
}
