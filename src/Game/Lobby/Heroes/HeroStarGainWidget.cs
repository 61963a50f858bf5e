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
        WidgetOn<CompareWidget>(m_go_Damage).ShowPercent(icons.OfAttribute(now.DamageType.Type) ?? icons.OfAttribute(Attribute.DAMAGE), now.DamageType.Value, next.DamageType.Value);
        WidgetOn<CompareWidget>(m_go_Health).ShowPercent(icons.OfAttribute(Attribute.HP), now.HP, next.HP);
        WidgetOn<CompareWidget>(m_go_Level).Show(null, now.MaxLevel, next.MaxLevel);
    }
}
