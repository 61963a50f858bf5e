namespace GameConfig.Enum;

public enum AttributeGlobal
{
    PRE_MONSTER_SPEED = 0,
    PRE_DROP_EXP = 1,
    PRE_GEN_BOX = 2,
    PRE_MONSTER_HP = 3,
    PRE_MONSTER_DAMAGE = 4,
    DRAK_RANGE = 5,
    EXT_BOSS_AMOUNT = 6,
    PRE_BOX_DROP = 7,
    PRE_DROP_EQUIP = 8,
    PRE_DROP_COIN = 9,
    PRE_DROP_DRAWING = 10,
    EXT_WAVE_TIME = 11,
}
