/*
 * Pages through the stages the player has reached and shows the chapters of one of them as points
 * on a path. OnCreate groups the chapter table into stages, and SetId, Turn and the event handlers
 * then only move the index and redraw. SetId therefore needs OnCreate to have run. The list is
 * built once, so a stage unlocked later appears when the window is next created.
 */
namespace Vexa.Game.Lobby;

/// <summary>One stage of an area: ten chapters on a path, with the boss at its end.</summary>
public sealed partial class LandscapeMapView : UIWindow
{
    /// <summary>
    /// Reached stages in table order; each inner array holds one stage's chapters and has at least
    /// one.
    /// </summary>
    private AreaChapterCfg[][] stages = [];
    private int shown;

    public override string UIPath => "Lobby/View/";

    private static Tables Rows => TableManager.Instance.Config;

    private static AreaChapterModule Chapters => GameDataManager.Instance.AreaChapterModule;

    public override UIWindowType GetWindowType() => UIWindowType.WindowTop;

    public override MaskType GetModalType() => MaskType.NoneType;

    /// <summary>Shows how far the player has come in an area.</summary>
    public void SetId(int areaId, int tier = 1)
    {
        // Takes the last match, the furthest reached stage of that area and tier: with matches at
        // 3 and 4 it opens 4. Without a match the current stage stays.
        var stage = Array.FindLastIndex(stages, stage => stage[0].Area == areaId && stage[0].Difficulty == tier);
        shown = stage < 0 ? shown : stage;
        RefreshUI();
    }

    protected override void OnRegisterEvent()
    {
        m_btn_Back.Clicked.Add(Close);
        m_btn_WorldBtn.Clicked.Add(static () => UIManager.Instance.ShowWindow<LandscapeWorldMapView>(static map => map.SetId(true)));
        m_btn_MonsterBookBtn.Clicked.Add(() => UIManager.Instance.ShowWindow<LandscapeMonsterCardView>(book => book.SetId(stages[shown][0].Area)));
        m_btn_Before.Clicked.Add(() => Turn(-1));
        m_btn_Next.Clicked.Add(() => Turn(1));
        AddUIEvent(LobbyEventDefine.ChapterRewardChange, RefreshUI);
        AddUIEvent(LobbyEventDefine.ChapterSelectChange, OnChapterSelectChange);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        var unlocked = Chapters.GetUnLockChapterId();
        // Judged by a stage's first chapter, so a stage that is only partly unlocked is still
        // shown whole.
        stages = [.. Rows.TbAreaChapter.DataList.Where(static row => row.ID > 0)
            .GroupBy(static row => (row.Difficulty, row.Area, row.SubArea)).Select(static stage => stage.ToArray()).Where(stage => stage[0].ID <= unlocked)];
        // Starts at the last reached stage; at least one must exist, or RefreshUI has nothing to
        // index.
        shown = stages.Length - 1;
        m_btn_MonsterBookBtn.Node.Active = FunctionUnlockMgr.Instance.IsAction(FunctionUnlockMgr.FunctionType.MonsterAtlasSystem);
        RefreshUI();
    }

    protected override void OnVisible() => PlaySound("Lobby/ad_mapopen");

    /// <summary>Turns to the stage of a chapter that was chosen elsewhere.</summary>
    private void OnChapterSelectChange(int chapterId)
    {
        var stage = Array.FindIndex(stages, stage => stage.Any(row => row.ID == chapterId));
        // Turn takes a step, not a target: going from stage 2 to 5 passes 3. Chapters of unreached
        // stages are not in the list and change nothing.
        if (stage >= 0)
            Turn(stage - shown);
    }

    private void Turn(int step)
    {
        // Has no bounds check of its own; RefreshUI hides each arrow at its end of the list, and
        // the other caller passes a found index.
        shown += step;
        PlaySound("Lobby/ad_mapopen");
        RefreshUI();
    }

    private void RefreshUI()
    {
        var stage = stages[shown];
        m_btn_Before.Node.Active = shown > 0;
        m_btn_Next.Node.Active = shown < stages.Length - 1;
        m_text_MapTitle.Text = $"{LocalizationMgr.Instance.GetText(Rows.TbAreaWorld[stage[0].Area].Name)} {stage[0].SubArea}";
        m_go_Grounds.ShowOnly($"{stage[0].Area}");
        // The last chapter lends its first monster as the stage's boss, so it must have at least
        // one monster card.
        WidgetOn<LandscapeMapDescMonsterItemWidget>(m_go_Boss).OnEnter(LandscapeMapDescView.MonstersOf(stage[^1]).First());
        ShowRow<LandscapeMapPointWidget, AreaChapterCfg>(m_go_SubMapParent, stage, static (point, chapter) => point.SetId(chapter));
    }
}
