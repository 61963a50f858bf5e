using GameConfig.Declaring;

namespace Vexa.Game.Player;

/// <summary>The saved heroes.</summary>
public sealed class HeroData : IModuleData
{
    /// <summary>In the order in which they joined.</summary>
    public List<OneHeroData> HeroList { get; set; } = [];
    [Row(nameof(Tables.TbHeroSkin))]
    public List<int> SkinList { get; set; } = [];

    /// <summary>Place of the current hero in the list.</summary>
    public int CurrentIndex { get; set; }
}
