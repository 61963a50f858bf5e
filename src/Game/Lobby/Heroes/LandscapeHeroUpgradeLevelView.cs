/*
 * Shows one hero's level, the price of the next and what it gains, and repaints itself after each
 * successful upgrade. Display is the entry point: it stores the hero ID that the click handlers
 * use later, so it must run before any of them. A hero who has reached his star's cap is sent on
 * to the star window. A subclass can turn on the way to the reset window through OffersReset.
 */
namespace Vexa.Game.Lobby;

/// <summary>Raises a hero by a level with each tap, until he needs another star.</summary>
public partial class LandscapeHeroUpgradeLevelView : DialogView
{
    private int heroID;

    /// <summary>Whether a hero can give his levels back here.</summary>
    protected virtual bool OffersReset => false;

    public void Display(int heroID)
    {
        this.heroID = heroID;
        // The hero must have joined already; his data is read below without a null check.
        var hero = GameDataManager.Instance.HeroModule.GetHeroInfo(heroID)!;
        var (isMax, isAtCap) = (HeroModule.CheckMaxLevel(hero), HeroModule.CheckLimitLevel(hero));
        m_go_hero_skeleton.Get<HeroStand>()!.ShowHero(heroID, "show");
        // HeroLevel counts from 0, while ShowAll compares with unlock levels that count from 1.
        HeroSkillWidget.ShowAll(this, m_rect_content, heroID, hero.HeroLevel + 1);
        m_text_level_max.Node.Active = isMax;
        // The maximum outranks the cap: at both, only the maximum notice shows, without a star
        // button that could not help.
        m_text_level_limit.Node.Active = m_btn_star.Node.Active = isAtCap && !isMax;
        m_go_level_ctrl.Active = m_btn_ok.Node.Active = !isAtCap && !isMax;
        m_btn_reset.Node.Active = OffersReset && hero.HeroLevel > HeroModule.GetMinLevel(heroID);
        m_btn_star.Node.Find("redot")!.Active = HeroModule.EnabledUpgradeStar(hero);
        m_btn_ok.Node.Find("redot")!.Active = HeroModule.EnabledUpgradeLevel(hero);
        // No next level can be bought here, so prices and gains are not computed.
        if (isAtCap || isMax)
            return;
        this.ShowPrices(m_go_cost1, HeroModule.GetUpgradeLevelCost(HeroModule.GetRealLevelRank(hero)));
        ShowGains(hero);
    }

    protected override void OnRegisterEvent()
    {
        m_btn_Close.Clicked.Add(Close);
        m_btn_ok.Clicked.Add(OnClickOK);
        m_btn_star.Clicked.Add(OnClickStar);
        m_btn_reset.Clicked.Add(OnClickReset);
    }

    private void ShowGains(OneHeroData hero)
    {
        var now = HeroModule.GetOwnStrength(heroID, hero.HeroStar, hero.HeroLevel);
        var next = HeroModule.GetOwnStrength(heroID, hero.HeroStar, hero.HeroLevel + 1);
        var (icons, cap) = (IconMgr.Instance, HeroModule.GetMaxLevel(heroID, hero.HeroStar));
        // Both sides are shifted by one for display: a stored level of 4 reads as 5 now and 6
        // next.
        WidgetOn<CompareWidget>(m_go_Level).Show(null, GameUITool.FormatLevel(hero.HeroLevel + 1), "1", GameUITool.FormatLevel(hero.HeroLevel + 2, cap));
        WidgetOn<CompareWidget>(m_go_Damage).Show(icons.OfAttribute(Attribute.DAMAGE), now.Damage, next.Damage);
        WidgetOn<CompareWidget>(m_go_Health).Show(icons.OfAttribute(Attribute.HP), now.Health, next.Health);
    }

    private void OnClickOK()
    {
        // On any other result the window stays as it was, with no animation or sound.
        if (GameDataManager.Instance.HeroModule.UpgradeLevel(heroID) != HeroUpgradeResult.Success)
            return;
        Display(heroID);
        m_go_hero_skeleton.Get<HeroStand>()!.Play("show");
        PlaySound("Lobby/Sound_HeroUpLv");
    }

    private void OnClickReset()
    {
        Close();
        UIManager.Instance.ShowWindow<LandscapeHeroResetLevelView>(view => view.Display(heroID));
    }

    private void OnClickStar()
    {
        Close();
        UIManager.Instance.ShowWindow<LandscapeHeroUpgradeStarView>(view => view.Display(heroID));
    }
}
