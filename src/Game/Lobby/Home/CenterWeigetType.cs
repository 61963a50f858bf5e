namespace Vexa.Game.Lobby;

/// <summary>The places that the lobby leads to.</summary>
public enum CenterWeigetType
{
    Shop = 0,
    Equipment = 1,
    Combat = 2,
    ActivityChallenge = 3,
    TalentNew = 4,
    Setting = 5,
    Hero = 6,
    ShengWu = 7,
    ActiveSkill = 8,
    Map = 9,
    AreaChapterMap = 10,
}
