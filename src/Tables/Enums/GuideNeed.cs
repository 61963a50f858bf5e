namespace GameConfig.Enum;

/// <summary>What a player must still be able to do for a tutorial step that asks for it.</summary>
public enum GuideNeed
{
    None = 0,

    /// <summary>His hero can rise by a level.</summary>
    HeroLevel = 1,

    /// <summary>He has a point for a star of the talents.</summary>
    TalentDraw = 2,

    /// <summary>The patrol has gathered something.</summary>
    PatrolFinds = 3,
}
