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

    /// <summary>The current hero himself; 0 in old saves.</summary>
    public int CurrentID { get; set; }

    /// <summary>An update may have taken away one who stood before him.</summary>
    public void OnInit()
    {
        if (HeroList.FindIndex(hero => hero.ID == CurrentID) is >= 0 and var place)
            CurrentIndex = place;
    }
}
