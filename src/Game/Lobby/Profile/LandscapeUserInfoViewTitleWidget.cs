/*
 * Shows one title in a list together with the single action open to the player for it. OnEnter
 * takes a title, stores it and sets pictures, texts and buttons from what TitleModule says about
 * it. The click handlers are registered apart from that and read the stored title only when
 * tapped, so OnEnter has to run before a tap.
 */
namespace Vexa.Game.Lobby;

/// <summary>A title with what it does: to wear, worn, or still to be earned.</summary>
public sealed partial class LandscapeUserInfoViewTitleWidget : UIWindowWidget
{
    private TitleCfg cfg = null!;

    private static TitleModule Titles => GameDataManager.Instance.TitleModule;

    /// <summary>"Attack +5".</summary>
    public static string Describe(TitleCfg title)
    {
        var row = TableManager.Instance.Config.InAttrType[(int)title.Attributes.Type];
        return string.Format(null, row.Format, LocalizationMgr.Instance.GetText(row.Key), title.Attributes.Value);
    }

    public void OnEnter(TitleCfg title)
    {
        cfg = title;
        var (has, isWorn) = (Titles.Has(title.ID), Titles.Worn?.ID == title.ID);
        m_img_bg1.Sprite = IconMgr.Instance.UserTitle.Get(title.Bg2);
        m_img_TitleBg.Sprite = IconMgr.Instance.UserTitle.Get(title.BgIcon);
        m_img_TitleBg.Node.SetChildGray(has);
        m_text_TitleName.SetLocalText(title.Name);
        m_text_Attr.Text = Describe(title);
        // An unowned title offers m_btn_get, an owned one m_btn_equip, and the worn one shows
        // m_btn_EquipTag, which takes it off when tapped.
        m_btn_get.Node.Active = !has;
        m_btn_equip.Node.Active = has && !isWorn;
        m_btn_EquipTag.Node.Active = isWorn;
    }

    protected override void OnRegisterEvent()
    {
        m_btn_EquipTag.Clicked.Add(static () => Titles.RequestUnEquipTitle());
        m_btn_get.Clicked.Add(() => UIManager.Instance.ShowWindow<LandscapeTitleDescView>(view => view.SetId(cfg.ID)));
        m_btn_equip.Clicked.Add(() =>
        {
            if (Titles.RequestEquipTitle(cfg.ID))
                GameDataManager.ShowMessageTip("佩戴成功!");
        });
    }
}
