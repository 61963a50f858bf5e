/*
 * Gives the values of a unit fixed indexes into the array that Attrs holds, so that a lookup is
 * one array access. The first block takes its numbers from the Attribute enum, so the enum member
 * and the constant here lead to the same slot. The second block counts on from ATK_SPEED + 1, and
 * Length sizes the array. A number says nothing of its value's type: Attrs throws when a filled
 * slot is set or given a formula as another type, but a read as another type quietly yields the
 * default.
 */
namespace Vexa.Game.Battle.Rules;

/// <summary>Slot numbers of a unit's attribute set: the configured attributes first, then those of the running battle.</summary>
public static class AttrType
{
    /// <summary>
    /// One of the amounts that AttrCalculateMaxHp adds up. The hit points left are in HP, a
    /// separate slot.
    /// </summary>
    public const int BASE_HP = (int)Attribute.HP;
    public const int BASE_DAMAGE = (int)Attribute.DAMAGE;
    /// <summary>
    /// A share of the hit, not an amount: 0.3 lets 70% through. CharAttrFormula adds the bullet or
    /// collision reduction to it before taking the sum from 1.
    /// </summary>
    public const int REDUCE_HURT = (int)Attribute.REDUCE_HURT;
    public const int MOVE_SPEED = (int)Attribute.MOVE_SPEED;
    public const int PICK_RANGE = (int)Attribute.PICK_RANGE;
    public const int BASE_ARMOR = (int)Attribute.ARMOR;
    public const int EXT_PRE_ARMOR = (int)Attribute.EXT_PRE_ARMOR;
    public const int SUPPLY_HP = (int)Attribute.SUPPLY_HP;
    public const int RESUME_HP1 = (int)Attribute.RESUME_HP;
    /// <summary>
    /// A chance as a fraction, held against a random float; it counts only for hits with
    /// complexLogic.
    /// </summary>
    public const int CRIT_RATE = (int)Attribute.CRIT_RATE;
    /// <summary>
    /// Comes on top of the doubling that a critical hit brings: 0.5 makes 2 * (1 + 0.5) = 3 times
    /// the damage.
    /// </summary>
    public const int CRIT_DAMAGE = (int)Attribute.CRIT_DAMAGE;
    public const int REVIVE_TIMES = (int)Attribute.REVIVE_TIMES;
    public const int EXT_HP = (int)Attribute.EXT_HP;
    public const int EXT_DAMAGE = (int)Attribute.EXT_DAMAGE;
    public const int EXT_MOVE_SPEED = (int)Attribute.EXT_MOVE_SPEED;
    public const int EXT_CRIT_RATE = (int)Attribute.EXT_CRIT_RATE;
    public const int EXT_CRIT_DAMAGE = (int)Attribute.EXT_CRIT_DAMAGE;
    /// <summary>
    /// The chance that a hit is raised to at least the target's hit points. Special monsters are
    /// exempt.
    /// </summary>
    public const int PRE_KILL_NORMAL_MONSTER = (int)Attribute.PRE_KILL_NORMAL_MONSTER;
    public const int EXT_REVIVE_TIMES = (int)Attribute.EXT_REVIVE_TIMES;
    public const int EXT_PRE_SKILL_KEEP_TIME = (int)Attribute.EXT_PRE_SKILL_KEEP_TIME;
    public const int EXT_PRE_ATK_INTERVAL = (int)Attribute.EXT_PRE_ATK_INTERVAL;
    public const int EXT_PRE_EXP = (int)Attribute.EXT_PRE_EXP;
    public const int EXT_PRE_COIN = (int)Attribute.EXT_PRE_COIN;
    public const int EXT_REDUCE_HURT = (int)Attribute.EXT_REDUCE_HURT;
    public const int EXT_PRE_NORMAL_MONSTER_DAMAGE = (int)Attribute.EXT_PRE_NORMAL_MONSTER_DAMAGE;
    public const int EXT_PRE_SPECIAL_DAMAGE = (int)Attribute.EXT_PRE_SPECIAL_DAMAGE;
    public const int EXT_PRE_DAMAGE = (int)Attribute.EXT_PRE_DAMAGE;
    public const int EXT_PRE_HP = (int)Attribute.EXT_PRE_HP;
    /// <summary>
    /// Read from the attacker, and counts only while the target's HP is at least its MAX_HP.
    /// </summary>
    public const int EXT_PRE_HP_FULL_HURT = (int)Attribute.EXT_PRE_HP_FULL_HURT;
    /// <summary>
    /// Read from the attacker and weighted by the target's remaining health: 0.2 gives a factor of
    /// 1.2 at full health and 1.1 at half.
    /// </summary>
    public const int EXT_PRE_HP_HURT = (int)Attribute.EXT_PRE_HP_HURT;
    public const int EXT_PRE_BULLET_SIZE = (int)Attribute.EXT_PRE_BULLET_SIZE;
    public const int EXT_PRE_BULLET_SPEED = (int)Attribute.EXT_PRE_BULLET_SPEED;
    public const int EXT_PRE_MOVE_SPEED = (int)Attribute.EXT_PRE_MOVE_SPEED;
    public const int EXT_PRE_PICK_RANGE = (int)Attribute.EXT_PRE_PICK_RANGE;
    public const int EXT_PRE_CURE = (int)Attribute.EXT_PRE_CURE;
    public const int EQUIPMENT_HP = (int)Attribute.EQUIPMENT_HP;
    public const int EQUIPMENT_DAMAGE = (int)Attribute.EQUIPMENT_DAMAGE;
    public const int EXT_SKILL_START = (int)Attribute.EXT_SKILL_START;
    public const int EXT_RESELECT_SKILL = (int)Attribute.EXT_RESELECT_SKILL;
    public const int PRE_BOX_RESUME = (int)Attribute.PRE_BOX_RESUME;
    public const int PRE_REDUCE_COLLISION = (int)Attribute.PRE_REDUCE_COLLISION;
    public const int PRE_REDUCE_BULLET = (int)Attribute.PRE_REDUCE_BULLET;
    public const int DEFEAT_INVINCEBLE_TIME = (int)Attribute.DEFEAT_INVINCEBLE_TIME;
    public const int PRE_LEVEL_UP_HP_RESUME = (int)Attribute.PRE_LEVEL_UP_HP_RESUME;
    /// <summary>
    /// The chance of a tenfold hit, tried only when the hit is not already critical.
    /// </summary>
    public const int PRE_DAMAGE_10 = (int)Attribute.PRE_DAMAGE_10;
    /// <summary>
    /// Raises just the equipment's part of maximum hit points and damage, before the other parts
    /// are added.
    /// </summary>
    public const int PRE_EQUOP_BASE_ATTR = (int)Attribute.PRE_EQUOP_BASE_ATTR;
    public const int PRE_BULLET_BASE_SIZE = (int)Attribute.PRE_BULLET_BASE_SIZE;
    public const int PRE_BULLET_BASE_SPEED = (int)Attribute.PRE_BULLET_BASE_SPEED;
    public const int PRE_SKILL_BASE_DAMAGE = (int)Attribute.PRE_SKILL_BASE_DAMAGE;
    public const int PRE_SKILL_BASE_COOL = (int)Attribute.PRE_SKILL_BASE_COOL;
    public const int PRE_BASE_MOVE_SPEED = (int)Attribute.PRE_BASE_MOVE_SPEED;
    public const int PRE_PASSIVE = (int)Attribute.PRE_PASSIVE;
    /// <summary>
    /// An element has four slots. PRO and VALUE are read from the attacker, DEF_PRO and
    /// HURT_DEEPEN_PRO from the target; ElementSlots ties them to the element.
    /// </summary>
    public const int ICE_PRO = (int)Attribute.ICE_PRO;
    public const int ICE_DEF_PRO = (int)Attribute.ICE_DEF_PRO;
    public const int ICE_VALUE = (int)Attribute.ICE_VALUE;
    public const int ICE_HURT_DEEPEN_PRO = (int)Attribute.ICE_HURT_DEEPEN_PRO;
    public const int FIRE_PRO = (int)Attribute.FIRE_PRO;
    public const int FIRE_DEF_PRO = (int)Attribute.FIRE_DEF_PRO;
    public const int FIRE_VALUE = (int)Attribute.FIRE_VALUE;
    public const int FIRE_HURT_DEEPEN_PRO = (int)Attribute.FIRE_HURT_DEEPEN_PRO;
    public const int FLASH_PRO = (int)Attribute.FLASH_PRO;
    public const int FLASH_DEF_PRO = (int)Attribute.FLASH_DEF_PRO;
    public const int FLASH_VALUE = (int)Attribute.FLASH_VALUE;
    public const int FLASH_HURT_DEEPEN_PRO = (int)Attribute.FLASH_HURT_DEEPEN_PRO;
    public const int POISON_PRO = (int)Attribute.POISON_PRO;
    public const int POISON_VALUE = (int)Attribute.POISON_VALUE;
    public const int POISON_DEF_PRO = (int)Attribute.POISON_DEF_PRO;
    public const int POISON_HURT_DEEPEN_PRO = (int)Attribute.POISON_HURT_DEEPEN_PRO;
    public const int SACRED_PRO = (int)Attribute.SACRED_PRO;
    public const int SACRED_VALUE = (int)Attribute.SACRED_VALUE;
    public const int SACRED_DEF_PRO = (int)Attribute.SACRED_DEF_PRO;
    public const int SACRED_HURT_DEEPEN_PRO = (int)Attribute.SACRED_HURT_DEEPEN_PRO;
    /// <summary>
    /// A fraction of the target: 0.3 is scaled to 30 and held against a draw below 100.
    /// </summary>
    public const int DODGE = (int)Attribute.DODGE;
    /// <summary>
    /// Read from the attacker: anything above 0 brings the strength of his hits down to 0, which
    /// leaves the least damage and the fixed value.
    /// </summary>
    public const int DLINDNESS = (int)Attribute.DLINDNESS;
    /// <summary>
    /// Read from the target for hits of whatever element, and added to the deepening of the element
    /// itself.
    /// </summary>
    public const int ALL_HURT_DEEPEN_PRO = (int)Attribute.ALL_HURT_DEEPEN_PRO;
    /// <summary>
    /// This share and the value after it count only for hits flagged isDefAtk; the next pair serves
    /// isSkilAtk.
    /// </summary>
    public const int MORE_DEF_ATK_PRO = (int)Attribute.MORE_DEF_ATK_PRO;
    public const int MORE_DEF_ATK_VALUE = (int)Attribute.MORE_DEF_ATK_VALUE;
    public const int MORE_SKILL_ATK_PRO = (int)Attribute.MORE_SKILL_ATK_PRO;
    public const int MORE_SKLL_ATK_VALUE = (int)Attribute.MORE_SKLL_ATK_VALUE;
    public const int EXT_ATK_SPEED = (int)Attribute.ATK_SPEED;

