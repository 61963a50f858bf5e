/*
 * SetInfo fills the window for one hero and ShowWay leaves just one of three buttons visible.
 * Whichever it is gets the same action, Unlock, which welcomes the hero, lets the caller refresh,
 * and closes the window before any rewards are shown.
 */
namespace Vexa.Game.Lobby;

/// <summary>Offers a hero: for money, for a price, or because the player has come far enough.</summary>
public partial class LandscapeHeroPurchaseView : PopupView
{
    public void SetInfo(int heroId, Action? refreshAction = null)
    {
        var hero = TableManager.Instance.Config.TbHeroInfo[heroId];
        m_go_hero_skeleton.Get<HeroStand>()!.ShowHero(heroId);
        // Levels are stored from zero, so a DefaultLevel of 0 is shown as level 1.
        m_text_name.Text = $"{GameUITool.FormatLevel(hero.DefaultLevel + 1)}  {LocalizationMgr.Instance.GetText(hero.Name)}";
        m_text_title.SetLocalText(hero.JobName);
        m_text_desc.SetLocalText(hero.Desc);
        WidgetOn<StarWidget>(m_go_star).Level = hero.DefaultStar;
        m_go_rewardBg.Active = hero.UnlockPack.Length > 0;
        this.ShowRewards(m_rect_reward_root, hero.UnlockPack);
        // The video area stays hidden when the hero has no video, when the player component is
        // missing, or when Play does not return true.
        m_go_video.Active = hero.PreviewVideo > 0 && m_go_video.Get<MoviePlayer>()?.Play(hero.PreviewVideo, looping: true) == true;
        ShowWay(hero, () => Unlock(hero, refreshAction));
    }

    protected override void OnRegisterEvent() => m_btn_Close.Clicked.Add(Close);

    private void ShowWay(HeroInfoCfg hero, Action unlock)
    {
        // Money comes before a price: a hero with both a product and props is offered only for
        // money. With neither he is free.
        var isForMoney = hero.ActivateProduct > 0;
        var hasPrice = !isForMoney && hero.ActivateProp.Length > 0;
        m_btn_buypro.Node.Active = isForMoney;
        m_btn_unlock_prop.Node.Active = hasPrice;
        m_btn_free.Node.Active = !isForMoney && !hasPrice;
        if (isForMoney)
        {
            var button = m_btn_buypro.Get<ProductButton>()!;
            button.SetProductId(hero.ActivateProduct);
            button.SetRewardAction(unlock);
        }
        else if (hasPrice)
        {
            var button = m_btn_unlock_prop.Get<PropCostButton>()!;
            // Only the first prop is asked for; hasPrice makes sure that there is one.
            button.SetPropPerice(hero.ActivateProp[0]);
            button.SetRewardAction(unlock);
        }
        m_btn_free.Clicked.Clear();
        m_btn_free.Clicked.Add(unlock);
    }

    private void Unlock(HeroInfoCfg hero, Action? refreshAction)
    {
        // One who was bought for money is here already.
        GameDataManager.Instance.HeroModule.Welcome(hero);
        // Runs after Welcome, so that what the caller redraws can already take the new hero into
        // account.
        refreshAction?.Invoke();
        Close();
        if (hero.UnlockPack.Length > 0)
            UIManager.Instance.ShowWindow<LandscapePropRewardView>();
    }
}
