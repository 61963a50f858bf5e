/*
 * Keeps the ID of one skin in chosen and repaints the whole window from it. OnCreate starts with
 * what the current hero wears; SetCurrSelectHero and a tap on a cell replace it through
 * ChangeCurrSelect, which calls RefreshUI. From chosen, RefreshUI finds the hero that owns the
 * skin, and ShowButtons then decides between buying it, paying with items, or wearing it. Both
 * OnUnlock and OnUseSkinBtnClick act on whatever skin is chosen at the moment they run.
 */
namespace Vexa.Game.Lobby;

/// <summary>The wardrobe: every skin before the mirror. Putting one on sends its hero into battle.</summary>
public sealed partial class LandscapeHeroSkinView : UIWindow
{
    /// <summary>
    /// This text is itself what GetText looks up in the UI sheet, so an edit here changes the
    /// lookup as well.
    /// </summary>
    private const string Notes = "转职说明:\r\n1.每个职业都有独特的专属属性和专属技能。\r\n2.职业自带技能将替换当前英雄的默认技能。\r\n3.每个英雄均可在英雄页面升级和升星：升级会学会新技能，升星能提高等级上限。";

    private int chosen;

    public override string UIPath => "Lobby/View/";

    public override UIWindowType GetWindowType() => UIWindowType.WindowTop;

    public override MaskType GetModalType() => MaskType.NoneType;

    public override UIAnimation DefaultUIAnimation => UIAnimation.None;

    private static HeroModule Heroes => GameDataManager.Instance.HeroModule;

    private static Tables Rows => TableManager.Instance.Config;

    private HeroSkinCfg Skin => Rows.TbHeroSkin[chosen];

    /// <summary>Begins with what a hero wears.</summary>
    public void SetCurrSelectHero(int heroId) => ChangeCurrSelect(Heroes.GetHeroInfo(heroId)?.CurrentSkinId ?? Rows.TbHeroInfo[heroId].SkinGroup[0]);

    public void ChangeCurrSelect(int skinId)
    {
        chosen = skinId;
        RefreshUI();
    }

    protected override void OnRegisterEvent()
    {
        m_btn_back.Clicked.Add(Close);
        m_btn_About.Clicked.Add(static () => UIManager.Instance.ShowWindow<LandscapeCommonTipsView>(
            static view => view.SetTipsInfo(LocalizationMgr.Instance.GetText(Notes, TextSheet.UI))));
        m_btn_unlock_prop.Get<PropCostButton>()!.SetRewardAction(OnUnlock);
        m_btn_unlock_product.Get<ProductButton>()!.SetRewardAction(static () => GameDataManager.ShowMessageTip("英雄已解锁"));
        m_btn_UserSkin.Clicked.Add(OnUseSkinBtnClick);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // Set before PaintWith gets RefreshUI, which looks up both the skin and its owner by this
        // ID.
        chosen = Heroes.GetCurrentHeroInfo().CurrentSkinId;
        PaintWith(RefreshUI, Heroes);
    }

    /// <summary>What an update has taken out of every wardrobe belongs to the one who still wears it.</summary>
    private static HeroInfoCfg OwnerOf(int skinId) => Rows.TbHeroInfo.DataList.FirstOrDefault(hero => hero.SkinGroup.Contains(skinId))
        ?? Rows.TbHeroInfo[Heroes.HeroList.First(hero => hero.CurrentSkinId == skinId).ID];

    private void RefreshUI()
    {
        // OwnerOf throws when no hero's SkinGroup lists the skin and nobody in HeroList wears it,
        // so chosen must meet one of the two.
        var owner = OwnerOf(chosen);
        // Null while the owner has not joined; the stars then come from DefaultStar and
        // ShowButtons treats the skin as neither buyable nor worn.
        var hero = Heroes.GetHeroInfo(owner.ID);
        m_text_name.SetLocalText(Skin.Name);
        m_text_desc.SetLocalText(Skin.Desc);
        m_text_Job.SetLocalText(owner.JobName);
        m_go_hero_skeleton.Get<HeroStand>()!.ShowSkin(chosen, animation: "show");
        WidgetOn<StarWidget>(m_go_star).Level = hero?.HeroStar ?? owner.DefaultStar;
        ShowRow<EntryWidget, int>(m_go_Attributes, Skin.SkillExtID, static (line, entry) => line.Show(entry));
        ShowSkill(owner);
        // Follows the hero table, then each hero's SkinGroup. Inactive skins are left out of the
        // list, though one that is chosen is still drawn above it.
        var skins = from known in Rows.TbHeroInfo.DataList from id in known.SkinGroup let skin = Rows.TbHeroSkin[id] where skin.Active select skin;
        ShowList<HeroSkinSubWidget, HeroSkinCfg>(m_list_SkinList, skins, PaintCell, fromStart: false);
        ShowButtons(hero);
    }

