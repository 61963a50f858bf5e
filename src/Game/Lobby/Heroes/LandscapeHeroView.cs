/*
 * Shows one hero in full beside a row of all heroes, with currentHeroInfoCfg deciding which.
 * OnCreate starts with the hero in battle; a tap in the row goes through Choose to RefreshAll,
 * which swaps the configuration and calls Refresh. Refresh reads the joined hero's data, or the
 * table's defaults if he has not joined, and passes it to the Show methods for figure, row,
 * attributes and buttons. The button handlers read HeroId when tapped, so registering them once is
 * enough for whichever hero is shown.
 */
namespace Vexa.Game.Lobby;

/// <summary>All heroes, one of them on his dais: what he can do, and the ways to make him stronger.</summary>
public partial class LandscapeHeroView : UIWindow
{
    private const int SkillSlots = 4;

    private HeroInfoCfg currentHeroInfoCfg = null!;
    /// <summary>
    /// The stars now on display. PreviewStar may move it away from the real count, and Refresh sets
    /// it back.
    /// </summary>
    private int currentStar;

    public override string UIPath => "Lobby/View/";

    public override UIWindowType GetWindowType() => UIWindowType.WindowTop;

    public override MaskType GetModalType() => MaskType.NoneType;

    public override UIAnimation DefaultUIAnimation => UIAnimation.None;

    private static HeroModule module => GameDataManager.Instance.HeroModule;

    private int HeroId => currentHeroInfoCfg.ID;

    /// <summary>Offers to look at a hero with more or fewer stars before he has joined.</summary>
    public bool enableShowPreview
    {
        // Reading one button is enough, because the setter gives both the same state.
        get => m_btn_add_star.Node.Active;
        set => m_btn_sub_star.Node.Active = m_btn_add_star.Node.Active = value;
    }

    /// <summary>Puts another hero onto the dais.</summary>
    public void RefreshAll(int heroId)
    {
        currentHeroInfoCfg = TableManager.Instance.Config.TbHeroInfo[heroId];
        Refresh();
    }

    protected override void OnRegisterEvent()
    {
        m_btn_back.Clicked.Add(Close);
        this.ShowTabs(m_go_Tabs, m_go_HeroPanel, m_go_SkillPanel);
        m_btn_max_star.Clicked.Add(() => UIManager.Instance.ShowWindow<HeroMaxStarPreView>());
        m_btn_SkinBtn.Clicked.Add(() => UIManager.Instance.ShowWindow<LandscapeHeroSkinView>(view => view.SetCurrSelectHero(HeroId)));
        m_btn_upgrade_level.Clicked.Add(() => UIManager.Instance.ShowWindow<LandscapeHeroUpgradeLevelView>(view => view.Display(HeroId)));
        m_btn_upgrade_star.Clicked.Add(() => UIManager.Instance.ShowWindow<LandscapeHeroUpgradeStarView>(view => view.Display(HeroId)));
        m_btn_unlock_product.Clicked.Add(Offer);
        m_btn_sub_star.Clicked.Add(() => PreviewStar(currentStar - 1));
        m_btn_add_star.Clicked.Add(() => PreviewStar(currentStar + 1));
        m_btn_invite.Clicked.Add(() => module.InviteHero(HeroId));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // Must come before PaintWith is given Refresh, since Refresh and HeroId both dereference
        // this field.
        currentHeroInfoCfg = TableManager.Instance.Config.TbHeroInfo[module.GetCurrentHeroInfo().ID];
        PaintWith(Refresh, module);
        TAMgr.Track(TAEventName.hero_enter);
    }

    protected override void OnDestroy()
    {
        // Listeners are told of a hero change whenever this window goes away, whether or not
        // anything was altered.
        EventMgr.Send(ModuleEvent.HeroChange);
        base.OnDestroy();
    }

    /// <summary>
    /// A chapter of 0 sets no condition. Otherwise the unlocked chapter must lie beyond it: with
    /// ActivateChapter 3, the hero is out of reach while GetUnLockChapterId gives 3 and within
    /// reach at 4.
    /// </summary>
    private static bool IsOutOfReach(HeroInfoCfg hero) =>
        hero.ActivateChapter > 0 && hero.ActivateChapter >= GameDataManager.Instance.AreaChapterModule.GetUnLockChapterId();

    private void Refresh()
    {
        var hero = module.GetHeroInfo(HeroId);
        // Stored levels count from 0, hence the level + 1 wherever one is displayed or compared
        // with an unlock level.
        var (star, level) = hero is null ? (currentHeroInfoCfg.DefaultStar, currentHeroInfoCfg.DefaultLevel) : (hero.HeroStar, hero.HeroLevel);
        ShowFigure();
        ShowHeroes();
        m_text_SelectHero.SetLocalText(currentHeroInfoCfg.Name);
        m_img_jobIcon.Sprite = IconMgr.Instance.Common.Get($"job{(int)currentHeroInfoCfg.JobType}");
        m_text_desc_1.SetLocalText(currentHeroInfoCfg.Desc);
        m_text_skinQuality.Text = currentHeroInfoCfg.Score;
        m_text_hero_level.Text = GameUITool.FormatLevel(level + 1, HeroModule.GetMaxLevel(HeroId, star));
        WidgetOn<StarWidget>(m_tf_star).Level = currentStar = star;
        ShowAttributes(star, level);
        // Positions start at 1: they complete the node names and are also the keys under which a
        // hero's equipped skills are stored.
        for (var pos = 1; pos <= SkillSlots; pos++)
            WidgetOn<HeroSkillBtnWidget>(m_go_SkillArea.Find($"#HeroSkillBtnWidget{pos}")!).Display(pos, HeroId);
        HeroSkillWidget.ShowAll(this, m_rect_content, HeroId, level + 1);
        ShowWays(hero);
    }

