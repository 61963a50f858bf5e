namespace GameConfig.Enum;

/// <summary>Events that effects can wait for.</summary>
public enum EffectConditionType
{
    /// <summary>Monsters were killed.</summary>
    [Row(nameof(Tables.InEffectCondKills))]
    KILLS = 0,

    /// <summary>The hero's side was hurt.</summary>
    [Row(nameof(Tables.InEffectCondHurt))]
    HURT = 1,

    /// <summary>Elites or bosses were killed.</summary>
    [Row(nameof(Tables.InEffectCondSpecialKills))]
    SPECIAL_KILLS = 2,

    /// <summary>Somebody revived.</summary>
    [Row(nameof(Tables.InEffectCondRevive))]
    REVIVE = 3,

    /// <summary>An enemy is about to be hurt.</summary>
    [Row(nameof(Tables.InEffectCondHP))]
    TARGET_HP = 4,

    /// <summary>The hero's health changed.</summary>
    [Row(nameof(Tables.InEffectCondHP))]
    SELF_HP = 5,

    /// <summary>The hero lost a buff.</summary>
    [Row(nameof(Tables.InEffectCondBuff))]
    REMOVE_BUFF = 6,

    /// <summary>The hero got a buff.</summary>
    [Row(nameof(Tables.InEffectCondBuff))]
    GET_BUFF = 7,

    /// <summary>The hero healed himself.</summary>
    CURE = 8,

    /// <summary>The hero moves.</summary>
    MOVE = 9,

    /// <summary>The weapon struck.</summary>
    [Row(nameof(Tables.InEffectCondWeaponAttack))]
    WEAPON_ATTACK = 10,

    /// <summary>A bullet killed.</summary>
    [Row(nameof(Tables.InEffectCondBulletKills))]
    BULLET_KILLS = 11,

    /// <summary>A wave began.</summary>
    WAVE_START = 12,

    /// <summary>A wave ended.</summary>
    WAVE_SETTLE = 13,

    /// <summary>The hero cast a skill of his own.</summary>
    CAST_HERO_SKILL = 14,

    /// <summary>The hero stood still for another second.</summary>
    [Row(nameof(Tables.InEffectCondStand))]
    KEEP_STAND = 15,

    /// <summary>A hero's bullet hit.</summary>
    [Row(nameof(Tables.InEffectCondHit))]
    HIT_ENTITY = 16,

    /// <summary>A hero's bullet hit critically.</summary>
    [Row(nameof(Tables.InEffectCondHit))]
    HIT_PRO_ENTITY = 17,

    /// <summary>A hero's bullet hit.</summary>
    [Row(nameof(Tables.InEffectCondHit))]
    HIT_BUFF_ENTITY = 18,

    /// <summary>The hero's normal attack was cast.</summary>
    [Row(nameof(Tables.InEffectCondCastSkill), OrNone = true)]
    CAST_DEF = 19,

    /// <summary>An active skill was cast.</summary>
    [Row(nameof(Tables.InEffectCondCastSkill), OrNone = true)]
    CAST_SKILL = 20,

    /// <summary>An enemy got a buff.</summary>
    [Row(nameof(Tables.InEffectCondEnemyGet))]
    ENEMY_ADD_BUFF = 21,

    /// <summary>A magic card became active.</summary>
    MAGIC_CARD_ACTIVE = 22,

    /// <summary>The hero summoned somebody.</summary>
    [Row(nameof(Tables.InEffectCallFriend), OrNone = true)]
    CALL_FRIEND = 23,

    /// <summary>Somebody summoned left; nothing can wait for it.</summary>
    [Unused]
    CALL_FRIEND_LEAVE = 24,
}
