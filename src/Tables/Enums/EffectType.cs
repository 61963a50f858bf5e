namespace GameConfig.Enum;

/// <summary>What an effect does.</summary>
public enum EffectType
{
    /// <summary>A hit.</summary>
    DAMAGE = 0,

    /// <summary>A heal.</summary>
    CURE = 1,

    /// <summary>Has no behaviour.</summary>
    SUCK = 2,

    /// <summary>Shoots volleys in one direction.</summary>
    EMI_LINE = 3,

    /// <summary>Drops bullets all over the view.</summary>
    EMI_POINT = 4,

    /// <summary>Shoots a ring.</summary>
    EMI_CIRLCE = 5,

    /// <summary>Shoots at enemies near the owner.</summary>
    EMI_LOCKED = 6,

    /// <summary>Shoots from a fixed point of the view.</summary>
    EMI_FIXED = 7,

    /// <summary>Drops bullets around the owner.</summary>
    EMI_RANGE = 8,

    /// <summary>Changes an attribute of a unit.</summary>
    MOD_ATTR = 9,

    /// <summary>Changes an attribute, stronger with each wave.</summary>
    MOD_ATTR_WAVE = 10,

    /// <summary>Changes something that holds for the whole run.</summary>
    MOD_ATTR_GLOBAL = 11,

    /// <summary>Calls a companion.</summary>
    SUMMON_FOLLOWER = 12,

    /// <summary>Makes a single bullet.</summary>
    SUMMON_BULLET = 13,

    /// <summary>Makes a bullet that goes when the effect does.</summary>
    SUMMON_BUFF_BULLET = 14,

    /// <summary>Puts a buff on a unit.</summary>
    BUFF = 15,

    /// <summary>Clears the screen of monsters.</summary>
    SECKILL = 16,

    /// <summary>Draws all experience to the hero.</summary>
    MAGNET = 17,

    /// <summary>Draws all experience and coins to the hero.</summary>
    GOLD_MAGNET = 18,

    /// <summary>Gives experience.</summary>
    INCREASEEXP = 19,

    /// <summary>Gives gold.</summary>
    COIN = 20,

    /// <summary>Gives an item.</summary>
    ITEM = 21,

    /// <summary>Has no behaviour.</summary>
    MONEY = 22,

    /// <summary>Opens the lucky wheel.</summary>
    LUCKY = 23,

    /// <summary>Opens the coin reward.</summary>
    LUCKY_MONEY = 24,

    /// <summary>Has no behaviour.</summary>
    EQUIP_BOX = 25,

    /// <summary>Has no behaviour.</summary>
    ITEM_BOX = 26,

    /// <summary>A dash over a set distance.</summary>
    RUSH = 27,

    /// <summary>A run that keeps steering.</summary>
    RAMPAGE = 28,

    /// <summary>A jump to somewhere near an enemy.</summary>
    JUMP = 29,

    /// <summary>Moves the caster for a while.</summary>
    MOVE = 30,

    /// <summary>Puts the owner somewhere else.</summary>
    TELEPORT = 31,

    /// <summary>Pushes a unit away; the number is how hard.</summary>
    STRIKE = 32,

    /// <summary>Gives the chapter's gold of that rank, from 1.</summary>
    LUCKY_GOLD = 33,

    /// <summary>Shows where a skill will strike.</summary>
    SKILL_WARNING = 34,

    /// <summary>Changes bullets for the rest of the battle.</summary>
    MOD_BULLET = 35,

    /// <summary>Changes skills for the rest of the battle.</summary>
    MOD_SKILL = 36,

    /// <summary>Has no behaviour.</summary>
    MOD_EFFECT = 37,

    /// <summary>Waits for something to happen, and answers.</summary>
    CONDITION_TRIGGER = 38,

    /// <summary>Brings the caster back to life.</summary>
    REVIVE = 39,

    /// <summary>Makes the caster invincible.</summary>
    GOD_LOVE = 40,

    /// <summary>Splits the bullet that has just hit.</summary>
    BULLET_SPLIT = 41,

    /// <summary>Refills the weapon's energy.</summary>
    RESUME_WEAPON_ENERGY = 42,

    /// <summary>Answers to every kill.</summary>
    MONSTER_DIE = 43,

