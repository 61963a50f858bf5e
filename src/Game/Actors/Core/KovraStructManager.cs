namespace Vexa.Game.Actors;

/// <summary>The numbers that rows and records of the actor framework carry.</summary>
public abstract partial class KovraStructManager
{
    /// <summary>Attributes of an actor: base value, bonus in percent, derived value.</summary>
    public enum ATTR_TYPE
    {
        BASE_HP = 1, PRO_HP = 2, REAL_HP = 3, LIMIT_HP = 4, BASE_ATK = 5, PRO_ATK = 6, ATK = 7, BASE_FIRE_ATK = 8,
        PRO_FIRE_ATK = 9, FIRE_ATK = 10, BASE_ICE_ATK = 11, PRO_ICE_ATK = 12, ICE_ATK = 13, BASE_FLASH_ATK = 14,
        PRO_FLASH_ATK = 15, FLASH_ATK = 16, BASE_POISON_ATK = 17, PRO_POISON_ATK = 18, POISON_ATK = 19, BASE_DEF = 20,
        PRO_DEF = 21, DEF = 22, BASE_MP = 23, PRO_MP = 24, LIMIT_MP = 25, REAL_MP = 26, BASE_PRO = 27, PROBALLIY_PRO = 28,
        BASE_FIRE_DEF = 29, PRO_FIRE_DEF = 30, FIRE_DEF = 31, BASE_ICE_DEF = 32, PRO_ICE_DEF = 33, ICE_DEF = 34,
        BASE_FLASH_DEF = 35, PRO_FLASH_DEF = 36, FLASH_DEF = 37, BASE_POISON_DEF = 38, PRO_POISON_DEF = 39, POISON_DEF = 40,
        BASE_DODGE = 41, PRO_DODGE = 42, DODGE = 43, BASE_MAGIC_SPEED = 44, PRO_MAGIC_SPEED = 45, REAL_MAGIC_SPEED = 46,
        BASE_MOVE_SPEED = 47, PRO_MOVE_SPEED = 48, MOVE_SPEED = 49, BASE_HP_RETURN = 50, PRO_HP_RETURN = 51, HP_RETURN = 52,
        WARNING_DISTANCE = 53, MAX = 54,
    }

    /// <summary>Kinds of actors.</summary>
    public enum CHARACTER_TYPE { MainPlayer = 0, PLAYER = 1, MONSTER = 2, PET = 3, TOWER = 4 }

    /// <summary>States that an actor can be in.</summary>
    public enum PlayerState
    {
        MOVING = 1, FASTMOVE = 2, CHENGMO = 3, BINGDONG = 4, XUANYUN = 5, WUDI = 6, MIANYI = 7, KANGCHAOFENG = 8, JIAOXIE = 9,
        YINGSHENG = 10, CHAOFENG = 11, DINGSHENG = 12, HUNSHUI = 13, PHYSICALIMMUNITY = 14, DEATH = 15, Max = 16,
    }

    /// <summary>Kinds of stages.</summary>
    public enum RPG_TYPE { HANG = 1, COPY = 2, FAST_COPY1 = 3, FAST_COPY2 = 4, FAST_COPY3 = 5, FAST_COPY4 = 6 }

    /// <summary>What a skill does with its caster.</summary>
    public enum SKILL_TYPE
    {
        FIXED_POINT_SKILL = 1, CALL_HERO_SKILL = 2, FLASH_SKILL = 3, TRANSFORM_SKILL = 4, TRACTION_SKILL = 5,
        CHARGE_SKILL = 6, TRANSPOSITION_SKILL = 7, JUMP_SKILL = 8,
    }

    /// <summary>Whom a skill is for.</summary>
    public enum USE_SKILL_TARGET_TYPE { INVALID = 0, OUR = 1, ENEMY_CELL = 2 }

    /// <summary>How targets are chosen.</summary>
    public enum SELECT_TYPE { SELECT_FIXED = 1, SELECT_AREA = 2 }

    /// <summary>Which actors are chosen.</summary>
    public enum SELECT_FIXED_TYPE
    {
        SELF = 1, OUR_RANDOM_1 = 2, OUR_RANDOM_2 = 3, OUR_RANDOM_3 = 4, OUR_ALL = 5, ENEMY_TARGET = 6, ENEMY_RANDOM_1 = 7,
        ENEMY_RANDOM_2 = 8, ENEMY_RANDOM_3 = 9, ENEMY_ALL = 10,
    }

