using static Common.CommonEnum;

namespace Vexa.Game.Player;

/// <summary>A collection of weapons with stars, and with a level and skills that all of them share. No player has one yet: it is not among the modules of GameDataManager.</summary>
public sealed class WeaponModule : ModuleBase<WeaponData>
{
    private const int PiecesToMerge = 5;

    private static Tables Rows => TableManager.Instance.Config;

    private static EquipmentModule Bag => GameDataManager.Instance.EquipmentAndBagModule;

    /// <summary>Raises the shared level, which may open a skill.</summary>
    public CommonRet UpgradeCommonLv()
    {
        var result = Pay(Rows.TbWeaponLv.GetOrDefault(data.commonWeaponLv)?.UpgradeItem);
        if (result != CommonRet.Sccuss)
            return result;
        data.commonWeaponLv++;
        if (Rows.TbWeaponCommonSkillAttrLv.DataList.Any(row => row.UnlockLv == data.commonWeaponLv))
            data.commonSkillUnlock.TryAdd(data.commonWeaponLv, 1);
        return result;
    }

    /// <summary>Raises a common skill, which is named by the shared level that opened it.</summary>
    public CommonRet UpgradeCommonSkillLv(int unlockLv)
    {
        if (!data.commonSkillUnlock.TryGetValue(unlockLv, out var level))
            return CommonRet.CommonNotUnlock;
        var result = Pay(Rows.TbWeaponCommonSkillAttrLv.DataList.FirstOrDefault(row => row.UnlockLv == unlockLv && row.SkillLv == level)?.UpgradeItem);
        if (result == CommonRet.Sccuss)
            data.commonSkillUnlock[unlockLv]++;
        return result;
    }

    /// <summary>Buys a weapon that the player does not have.</summary>
    public CommonRet ActivityOneWeapon(int mountId) =>
        data.unlockWeapons.ContainsKey(mountId) ? CommonRet.WeaponIsUnlocked : AddStar(mountId, 0);

    public CommonRet WeaponUpgradeStar(int mountId) =>
        data.unlockWeapons.TryGetValue(mountId, out var star) ? AddStar(mountId, star) : CommonRet.CommonNotUnlock;

    public CommonRet EquipOneWeapon(int mountId)
    {
        if (!data.unlockWeapons.ContainsKey(mountId))
            return CommonRet.CommonNotUnlock;
        data.equipWeapon = mountId;
        SetDirty();
        return CommonRet.Sccuss;
    }

    /// <summary>Puts a weapon into a place, or clears the place.</summary>
    public CommonRet SetWeaponResonance(int place, int mountId, bool isOn)
    {
        if (!data.unlockWeapons.ContainsKey(mountId))
            return CommonRet.CommonNotUnlock;
        data.resonance[place] = isOn ? mountId : 0;
        SetDirty();
        return CommonRet.Sccuss;
    }

    /// <summary>Makes a new piece out of each five of one quality: another of the first.</summary>
    public CommonRet MergeWeaponEquipItem(List<int> uids)
    {
        var pieces = uids.Distinct().Where(Bag.EquipmentInfoDic.ContainsKey).Select(static uid => Bag.EquipmentInfoDic[uid]).ToArray();
        foreach (var five in pieces.GroupBy(static piece => Rows.TbExternalPropItem[piece.ID].Quality)
            .SelectMany(static alike => alike.Chunk(PiecesToMerge)).Where(static some => some.Length == PiecesToMerge))
        {
            Bag.ConsumeEquipment(five.Select(static piece => piece.UID));
            Bag.AddEquipmentProp(five[0].ID, 1, PropQuality.White, 1, ChangeReason.Normal);
        }
        return CommonRet.Sccuss;
    }

    private CommonRet AddStar(int mountId, int star)
    {
        var result = Pay(Rows.TbWeapon.DataList.FirstOrDefault(row => row.MountId == mountId && row.Star == star)?.UpgradeItem);
        if (result == CommonRet.Sccuss)
            data.unlockWeapons[mountId] = star + 1;
        return result;
    }

    /// <summary>Takes the price of a step: there is none at the top, and no step without a row.</summary>
    private CommonRet Pay(string? price)
    {
        if (string.IsNullOrEmpty(price))
            return price is null ? CommonRet.ComonError : CommonRet.LvFull;
        UIComonFun.GetItemByStr(price, out var count, out var item);
        if (!GameDataManager.Instance.CostProp(item.ID, count))
            return CommonRet.ItemNotEnough;
        SetDirty();
        return CommonRet.Sccuss;
    }
}