    /// <summary>
    /// Holds only while ATK_SPEED has the highest number in Attribute; a member above it would
    /// share a slot with the battle values below. A slot added at the end needs the next offset,
    /// and Length must stay one past the last: HATRED is First + 22, Length First + 23.
    /// </summary>
    private const int First = (int)Attribute.ATK_SPEED + 1;

    /// <summary>Current hit points.</summary>
    public const int HP = First + 0;
    /// <summary>
    /// The divisor for a target's share of health, and the base of a percentage heal.
    /// </summary>
    public const int MAX_HP = First + 1;
    /// <summary>
    /// A bool slot. Attrs keeps a direct reference to it for IsLive, so a set without this slot
    /// counts as dead.
    /// </summary>
    public const int IS_LIVE = First + 2;
    /// <summary>The attack value that damage is worked out from.</summary>
    public const int TotalDAMAGE = First + 3;
    public const int ARMOR = First + 4;
    /// <summary>The hero follows the stick.</summary>
    public const int IS_CTRL_ENABLE = First + 5;
    /// <summary>Spared for a moment after a hit.</summary>
    public const int IS_DAMAGE_PROTECTED = First + 6;
    /// <summary>Seconds that this still lasts.</summary>
    public const int DAMAGE_PROTECTED_INTERVAL = First + 7;
    public const int HP_COST = First + 8;
    /// <summary>Factor for the size of the unit's bullets.</summary>
    public const int BULLET_SIZE = First + 9;
    public const int BULLET_SPEED = First + 10;
    /// <summary>Where the unit looks and aims.</summary>
    public const int DIRECTION = First + 11;
    public const int JOYSTK_DIRECTION = First + 12;
    /// <summary>Kinds of dropped items that fly to the hero at once.</summary>
    public const int MAGNET = First + 13;
    public const int IMMUNE_CTRL = First + 14;
    /// <summary>Takes no damage.</summary>
    public const int GOD_LOVE = First + 15;
    public const int NO_DIE = First + 16;
    /// <summary>
    /// A bool slot: while it is true, CalculateDamage returns 0 for this target, just as with
    /// GOD_LOVE.
    /// </summary>
    public const int IN_VISIBLE = First + 17;
    /// <summary>An elite or a boss.</summary>
    public const int IS_SPECIAL_MONSTER = First + 18;
    /// <summary>Row of the monster.</summary>
    public const int ID = First + 19;
    public const int SKILL_WARNING_POSITION = First + 20;
    public const int IS_MOVE = First + 21;
    /// <summary>The entity that the hero aims at; 0 for none.</summary>
    public const int HATRED = First + 22;

    /// <summary>How many slots a set has.</summary>
    public const int Length = First + 23;
}
