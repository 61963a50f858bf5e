namespace Vexa.Game.Player;

/// <summary>A hero that a player owns.</summary>
public sealed class OneHeroData
{
    public int ID { get; set; }
    public int CurrentSkinId { get; set; }
    public int HeroStar { get; set; }

    /// <summary>Counted from 0; screens show one more.</summary>
    public int HeroLevel { get; set; }

    /// <summary>Learnt skills and their levels.</summary>
    public Dictionary<int, int> activeSkillDic { get; set; } = [];

    /// <summary>The skill in each slot; 0 for none.</summary>
    public Dictionary<int, int> equipActiveSkills { get; set; } = [];
}
