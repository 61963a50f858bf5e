namespace GameConfig.Enum;

/// <summary>What an effect does.</summary>
public enum EffectType
{
    /// <summary>A hit.</summary>
    [Row(nameof(Tables.InEffectDamage))]
    DAMAGE = 0,

    /// <summary>A heal.</summary>
    [Row(nameof(Tables.InEffectCure))]
    CURE = 1,

    [Unused]
    SUCK = 2,

    /// <summary>Shoots volleys in one direction.</summary>
    [Row(nameof(Tables.InEffectEmitterLine))]
    EMI_LINE = 3,

    /// <summary>Drops bullets all over the view.</summary>
    [Row(nameof(Tables.InEffectEmitterPoint))]
    EMI_POINT = 4,

    /// <summary>Shoots a ring.</summary>
    [Row(nameof(Tables.InEffectEmitterCircle))]
    EMI_CIRLCE = 5,

    /// <summary>Shoots at enemies near the owner.</summary>
    [Row(nameof(Tables.InEffectEmitterLocked))]
    EMI_LOCKED = 6,

    /// <summary>Shoots from a fixed point of the view.</summary>
    [Row(nameof(Tables.InEffectEmitterFixedPoint))]
    EMI_FIXED = 7,

    /// <summary>Drops bullets around the owner.</summary>
    [Row(nameof(Tables.InEffectEmitterRange))]
    EMI_RANGE = 8,

    /// <summary>Changes an attribute of a unit.</summary>
    [Row(nameof(Tables.InEffectModifyAttribute))]
    MOD_ATTR = 9,

    /// <summary>Changes an attribute, stronger with each wave.</summary>
    [Row(nameof(Tables.InEffectModifyAttributeWave))]
    MOD_ATTR_WAVE = 10,

    /// <summary>Changes something that holds for the whole run.</summary>
    [Row(nameof(Tables.InEffectModifyAttributeGlobal))]
    MOD_ATTR_GLOBAL = 11,

    /// <summary>Calls a companion.</summary>
    [Row(nameof(Tables.InFollower))]
    SUMMON_FOLLOWER = 12,

    /// <summary>Makes a single bullet.</summary>
    [Row(nameof(Tables.InBullet))]
    SUMMON_BULLET = 13,

    /// <summary>Makes a bullet that goes when the effect does.</summary>
    [Row(nameof(Tables.InBullet))]
    SUMMON_BUFF_BULLET = 14,

    /// <summary>Puts a buff on a unit.</summary>
    [Row(nameof(Tables.InEffectBuff))]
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
    [Row(nameof(Tables.TbExternalPropItem))]
    ITEM = 21,

    [Unused]
    MONEY = 22,

    /// <summary>Opens the lucky wheel.</summary>
    LUCKY = 23,

    /// <summary>Opens the coin reward.</summary>
    LUCKY_MONEY = 24,

    [Unused]
    EQUIP_BOX = 25,

    [Unused]
    ITEM_BOX = 26,

    /// <summary>A dash over a set distance.</summary>
    [Row(nameof(Tables.InEffectRush))]
    RUSH = 27,

    /// <summary>A run that keeps steering.</summary>
    [Row(nameof(Tables.InEffectRampage))]
    RAMPAGE = 28,

    /// <summary>A jump to somewhere near an enemy.</summary>
    [Row(nameof(Tables.InEffectJump))]
    JUMP = 29,

    /// <summary>Moves the caster for a while.</summary>
    [Row(nameof(Tables.InEffectMove))]
    MOVE = 30,

    /// <summary>Puts the owner somewhere else.</summary>
    [Row(nameof(Tables.InEffectTeleport))]
    TELEPORT = 31,

    /// <summary>Pushes a unit away; the number is how hard.</summary>
    STRIKE = 32,

    /// <summary>Gives the chapter's gold of that rank, from 1.</summary>
    LUCKY_GOLD = 33,

    /// <summary>Shows where a skill will strike.</summary>
    [Row(nameof(Tables.InEffectSkillWarning))]
    SKILL_WARNING = 34,

    /// <summary>Changes bullets for the rest of the battle.</summary>
    [Row(nameof(Tables.InEffectModifyBullet))]
    MOD_BULLET = 35,

    /// <summary>Changes skills for the rest of the battle.</summary>
    [Row(nameof(Tables.InEffectModifySkill))]
    MOD_SKILL = 36,

    [Unused]
    MOD_EFFECT = 37,

    /// <summary>Waits for something to happen, and answers.</summary>
    [Row(nameof(Tables.InEffectConditionTrigger))]
    CONDITION_TRIGGER = 38,

    /// <summary>Brings the caster back to life.</summary>
    [Row(nameof(Tables.InEffectRevive))]
    REVIVE = 39,

    /// <summary>Makes the caster invincible.</summary>
    GOD_LOVE = 40,

    /// <summary>Splits the bullet that has just hit.</summary>
    [Row(nameof(Tables.InEffectBulletSplit))]
    BULLET_SPLIT = 41,

    /// <summary>Refills the weapon's energy.</summary>
    RESUME_WEAPON_ENERGY = 42,

    /// <summary>Answers to every kill.</summary>
    [Row(nameof(Tables.InEffectMonsterDie))]
    MONSTER_DIE = 43,

