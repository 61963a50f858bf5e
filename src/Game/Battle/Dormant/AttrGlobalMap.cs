/*
 * Gives members of AttributeGlobal as plain int constants of the same names, so slots can be
 * addressed without a cast. The numbers follow the enum: reordering its members moves these slots
 * too, and assemblies that use the constants must be rebuilt, because the compiler copies constant
 * values into them.
 */
namespace Vexa.Game.Battle.Rules;

/// <summary>Slot numbers of the set that holds for the whole battle.</summary>
public static class AttrGlobalMap
{
    public const int PRE_MONSTER_SPEED = (int)AttributeGlobal.PRE_MONSTER_SPEED;
    public const int PRE_DROP_EXP = (int)AttributeGlobal.PRE_DROP_EXP;
    public const int PRE_GEN_BOX = (int)AttributeGlobal.PRE_GEN_BOX;
    public const int PRE_MONSTER_HP = (int)AttributeGlobal.PRE_MONSTER_HP;
    public const int PRE_MONSTER_DAMAGE = (int)AttributeGlobal.PRE_MONSTER_DAMAGE;
    public const int DRAK_RANGE = (int)AttributeGlobal.DRAK_RANGE;
    public const int EXT_BOSS_AMOUNT = (int)AttributeGlobal.EXT_BOSS_AMOUNT;
    public const int PRE_BOX_DROP = (int)AttributeGlobal.PRE_BOX_DROP;
    public const int PRE_DROP_EQUIP = (int)AttributeGlobal.PRE_DROP_EQUIP;
    public const int PRE_DROP_COIN = (int)AttributeGlobal.PRE_DROP_COIN;
    public const int PRE_DROP_DRAWING = (int)AttributeGlobal.PRE_DROP_DRAWING;
    public const int EXT_WAVE_TIME = (int)AttributeGlobal.EXT_WAVE_TIME;
}
