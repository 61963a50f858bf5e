namespace Common;

/// <summary>Shared values of the older game code; data and return codes carry the numbers.</summary>
public static partial class CommonEnum
{
    /// <summary>Keys of the local storage.</summary>
    public enum LOCAL_STORAGE_KEY { INVALID = 0, PLAYER_DATA = 1 }

    /// <summary>How long a manager lives.</summary>
    public enum SINGLETON_TYPE { BASE = 0, PERMANENT = 1, LOGIC = 2 }

    /// <summary>Keys of the temporary store.</summary>
    public enum TEMPORARY_DATA_ENUM { MAIN_PLAYER_UID_TO_BATTLE = 0, GM_BATTLE_TEXT = 1 }

    /// <summary>The hero's trades.</summary>
    public enum JOB_TYPE { MAGIC = 1, WARRIOR = 2, ENGINEER = 3, ARCHER = 4 }

    /// <summary>Effects on a whole figure.</summary>
    public enum SKELETON_EFFECT_ANIMATOR_TYPE { NONE = 0, RED = 1, GREE = 2, WHITE = 3, HIDE = 4, CHANGE_BIG = 5 }

    /// <summary>Good and bad states.</summary>
    public enum BUFF_CATEGORY { GAIN = 1, DEDUCTION = 2 }

    /// <summary>Buttons of a question.</summary>
    public enum CONFIRM_TYPE { OK = 0, OK_AND_CANCEL = 1 }

    /// <summary>Kinds of sound.</summary>
    public enum SoundType { BGM = 1, SOUND = 2 }

    /// <summary>Qualities of items.</summary>
    public enum QualityType { None = 0, White = 1, Green = 2, Blue = 3, Purple = 4, Orange = 5, Red = 6, Max = 7 }

    /// <summary>Quick stages.</summary>
    public enum FastCopyType { ONE = 0, TWO = 1, THREE = 2 }

    /// <summary>Places of worn equipment.</summary>
    public enum EquipType
    {
        Head = 1, Necklace = 2, Ring_L = 3, Ring_R = 4, Body_Up = 5, Body_Down = 6, Shoes = 7, Acromion = 8, Belt = 9, Hand = 10,
        Weapon_L = 11, Weapon_R = 12,
    }

    /// <summary>Sounds of buttons.</summary>
    public enum BtnAudioType { NoneBtn = -1, NormalBtn = 0, OpenBtn = 1004, CloseBtn = 10006 }

    /// <summary>Kinds of speech.</summary>
    public enum AudioType { Normal = 0, Talk = 1 }

    /// <summary>Places on a figure.</summary>
    public enum ModelPoint { Foot = 1, Center = 2, Head = 3, WeaponEmit = 4 }

    /// <summary>Where an effect hangs.</summary>
    public enum EffectHangPoint
    {
        CasterFoot = 1, CasterFootOut = 2, CasterHead = 3, CasterHeadOut = 4, CasterWeaponEmit = 5, TargetFoot = 6,
        TargetFootOut = 7, TargetHead = 8, TargetHeadOut = 9, CheckHitCharacterFoot = 10, CheckHitCharacterFootOut = 11,
        CheckHitCharacterHead = 12, CheckHitCharacterHeadOut = 13,
    }

    /// <summary>Kinds of floating words.</summary>
    public enum FLYA_WORD_TYPE
    {
        INVALID = -1, RED_DAMAGE = 0, GREEN = 3, USE_ITEM = 4, CRI = 5, FIRE_DAMAGE = 6, FIRE_CRI_DAMAGE = 7, ICE_DAMAGE = 8,
        ICE_CRI_DAMAGE = 9, FLASH_DAMAGE = 10, FLASH_CRI_DAMAGE = 11, POSION_DAMAGE = 12, POSION_CRI_DAMAGE = 13, MP = 14,
        ATTR_DEF = 15, ATTR_STRENGTH = 16, CoinChange = 17, MonsterShow = 18, SuckBlood = 19,
    }

    /// <summary>Places of the lobby.</summary>
    public enum LobbyEnum { Mail = 0, Character = 1, City = 2, Home = 3, Challenge = 4 }

    /// <summary>Pages with a bar on top.</summary>
    public enum SubTopbarType
    {
        Job = 0, BattleLevelSelect = 1, Artifact = 2, Rank = 3, DailyCharge = 4, Copy1 = 5, Wing = 6, Pass = 7, Decompose = 8,
        MonthCard = 9, Forge = 10,
    }
}
