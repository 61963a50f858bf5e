/*
 * Fills itself through SetId, which whoever opens the window has to call with an ID that is in
 * TbTitleCfg. Each of the title's conditions gets a row of its own, which judges by itself whether
 * it is met.
 */
namespace Vexa.Game.Lobby;

/// <summary>How a title is earned.</summary>
public sealed partial class LandscapeTitleDescView : DialogView
{
    public void SetId(int titleId)
    {
        var title = TableManager.Instance.Config.TbTitleCfg[titleId];
        m_img_TitleBg.Sprite = IconMgr.Instance.UserTitle.Get(title.BgIcon);
        m_text_TitleName.SetLocalText(title.Name);
        m_text_Attr.Text = LandscapeUserInfoViewTitleWidget.Describe(title);
        ShowRow<LandscapeTitleDescSubWidget, RoadLimit>(m_go_Limits, title.UnlockLimit, static (row, limit) => row.OnEnter(limit));
    }

    protected override void OnRegisterEvent() => m_btn_close.Clicked.Add(() => Show(false));
}