    /// <summary>Lightning to several enemies at once.</summary>
    CHAIN = 44,

    /// <summary>Lightning that jumps from enemy to enemy.</summary>
    LINK = 45,

    /// <summary>Pulls a unit closer; the number is how fast.</summary>
    TRACTION = 46,

    /// <summary>Opens the mystery shop.</summary>
    MYSTERY_BOX = 47,

    /// <summary>Repeats effects a number of times.</summary>
    LOOP_EXECUTE = 48,

    /// <summary>Repeats effects for a while.</summary>
    GROUP = 49,

    /// <summary>Runs effects one after the other.</summary>
    QUEUE = 50,

    /// <summary>Raises the hero's level.</summary>
    LEVEL_UP = 51,

    /// <summary>Leaves after-images.</summary>
    GHOSTING = 52,

    /// <summary>Shakes the camera.</summary>
    CAMERA_SHAKE = 53,

    /// <summary>Drops a list of pick-ups.</summary>
    DROP_ITEM = 54,

    /// <summary>Gives an item by the hourly gold of patrols.</summary>
    REWARD_PATROL_COIN = 55,

    /// <summary>Calls a monster.</summary>
    SUMMON_MONSTER = 56,

    /// <summary>Pulls the caster to the target on a hook.</summary>
    RANGER = 57,

    /// <summary>Stuns a unit.</summary>
    DIZZINESS = 58,

    /// <summary>Freezes a unit.</summary>
    FREEZE = 59,

    /// <summary>Puts a unit to sleep.</summary>
    SLEEP = 60,

    /// <summary>Smoke at the feet; the number ends the template's name.</summary>
    FOOTSMOKE = 61,

    /// <summary>The hero's entrance.</summary>
    HERO_BATTLE_SHOW = 62,

    /// <summary>Shows an alarm over the caster.</summary>
    ALARM = 63,

    /// <summary>Slows the whole game.</summary>
    SLOWTIME = 64,

    /// <summary>Shows a picture or a play of light.</summary>
    DISPLAY = 65,

    /// <summary>A field on the ground that works on the caster.</summary>
    AREA_CHECK = 66,

    /// <summary>Gives the equipment that lies there.</summary>
    RANDOM_ITEM = 67,

    /// <summary>Stops the whole game for a blink.</summary>
    CARNIVOROUSMEAT = 68,

    /// <summary>Plays a flinch.</summary>
    ANIM_HIT = 69,

    /// <summary>Digs through the ground to the hero.</summary>
    BURROW = 70,

    /// <summary>Makes a unit invisible.</summary>
    IN_VISIBLE = 71,

    /// <summary>Summons copies of the caster.</summary>
    SUMMON_PHANTOM = 72,

    /// <summary>Ends the caster.</summary>
    KILL_SELF = 73,

    /// <summary>Plays a sound.</summary>
    PLAY_SOUND = 74,

    /// <summary>Changes buffs for the rest of the battle.</summary>
    MOD_BUFF = 75,

    /// <summary>Changes how effects answer to a condition.</summary>
    MODIFY_CONDITIONPARAM = 76,

    /// <summary>Takes stacks of a buff away.</summary>
    REMOVE_BUFF = 77,

    /// <summary>Runs effects on units near the hero.</summary>
    SELECT_TARGET = 78,

    /// <summary>Holds a unit still.</summary>
    STIFFNESS = 79,

    /// <summary>Finishes a weak monster off.</summary>
    KILL_TARGET = 80,

    /// <summary>Rewards many active cards of one kind.</summary>
    MAGIC_CARD_CHECK = 81,

    /// <summary>Activates magic cards.</summary>
    ADD_MAGIC_CARD = 82,

    /// <summary>Keeps a unit alive.</summary>
    NO_DIE = 83,

    /// <summary>Makes a unit larger.</summary>
    BIG = 84,

    /// <summary>Nothing can hold the unit.</summary>
    IMMUNE_CTRL = 85,

    /// <summary>Runs effects by chance.</summary>
    RANDOM = 86,

    /// <summary>Gives a unit the look of a ghost.</summary>
    GHOST = 87,

    /// <summary>Gives the hero the look of a monster.</summary>
    TRANSFORM = 88,

    /// <summary>Gives the hero a skill.</summary>
    ADD_SKILL = 89,
}
