/*
 * Shows the price and gains of a hero's next star and buys it on a tap. Display stores the hero ID
 * for OnClickOK and repaints everything from the hero's current data. After a success the
 * celebration window opens as well.
 */
namespace Vexa.Game.Lobby;

/// <summary>Lights up a hero's next star.</summary>
public partial class LandscapeHeroUpgradeStarView : DialogView
{
    private int heroID;

    public void Display(int heroID)
    {
        this.heroID = heroID;
        var hero = GameDataManager.Instance.HeroModule.GetHeroInfo(heroID)!;
        var isMax = HeroModule.CheckMaxStar(hero);
        m_go_hero_skeleton.Get<HeroStand>()!.ShowHero(heroID);
        m_text_level_max.Node.Active = isMax;
        m_go_level_ctrl.Active = m_btn_ok.Node.Active = !isMax;
        // At the highest star there is no further price or gain to look up, and the controls for
        // them are hidden.
        if (isMax)
            return;
        m_btn_ok.Node.Find("redot")!.Active = HeroModule.EnabledUpgradeStar(hero);
        this.ShowPrices(m_go_cost1, HeroModule.GetUpgradeStarCost(heroID, hero.HeroStar));
        WidgetOn<HeroStarGainWidget>(m_go_Gains).Show(heroID, hero.HeroStar);
    }

    protected override void OnRegisterEvent()
    {
        m_btn_Close.Clicked.Add(Close);
        m_btn_ok.Clicked.Add(OnClickOK);
    }

    private void OnClickOK()
    {
        if (GameDataManager.Instance.HeroModule.UpgradeStar(heroID) == HeroUpgradeResult.Success)
        {
            UIManager.Instance.ShowWindow<LandscapeHeroUpgradeStarSucView>(view => view.Display(heroID));
            PlaySound("Lobby/Sound_HeroStarLv");
        }
        // Runs after a failure too, so the window matches the hero's data whatever the result was.
        Display(heroID);
    }
}