    private void PreviewStar(int star)
    {
        // Heroes who have joined keep their real stars. For the others the value stays between
        // DefaultStar and the maximum, so a tap on minus at DefaultStar changes nothing. Only the
        // star row follows the preview; the attributes keep the values from Refresh.
        if (!module.HasHero(HeroId))
            WidgetOn<StarWidget>(m_tf_star).Level = currentStar = Math.Clamp(star, currentHeroInfoCfg.DefaultStar, HeroModule.GetMaxStar(HeroId));
    }

    private void ShowFigure()
    {
        // Without a true result from ShowHero the two sounds are skipped, so not every repaint has
        // to play them.
        if (!m_go_hero_skeleton.Get<HeroStand>()!.ShowHero(HeroId, "show"))
            return;
        var job = (int)currentHeroInfoCfg.JobType;
        PlaySound($"Lobby/ad_hero{job}_create");
        PlaySound($"Lobby/ad_hero{job}_create2");
    }

    private void ShowAttributes(int star, int level)
    {
        var (damage, health) = HeroModule.GetOwnStrength(HeroId, star, level);
        WidgetOn<HeroAttributeWidget>(m_go_Health).Display(Attribute.HP, health);
        WidgetOn<HeroAttributeWidget>(m_go_Damage).Display(Attribute.DAMAGE, damage);
    }

    private void ShowHeroes()
    {
        ShowRow<HeroSelectWidget, HeroInfoCfg>(m_rect_hero_root, TableManager.Instance.Config.TbHeroInfo.DataList, (cell, hero) =>
        {
            // Both conditions are needed: a hero out of reach without LockedHide can still be
            // chosen and looked at.
            var isHidden = hero.LockedHide && IsOutOfReach(hero);
            cell.Display(hero, isHidden, () => Choose(hero, isHidden));
            cell.SetSelect(hero.ID == HeroId);
            cell.MarkChance(hero.ID);
        });
        m_text_all_star.Text = $"{module.GetHeroStarCount()}";
    }

    /// <summary>
    /// A hidden hero only gives a tip, and tapping the one already shown does nothing, so neither
    /// is tracked as a preview.
    /// </summary>
    private void Choose(HeroInfoCfg hero, bool isHidden)
    {
        if (isHidden)
            GameDataManager.ShowMessageTip(LocalizationMgr.Instance.GetText("活动解锁", TextSheet.UI));
        else if (hero.ID != HeroId)
        {
            RefreshAll(hero.ID);
            TAMgr.Track(TAEventName.hero_preview, (TAPropertyName.hero_id, hero.ID));
        }
    }

    /// <summary>What can be done with this hero now.</summary>
    private void ShowWays(OneHeroData? hero)
    {
        // Splits heroes who have not joined into two cases: within reach they get the purchase
        // button, out of reach a text with the condition. A hero who has joined gets neither.
        var isOutOfReach = hero is null && IsOutOfReach(currentHeroInfoCfg);
        m_btn_invite.Node.Active = hero is not null && module.GetCurrentHeroInfo() != hero;
        m_btn_upgrade_level.Node.Active = hero is not null;
        m_btn_upgrade_star.Node.Active = hero is not null && !HeroModule.CheckMaxStar(hero);
        m_btn_unlock_product.Node.Active = hero is null && !isOutOfReach;
        m_text_unlock_chapter.Node.Active = isOutOfReach;
        m_img_unlock_redot.Node.Active = module.IsLocalHeroUnlock(HeroId);
        // A hero with a product is announced as unlocked by an event, even though he has a chapter
        // too; the chapter text is for those without a product.
        if (isOutOfReach && currentHeroInfoCfg.ActivateProduct > 0)
            m_text_unlock_chapter.SetLocalText("活动解锁", TextSheet.UI);
        else if (isOutOfReach)
            m_text_unlock_chapter.SetLocalTextFormat("通关第{0}章解锁", TextSheet.UI, AreaChapterModule.PlaceOf(currentHeroInfoCfg.ActivateChapter));
        // The red dots below are worked out from the hero's own data, and their buttons are
        // already hidden without it.
        if (hero is null)
            return;
        m_btn_upgrade_star.Node.Find("redot")!.Active = HeroModule.EnabledUpgradeStar(hero);
        m_btn_upgrade_level.Node.Find("redot")!.Active = HeroModule.EnabledUpgradeLevel(hero);
    }

    private void Offer()
    {
        // Comes before the purchase window opens; ShowWays asks the module's IsLocalHeroUnlock
        // whether to show the red dot.
        module.SetLocalHeroUnlock(HeroId);
        UIManager.Instance.ShowWindow<LandscapeHeroPurchaseView>(view => view.SetInfo(HeroId));
    }
}
