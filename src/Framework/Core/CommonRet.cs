/*
 * Gives each outcome of a request a fixed number, running from 0 to 26 without gaps; as Sccuss is
 * 0, a variable of this type that was never set reads as success.
 */
namespace Common;

public static partial class CommonEnum
{
    /// <summary>What a request of the player came to.</summary>
    public enum CommonRet
    {
        Sccuss = 0, EquipSlotLvUpFull = 1, EquipSlotCfgNot = 2, ItemNotEnough = 3, IsNotReward = 4, CanGetReward = 5,
        ComonError = 6, SkillTalentNotUnlock = 7, SkillTalentNotPoint = 8, SkillTalentIsActivityed = 9,
        TurntableNotCount = 10, TurntableExchangeLimit = 11, TimeNotUp = 12, NotCount = 13, ArtifactFullStar = 14,
        NotUnLockArtifact = 15, LvFull = 16, CommonNotUnlock = 17, IsHaveWing = 18, MyFriendCountLimit = 19,
        IsMyFriend = 20, BlackListIsFull = 21, PassIsBuyEnd = 22, PassNotRewardCanGet = 23, PetIsUnlocked = 24,
        HavaJob = 25, WeaponIsUnlocked = 26,
    }
}
