/*
 * Paints the map of the area that the running chapter belongs to, tells the stages already passed
 * from the others and walks the hero's marker to the current one. OnVisible starts the timer that
 * closes the window, and closing sends the battle back to its main procedure.
 */
namespace Vexa.Game.Battle.Screens;

/// <summary>The map of the area: shows for a moment how far the hero has come, and closes by itself.</summary>
public sealed partial class LandscapeInMapView : DialogView
{
    private const float SecondsToLook = 4;
    private const float SecondsToStart = 1;
    private const float SecondsToWalk = 1.5f;

    public override MaskType GetModalType() => MaskType.NormalNoClose;

    protected override void OnCreate()
    {
        base.OnCreate();
        var rows = TableManager.Instance.Config;
        var run = GameBattleManager.Instance.SceService.OutSideAttributeInfo.EchoInfo;
        var chapter = rows.TbAreaChapter[run.Index];
        var area = rows.TbAreaWorld[chapter.Area];
        m_text_MapTitle.SetLocalText(area.Name);
        RouteTexts.ShowDifficulty(m_text_def, chapter.Difficulty);
        m_go_Areas.ShowOnly($"{area.ID}");
        m_img_Fill.Sprite = IconMgr.Instance.MiniMap.Get($"map_bg_{area.ID}");

        var first = AreaChapterModule.FirstOfArea(chapter.ID);
        // Each stage is represented by one chapter, found in steps of ChaptersAStage from the
        // area's first. IDs without a row are dropped.
        var stages = Enumerable.Range(0, area.Point).Select(stage => rows.TbAreaChapter.GetOrDefault(first + stage * AreaChapterModule.ChaptersAStage)).OfType<AreaChapterCfg>().ToArray();
        // The last stage whose chapter ID is not above the running one; -1 when there is none, and
        // then the marker doesn't walk.
        var current = Array.FindLastIndex(stages, stage => stage.ID <= chapter.ID);
        ShowRow<LandscapeInMapSubPointWidget, AreaChapterCfg>(m_go_SubMapParent, stages, (cell, stage) =>
            cell.OnEnter(stage, Array.IndexOf(stages, stage), isPassed: Array.IndexOf(stages, stage) < current));
        // WalkTo reads the places of the row's children, so the row has to be filled first.
        if (current >= 0)
            WalkTo(current);
    }

    protected override void OnVisible()
    {
        base.OnVisible();
        // The marker's 1 s wait and 1.5 s walk fit within these 4 s. Unscaled, so a halted game
        // time doesn't keep the map open.
        AddUITimer(SecondsToLook, () => Show(false), isUnscaled: true);
    }

    protected override void OnAnimationClose()
    {
        base.OnAnimationClose();
        EventMgr.Send(BattleEvent.BackMainProcedure);
    }

    /// <summary>The hero comes from the point before, or from the edge of the map.</summary>
    private void WalkTo(int point)
    {
        m_rect_CurrPoint.LocalPosition = point > 0 ? PlaceOf(point - 1) : m_rect_DefPos.LocalPosition;
        Tween.Of(m_rect_CurrPoint).Wait(SecondsToStart).Move(m_rect_CurrPoint, PlaceOf(point).AsVector2(), SecondsToWalk);
    }

    private Vector3 PlaceOf(int point) => m_go_SubMapParent.Children[point].LocalPosition;
}
