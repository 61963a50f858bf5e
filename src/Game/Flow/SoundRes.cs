/*
 * Collects the sound names that code asks for as compile-time constants. A value is a bare name:
 * LuckyProcedure, for one, puts "Sound/Battle/" before it and AssetEndings.Sound after it to get
 * the path. The value picks the sound, not the constant's name, and the two may differ, so search
 * for both when replacing a sound.
 */
namespace Vexa.Game.Flow;

/// <summary>The names of the sounds that code plays; rows name the others.</summary>
public static class SoundRes
{
    public const string Bgm_Loop = "bgm_battle1";
    public const string Bgm_Boss = "bgm_boss_loop";
    public const string Sound_Select_Skill = "Sound_Select_Skill";
    public const string Sound_Task_Finish = "GC_task_finish";
    public const string Sound_Hero_Die = "Sound_Hero_Die";
    public const string Sound_Fail = "Sound_Fail";
    public const string Sound_Lose = "Sound_Lose";
    public const string Sound_Win = "Sound_Win";
    public const string Sound_Enemy_Warning = "Sound_Enemy_Warning";
    public const string Sound_Item_Warning = "GC_item_comming";
    public const string Sound_Stop_Bgm = "GC_bgm_end";
    /// <summary>
    /// ProcedureBoss plays it when it gives way to Normal or DaliyChallenge, but not when it gives
    /// way to a pause or a defeat.
    /// </summary>
    public const string Sound_Stop_Boss = "GC_bgm_boss_end";
    /// <summary>
    /// Looped on the voice channel by LuckyProcedure, which fades that channel out on leaving.
    /// </summary>
    public const string Sound_Lucky_Loop = "GC_luckytrain_bgmloop";
    public const string Sound_Lucky_Wheel = "GC_luckytrain_wheel";
    public const string Sound_Lucky_Trigger = "GC_luckytrain_prize";
    public const string Sound_Lucky_Show = "GC_prize_show";
    public const string Sound_Btn = "Sound_Btn";
    public const string Sound_Deny = "Sound_Deny";
    public const string Sound_Hero_UpLv = "Sound_Hero_UpLv";
    public const string Sound_Chest_Open = "Sound_Chest_Open";
    /// <summary>
    /// The value ends in 3 although the constant ends in 10.
    /// </summary>
    public const string Sound_Chest_Open10 = "Sound_Chest_Open3";
    public const string Sound_Coin_Fly = "Sound_Coin_Fly";
    /// <summary>
    /// The value has this spelling too, so changing it there would ask for another sound.
    /// </summary>
    public const string Sound_Eqiup_LvUp = "Sound_Eqiup_LvUp";
    public const string Sound_Eqiup_Merge = "ad_duanzhao";
    public const string Sound_Equip_merge_All = "Sound_Equip_merge_All";
    public const string Sound_LvUp = "Sound_LvUp";
    public const string Sound_Mode_Low = "Sound_Mode_Low";
    public const string Sound_Mode_High = "Sound_Mode_High";
    public const string Sound_Pop_Open = "Sound_Pop_Open";
    public const string Sound_Pop_Close = "Sound_Pop_Close";
    public const string Sound_Reward = "Sound_Reward";
    public const string Sound_Talent_Loop = "Sound_Talent_Loop";
    public const string Sound_Talent_Trigger = "Sound_Talent_Trigger";
    public const string Sound_Talent_BaseTrigger = "Sound_Talent_BaseTrigger";
    /// <summary>
    /// Not the same sound name as Sound_Hero_UpLv, which has one more underscore.
    /// </summary>
    public const string Sound_HeroUpLv = "Sound_HeroUpLv";
    public const string Sound_HeroStarLv = "Sound_HeroStarLv";
    public const string Sound_Ad_Card_10 = "ad_card_10";
    public const string Sound_Map_Oepn = "ad_mapopen";
    public const string Sound_Store_Open = "ad_store_open";
    public const string Sound_open_chest = "ad_open_chest";
    public const string Sound_ad_skill_levelup = "ad_skill_levelup";
    public const string Sound_Equip_Up = "Sound_Equip_Up";
    public const string Sound_Equip_Down = "Sound_Equip_Down";
}
