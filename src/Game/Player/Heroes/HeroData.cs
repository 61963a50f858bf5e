namespace Vexa.Game.Player;

/// <summary>The saved heroes.</summary>
public sealed class HeroData : IModuleData
{
    /// <summary>In the order in which they joined.</summary>
    public List<OneHeroData> HeroList { get; set; } = [];
    public List<int> SkinList { get; set; } = [];

    /// <summary>Place of the current hero in the list.</summary>
    public int CurrentIndex { get; set; }
}
