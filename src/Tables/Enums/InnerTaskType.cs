namespace GameConfig.Enum;

/// <summary>Tasks within a battle; the numbers are those of the row's targets.</summary>
public enum InnerTaskType
{
    /// <summary>Win.</summary>
    PASS_LEVEL = 0,

    /// <summary>Raise skill group 0 to level 1.</summary>
    LEARN_SKILL = 1,

    /// <summary>Kill so many monsters.</summary>
    KILL_MONSTER_AMOUNT = 2,

    /// <summary>Stand unhurt for so long.</summary>
    KEEP_STAND_NO_HURT = 3,

    /// <summary>Break so many boxes.</summary>
    DESTROY_BOX = 4,

    /// <summary>Win without a revive.</summary>
    NO_REVIVE_PASS_LEVEL = 5,

    /// <summary>Kill boss 0 with at least 1 percent of health.</summary>
    KILL_BOSS_CHECK_HP = 6,

    /// <summary>Win with so many advanced skills.</summary>
    CHECK_SUPER_SKILL_PASS_LEVEL = 7,

    /// <summary>With skill group 0, kill boss 1.</summary>
    KILL_BOSS_CHECK_SKILL = 8,

    /// <summary>Heal so much.</summary>
    CURE_HP = 9,

    /// <summary>Visit the mystery shop so often.</summary>
    REWARD_MYSTERY = 10,

    /// <summary>Kill so many while standing.</summary>
    KILL_MONSTER_STAND = 11,

    /// <summary>Kill so many while moving.</summary>
    KILL_MONSTER_MOVE = 12,

    /// <summary>Within 0 seconds, kill boss 1.</summary>
    KILL_BOSS_TIME = 13,

    /// <summary>So often (0), use item 1.</summary>
    USE_ITEM = 14,

    /// <summary>Win within so many seconds.</summary>
    TIME_PASS = 15,
}
