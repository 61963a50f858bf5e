namespace GameConfig.Enum;

/// <summary>What holds for a whole run rather than for a unit.</summary>
public enum AttributeGlobal
{
    /// <summary>Speed of monsters.</summary>
    PRE_MONSTER_SPEED = 0,

    /// <summary>Chance that experience drops.</summary>
    PRE_DROP_EXP = 1,

    /// <summary>Chance that experience is sprinkled.</summary>
    PRE_GEN_BOX = 2,

    /// <summary>Health of monsters.</summary>
    PRE_MONSTER_HP = 3,

    /// <summary>Damage of monsters.</summary>
    PRE_MONSTER_DAMAGE = 4,

    /// <summary>Width of the lit circle.</summary>
    DRAK_RANGE = 5,

    /// <summary>More bosses.</summary>
    EXT_BOSS_AMOUNT = 6,

    /// <summary>Extras from boxes.</summary>
    PRE_BOX_DROP = 7,

    /// <summary>Extra equipment.</summary>
    PRE_DROP_EQUIP = 8,

    /// <summary>Extra coins.</summary>
    PRE_DROP_COIN = 9,

    /// <summary>Extra drawings.</summary>
    PRE_DROP_DRAWING = 10,

    /// <summary>More seconds a wave.</summary>
    EXT_WAVE_TIME = 11,
}
