/*
 * Explains one stage of the road: title, banner, conditions and how the player stands to it. SetId
 * does all the drawing, comparing the stage with the one after the last reached.
 */
using Common;
using Vexa.Engine.Drawing;

namespace Vexa.Game.Lobby;

/// <summary>What a stage of the road takes.</summary>
public sealed partial class LandscapeRoadDescView : DialogView
{
    public void SetId(int stageId)
    {
        var stage = TableManager.Instance.Config.TbRoadCfg[stageId];
        var next = RoadRanks.Reached + 1;
        m_text_title.SetLocalText(stage.Title);
        stage.ShowCloth(m_go_Cloth);
        m_text_Number.Text = CommonFun.ConvertToRoman(stageId);
        m_img_achievementIcon.Sprite = IconMgr.Instance.Common.Get($"{stageId}");
        // With stage 4 reached, 6 reads as locked, 5 as conditions not yet met, and 4 as passed.
        m_text_notUnlock.SetLocalText(stageId > next ? "未解锁" : stageId == next ? "未达成所有解锁条件" : "已晋升", TextSheet.UI);
        m_text_notUnlock.Colour = Colour.Parse(stageId < next ? "#A8F08C" : "#FF8A70");
        ShowRow<LandscapeTitleDescSubWidget, RoadLimit>(m_go_Limits, stage.Limit, static (line, limit) => line.OnEnter(limit));
    }

    protected override void OnRegisterEvent() => m_btn_close.Clicked.Add(() => Show(false));
}
