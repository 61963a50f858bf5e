namespace Vexa.Game.Flow;

/// <summary>The procedures of a battle: one is current, the others wait below it or for their event.</summary>
public enum GameProcedureDefine
{
    None = 0,

    /// <summary>The level runs.</summary>
    Normal = 1,
    Pause = 2,

    /// <summary>A skill is picked.</summary>
    LevelUp = 3,

    /// <summary>The level waits for a boss to fall.</summary>
    Boss = 4,
    Failed = 5,

    /// <summary>The victory is settled.</summary>
    Reward = 6,
    RewardSkill = 7,
    RewardCoin = 8,

    /// <summary>The hero may come back.</summary>
    HeroDie = 9,
    Shop = 10,
    Bag = 11,
    DaliyChallenge = 12,
    DaliyChallengeSettle = 13,
    Task = 14,

    /// <summary>The level waits for a wave to fall.</summary>
    WaveMonster = 15,
    Teleport = 16,

    /// <summary>The level waits for the hero at a place.</summary>
    WaitPlayerToTrigger = 17,
    HeroEquip = 18,
    TutorialMask = 19,

    /// <summary>A magic card is woken.</summary>
    SkillView = 20,
    LandscapeInMapView = 21,

    /// <summary>Only holds the fight, for a window that somebody else opens.</summary>
    LandscapeInMap2View = 22,
}
