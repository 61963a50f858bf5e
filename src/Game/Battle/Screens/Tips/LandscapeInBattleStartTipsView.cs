using GameConfig;
using Vexa.Game.Flow;
using Vexa.Game.UI;

namespace Vexa.Game.Battle.Screens;

/// <summary>Where the fight is and what it asks for, as it begins.</summary>
public sealed partial class LandscapeInBattleStartTipsView() : PassingTip(3.7f)
{
    protected override void OnVisible()
    {
        base.OnVisible();
        var rows = TableManager.Instance.Config;
        var chapter = rows.TbAreaChapter[GameBattleManager.Instance.SceService.OutSideAttributeInfo.EchoInfo.Index];
        var (title, about) = (LocalizationMgr.Instance.GetText(chapter.Title), LocalizationMgr.Instance.GetText(chapter.Desc, TextSheet.UI));
        m_text_Title_1.Text = about.Length > 0 ? $"{title} - {about}" : title;
        m_go_VfxAnim.Active = chapter.Task.Length > 0;
        m_text_Title.Text = chapter.Task is [var goal, ..]
            ? LocalizationMgr.Instance.GetText("目标: ", TextSheet.UI) + TaskText.Of(rows.TbInnerTask[goal], TaskText.OnField) : "";
    }

    protected override void Leave()
    {
        if (m_go_VfxAnim.Active)
            EventMgr.Send(BattleEvent.OnLandscapeInBattleStartTipsViewClose);
        base.Leave();
    }
}