    /// <summary>Lightning to several enemies at once.</summary>
    [Row(nameof(Tables.InEffectChain))]
    CHAIN = 44,

    /// <summary>Lightning that jumps from enemy to enemy.</summary>
    [Row(nameof(Tables.InEffectLink))]
    LINK = 45,

    /// <summary>Pulls a unit closer; the number is how fast.</summary>
    TRACTION = 46,

    /// <summary>Opens the mystery shop.</summary>
    MYSTERY_BOX = 47,

    /// <summary>Repeats effects a number of times.</summary>
    [Row(nameof(Tables.InEffectLoopExecute))]
    LOOP_EXECUTE = 48,

    /// <summary>Repeats effects for a while.</summary>
    [Row(nameof(Tables.InEffectGroup))]
    GROUP = 49,

    /// <summary>Runs effects one after the other.</summary>
    [Row(nameof(Tables.InEffectQueue))]
    QUEUE = 50,

    /// <summary>Raises the hero's level.</summary>
    LEVEL_UP = 51,

    /// <summary>Leaves after-images.</summary>
    GHOSTING = 52,

    /// <summary>Shakes the camera.</summary>
    [Row(nameof(Tables.InEffectCamera))]
    CAMERA_SHAKE = 53,

    /// <summary>Drops a list of pick-ups.</summary>
    [Row(nameof(Tables.InDrop))]
    DROP_ITEM = 54,

    /// <summary>Gives an item by the hourly gold of patrols.</summary>
    [Row(nameof(Tables.TbExternalPropItem))]
    REWARD_PATROL_COIN = 55,

    /// <summary>Calls a monster.</summary>
    [Row(nameof(Tables.InMonster))]
    SUMMON_MONSTER = 56,

    /// <summary>Pulls the caster to the target on a hook.</summary>
    RANGER = 57,

    /// <summary>Stuns a unit.</summary>
    [Row(nameof(Tables.InEffectDizzinees))]
    DIZZINESS = 58,

    /// <summary>Freezes a unit.</summary>
    [Row(nameof(Tables.InEffectFreez))]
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
    [Row(nameof(Tables.InEffectResource), OrNone = true)]
    DISPLAY = 65,

    /// <summary>A field on the ground that works on the caster.</summary>
    [Row(nameof(Tables.InEffectAreaCheck))]
    AREA_CHECK = 66,

    /// <summary>Gives the equipment that lies there.</summary>
    RANDOM_ITEM = 67,

    /// <summary>Stops the whole game for a blink.</summary>
    [Row(nameof(Tables.InEffectCarnivorousMeat))]
    CARNIVOROUSMEAT = 68,

    /// <summary>Plays a flinch.</summary>
    ANIM_HIT = 69,

    /// <summary>Digs through the ground to the hero.</summary>
    BURROW = 70,

    /// <summary>Makes a unit invisible.</summary>
    IN_VISIBLE = 71,

    /// <summary>Summons copies of the caster.</summary>
    [Row(nameof(Tables.InEffectPhantom))]
    SUMMON_PHANTOM = 72,

    /// <summary>Ends the caster.</summary>
    KILL_SELF = 73,

    /// <summary>Plays a sound.</summary>
    [Row(nameof(Tables.InEffectPlaySound))]
    PLAY_SOUND = 74,

    /// <summary>Changes buffs for the rest of the battle.</summary>
    [Row(nameof(Tables.InEffectModifyBuff))]
    MOD_BUFF = 75,

    /// <summary>Changes how effects answer to a condition.</summary>
    [Row(nameof(Tables.InEffectModifyConditionParam))]
    MODIFY_CONDITIONPARAM = 76,

    /// <summary>Takes stacks of a buff away.</summary>
    [Row(nameof(Tables.InEffectBuff))]
    REMOVE_BUFF = 77,

    /// <summary>Runs effects on units near the hero.</summary>
    [Row(nameof(Tables.InEffectSelect))]
    SELECT_TARGET = 78,

    /// <summary>Holds a unit still.</summary>
    [Row(nameof(Tables.InEffectStiffness))]
    STIFFNESS = 79,

    /// <summary>Finishes a weak monster off.</summary>
    [Row(nameof(Tables.InEffectKillTarget))]
    KILL_TARGET = 80,

    /// <summary>Rewards many active cards of one kind.</summary>
    [Row(nameof(Tables.InEffectMagicCardCheck))]
    MAGIC_CARD_CHECK = 81,

    /// <summary>Activates magic cards.</summary>
    [Row(nameof(Tables.InEffectFaceAddMagicCard))]
    ADD_MAGIC_CARD = 82,

    /// <summary>Keeps a unit alive.</summary>
    NO_DIE = 83,

    /// <summary>Makes a unit larger.</summary>
    BIG = 84,

    /// <summary>Nothing can hold the unit.</summary>
    IMMUNE_CTRL = 85,

    /// <summary>Runs effects by chance.</summary>
    [Row(nameof(Tables.InEffectRandom))]
    RANDOM = 86,

    /// <summary>Gives a unit the look of a ghost.</summary>
    GHOST = 87,

    /// <summary>Gives the hero the look of a monster.</summary>
    [Row(nameof(Tables.InMonster))]
    TRANSFORM = 88,

    /// <summary>Gives the hero a skill.</summary>
    [Row(nameof(Tables.InSkill))]
    ADD_SKILL = 89,
}