    /// <summary>The shape in which actors are chosen.</summary>
    public enum SELECT_AREA_TYPE { CIRCULAR = 1, FORWORD_SECTOR = 2 }

    /// <summary>What a skill changes.</summary>
    public enum SKILL_ATTR_COMPUTE_TYPE { DEF_DMG = 1, ADD_HP = 2 }

    /// <summary>How a summoned thing moves.</summary>
    public enum SUMMON_TYPE
    {
        INVALID = 0, LINE = 1, PARABOLA = 2, FIXEDPOINT = 3, FIXEDPERSION = 4, RANDOM_CURVE = 5, LASTER = 6,
    }

    /// <summary>Where it starts.</summary>
    public enum SUMMON_CASTING_START_POINT
    {
        SELF_FOOT = 1, SELF_CASTING = 2, TARGET_FOOT = 3, TARGET_BATTLE_SCENE_MIN_POS = 4, SCENE_BATTLE_CENTER = 5,
    }

    /// <summary>Kinds of items.</summary>
    public enum BAG_TYPE { SKILL = 100, EQUIP = 101, DEF = 102, GEM = 103 }

    /// <summary>Kinds of floating texts.</summary>
    public enum FLY_TYPE
    {
        WHITLE = 1, ORANGE = 2, GREEN = 3, RED = 4, BUFF_XUNYUN = 5, BUFF_ZHUOSHAO = 6, BUFF_BINGDONG = 7,
        BUFF_CHIXUSHANGHAI = 8, BUFF_FANGYUZENGQIANG = 9, BUFF_LIUXUE = 10, BUFF_ZHILIAO = 11, BUFF_JIANSU = 12,
        BUFF_DINGSHEN = 13, DODGE = 14, BUFF_GONGJIJIACHENG = 15, BUFF_ADD_SPEED = 16, BUFF_QUANTI_ADD_DEF = 17,
        BUFF_DUSU = 18, BUFF_DIANJI = 19, BUFF_BINGSHANG = 20, BUFF_JIAN_GONGSU = 21, BUFF_FANGYU_ZENGQIANG = 22,
        BUFF_JIANSHAO_FANGYU = 23, WUDI = 24,
    }

    /// <summary>What a buff does.</summary>
    public enum BUFF_TYPE
    {
        INVALID = 0, FIRE = 1, VERTIGO = 2, MOVE_SPEED = 3, ESCAPE = 4, ATK_SPEED = 5, ABSORPTION_RING = 6, DAMAGE_RING = 7,
        FIRE_DAMAGE_ADD = 8, FIRE_DAMAGE_REDUCE = 9, REDUCE_DAMAGE = 10, ADD_HP = 11,
    }

    /// <summary>How an attribute is changed.</summary>
    public enum ATTRIBUTESUBTYPE
    {
        ADD_HARD_VALUE = 1, ADD_PRO_VALUE = 2, REDUCE_HARD_VALUE = 3, REDUCE_PRO_VALUE = 4, USE_HAND_VALUE = 5,
        USE_HAND_PRO_VALUE = 6,
    }

    /// <summary>Who gets a buff.</summary>
    public enum BUFF_ADD_ROUND { TARGET = 1, ACTOR = 2, ALL_OUR = 3 }

    /// <summary>What sets off a passive skill.</summary>
    public enum CASTING_PASSIVE_TYPE
    {
        ATK_TARGET = 1, ATK_TARGET_HAVE_FIRE = 2, ATK_TARGET_HAVE_ICE = 3, ATK_TARGET_HAVE_FLASH = 4,
        ATK_TARGET_HAVE_POISON = 5, ATK_TARGET_DEATH = 6, SELF_HIT = 7, USE_SAME_SKILL = 8, ATK_ON_TARGET_IS_TYPE = 9,
        ENTER_BATTLE = 10,
    }

    /// <summary>Kinds of monster groups.</summary>
    public enum BATTLE_GROUP_TYPE { DEF = 1, ELITE = 2, STRANGENEST = 3 }
}
