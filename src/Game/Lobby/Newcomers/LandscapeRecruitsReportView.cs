/*
 * Draws one cell for each row of TbRecruitsReport and leaves the chapter gifts to ChapterGifts.
 * PaintWith ties UpdateUI to the report module, while the countdown has a timer of its own, so the
 * cells needn't be drawn again each second.
 */
using GameConfig.Player;

namespace Vexa.Game.Lobby;

/// <summary>A newcomer's first days and first chapters, each with a gift.</summary>
public partial class LandscapeRecruitsReportView : PopupView
{
    private static RecruitsReportModule Report => GameDataManager.Instance.RecruitsReportModule;

    protected override void OnRegisterEvent() => m_btn_close.Clicked.Add(Close);

    protected override void OnCreate()
    {
        base.OnCreate();
        PaintWith(UpdateUI, Report);
        AddUITimer(1, UpdateTime, isLoop: true);
        // Fills the label at once rather than leaving it to the timer.
        UpdateTime();
    }

    private void UpdateUI()
    {
        ShowRow<RecruitsReportItem, RecruitsReport>(m_go_Grid, TableManager.Instance.Config.TbRecruitsReport.DataList, static (cell, day) => cell.InitData(day.ID));
        ChapterGifts.Show(this, m_tf_itemContent);
    }

    private void UpdateTime() => m_text_time.Text = ChapterGifts.TimeLeft();
}