    private void PaintCell(HeroSkinSubWidget cell, HeroSkinCfg skin) =>
        cell.Show(skin, skin.ID == chosen, skin.ID == Heroes.GetCurrentHeroInfo().CurrentSkinId, () => ChangeCurrSelect(skin.ID));

    private void ShowSkill(HeroInfoCfg owner)
    {
        // Only the first skill and its first stage appear here. The early return keeps index 0
        // from being read on an empty group.
        m_go_SkillIconParent.Active = owner.SkillGroup.Length > 0;
        if (owner.SkillGroup.Length == 0)
            return;
        var skill = Rows.TbHeroSkill[owner.SkillGroup[0]];
        m_img_SkillIcon.Sprite = IconMgr.Instance.Skill.Get(skill.IconID);
        m_text_skillName.SetLocalText(skill.Name);
        m_text_skillDesc.SetLocalText(skill.Skill[0].Name);
    }

    private void ShowButtons(OneHeroData? hero)
    {
        var isMissing = hero is not null && !Heroes.HasSkin(chosen);
        // A product comes before items: a missing skin with ActivateProduct 7 and a price in
        // ActivateProp shows the product button alone.
        var isForMoney = isMissing && Skin.ActivateProduct > 0;
        var isForSale = isMissing && !isForMoney && Skin.ActivateProp.Length > 0;
        // Both halves matter, since a hero who is not in battle has a CurrentSkinId too.
        var isWorn = Heroes.GetCurrentHeroInfo() == hero && hero?.CurrentSkinId == chosen;
        m_btn_unlock_prop.Node.Active = isForSale;
        m_btn_unlock_product.Node.Active = isForMoney;
        m_btn_unlock_product.Get<ProductButton>()!.SetProductId(Skin.ActivateProduct);
        m_btn_UserSkin.Node.Active = !isForSale && !isForMoney;
        m_btn_UserSkin.SetButtonWithChildGray(hero is not null && !isWorn);
        m_text_UserSkinText.SetLocalText(isWorn ? "已出战" : "出战", TextSheet.UI);
        if (!isForSale)
            return;
        // Reached only when isForSale holds, which guarantees that ActivateProp has a first entry
        // to serve as the price.
        var (sale, price) = (m_btn_unlock_prop.Get<PropCostButton>()!, Skin.ActivateProp[0]);
        sale.SetPropPerice(price);
        sale.Question = LocalizationMgr.Instance.GetTextFormat("花{0}颗钻石买“{1}”？", TextSheet.UI, price.Count, LocalizationMgr.Instance.GetText(Skin.Name));
    }

    private void OnUnlock()
    {
        Heroes.UnLockSkin(chosen);
        GameDataManager.ShowMessageTip("英雄已解锁");
    }

    private void OnUseSkinBtnClick()
    {
        var owner = OwnerOf(chosen);
        // The button can be visible without the hero or the skin, so ownership is checked again
        // before anything changes.
        if (!Heroes.HasHero(owner.ID) || !Heroes.HasSkin(chosen))
        {
            GameDataManager.ShowMessageTip("英雄未解锁");
            return;
        }
        // Another hero is invited first and then dressed, even if he already wears this skin. For
        // the current hero, choosing the skin he has on ends silently.
        if (Heroes.GetCurrentHeroInfo().ID != owner.ID)
            Heroes.InviteHero(owner.ID);
        else if (Heroes.GetCurrentHeroInfo().CurrentSkinId == chosen)
            return;
        Heroes.ChoiceSkin(owner.ID, chosen);
        GameDataManager.ShowMessageTip("切换成功");
    }
}
