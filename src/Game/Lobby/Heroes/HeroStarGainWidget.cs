namespace Vexa.Game.Lobby;

/// <summary>What another star does for a hero.</summary>
public sealed partial class HeroStarGainWidget : UIWindowWidget
{
    /// <summary>Compares a number of stars with one more.</summary>
    public void Show(int heroId, int stars)
    {
        var (now, next) = (HeroModule.GetHeroStarCfg(heroId, stars)!, HeroModule.GetHeroStarCfg(heroId, stars + 1)!);
        var icons = IconMgr.Instance;
        WidgetOn<StarWidget>(m_go_Now).Level = stars;
        WidgetOn<StarWidget>(m_go_Next).Level = stars + 1;
        WidgetOn<CompareWidget>(m_go_Damage).ShowPercent(icons.OfAttribute(now.DamageType.Type) ?? icons.OfAttribute(Attribute.DAMAGE), ElementOf(now), ElementOf(next));
        WidgetOn<CompareWidget>(m_go_Health).ShowPercent(icons.OfAttribute(Attribute.HP), now.HP, next.HP);
        WidgetOn<CompareWidget>(m_go_Level).Show(null, now.MaxLevel, next.MaxLevel);
    }

    /// <summary>How much harder he hits with his element. The star's own figure is a share of what he was born with.</summary>
    private static float ElementOf(HeroStarCfg star) => HeroModule.GetLevelAttribute(star.HeroId, star.StarLv, 0)[star.DamageType.Type];
}
