/*
 * Opened after a successful star upgrade, it shows the hero and what the star brought him.
 */
namespace Vexa.Game.Lobby;

/// <summary>Celebrates a hero's new star.</summary>
public partial class LandscapeHeroUpgradeStarSucView : UIWindow
{
    public override string UIPath => "Lobby/View/";

    public override UIWindowType GetWindowType() => UIWindowType.WindowTop;

    public override MaskType GetModalType() => MaskType.NormalHaveClose;

    public void Display(int heroID)
    {
        var stars = GameDataManager.Instance.HeroModule.GetHeroInfo(heroID)!.HeroStar;
        m_go_HeroSkeletonAnm.Get<HeroStand>()!.ShowHero(heroID, "show");
        // HeroStar already includes the new star, so one is subtracted to compare from before: a
        // hero now at 4 is shown rising from 3.
        WidgetOn<HeroStarGainWidget>(m_go_Gains).Show(heroID, stars - 1);
    }

    protected override void OnRegisterEvent() => m_btn_ChapterEffect.Clicked.Add(Close);
}
