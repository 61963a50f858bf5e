/*
 * Lets the player scroll through the chapters, see their tasks and chests, collect rewards and
 * choose one to play. The centred card drives everything: its index plus 1 becomes the chapter,
 * and RefreshShowInfo redraws the details from it. OnLateUpdate only scales and fades by distance
 * and never changes the choice. The choice is stored by OnSelectClick alone, so leaving by the
 * back button keeps the former chapter. Listeners on the frame loop and the mode field are added
 * at opening and taken off in OnDestroy.
 */
using GameConfig.Chapter;
using Vexa.Engine.UI;

namespace Vexa.Game.Lobby;

/// <summary>Chapters to look through and choose from, with what each of them still has to give.</summary>
public partial class LandscapeSelectChapterView : UIWindow
{
    /// <summary>
    /// Used for both the main and the star chests; StateOfMainChest also counts with it, so it must
    /// match how the player's reward rank advances.
    /// </summary>
    private const int Chests = 3;

    /// <summary>Canvas units from the middle at which a picture would be gone, and the least that is left of it.</summary>
    private const float Reach = 1000;
    /// <summary>
    /// Reached 600 units from the middle, as 1 - 600 / 1000 = 0.4; cards further out shrink no
    /// more.
    /// </summary>
    private const float Smallest = 0.4f;

    /// <summary>So far from its resting place the list hides the words of a chapter.</summary>
    private const float WordsReach = 150;

    /// <summary>What is left of tasks while the player goes out without them.</summary>
    private const float Faint = 0.4f;

    /// <summary>
    /// The chapter in the middle of the list, which need not be the one the player has selected.
    /// </summary>
    private int chapter = 1;
    /// <summary>
    /// Kept only so that OnDestroy can take the listener off the same field.
    /// </summary>
    private DataField? mode;
    private ChapterRewardWidget? gifts;

    public override string UIPath => "Lobby/View/";

    public override UIAnimation DefaultUIAnimation => UIAnimation.None;

    private static GameDataManager Player => GameDataManager.Instance;

    private static PlayerModule Me => Player.PlayerModule;

    private static Tables Rows => TableManager.Instance.Config;

    /// <summary>
    /// How many main chests are ready, counted from the first one not yet collected.
    /// </summary>
    private static int Waiting => (int)Player.DataFieldModule.GetDataField(DataFieldName.ChapterChest);

    /// <summary>
    /// Null for the card behind the last chapter.
    /// </summary>
    private ChapterMain? Row => Rows.TbChapterMain.GetOrDefault(chapter);

    /// <summary>
    /// Also vouches for Row not being null, which the Row! uses rely on.
    /// </summary>
    private bool IsOpen => Row is not null && chapter <= Me.GetUnLockChapter();

    public override UIWindowType GetWindowType() => UIWindowType.WindowTop;

    public override MaskType GetModalType() => MaskType.NormalHaveClose;

    protected override void OnRegisterEvent()
    {
        m_btn_Back.Clicked.Add(Close);
        m_btn_Select.Clicked.Add(OnSelectClick);
        m_btn_switch_mode.Clicked.Add(LandscapeCombatWidget.OnChangeModeClick);
        // List indices count from 0 and chapters from 1, so chapter IDs must run from 1 without
        // gaps in table order.
        m_list_Chapters.Centred.Add(index => RefreshShowInfo(index + 1));
        AddUIEvent(LobbyEventDefine.UpdateRedStateEvent, UpdateActivity);
        mode = Player.DataFieldModule.AddChangeListener(DataFieldName.ChapterMode, OnModeChange);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // Behind the last chapter there is always another one to look forward to.
        ShowList<SelectChapterViewItem, ChapterMain?>(m_list_Chapters, [.. Rows.TbChapterMain.DataList, null], static (card, row) => card.SetItemData(row, row?.ID <= Me.GetUnLockChapter()));
        // Jumps without gliding, so the list opens on the player's chapter; the next call fills
        // the details without waiting for the list to report its centre.
        m_list_Chapters.SnapTo(Me.GetChapter() - 1, glides: false);
        RefreshShowInfo(Me.GetChapter());
        ShowMode();
        UpdateActivity();
        FrameUtility.AddLateUpdateListener(OnLateUpdate);
    }

    protected override void OnDestroy()
    {
        // Both listeners were added outside AddUIEvent and are taken off here by hand; otherwise
        // they would go on calling a destroyed window.
        FrameUtility.RemoveLateUpdateListener(OnLateUpdate);
        mode?.RemoveListener(OnModeChange);
        base.OnDestroy();
    }

    private void UpdateActivity()
    {
        var isOpen = FunctionUnlockMgr.Instance.IsAction(FunctionType.RecruitsReport);
        // Created the first time the activity is open and reused after that; while it has never
        // been open there is no widget to hide.
        if (isOpen)
            gifts ??= CreateWidgetByType<ChapterRewardWidget>(m_rect_activity_root);
        gifts?.Node.Active = isOpen;
    }

    private void OnLateUpdate()
    {
        // At 300 units from the middle a card gets 1 - 300 / 1000 = 0.7; at 800 the result of 0.2
        // is raised to 0.4.
        foreach (var (index, card) in m_list_Chapters.Shown)
            WidgetOn<SelectChapterViewItem>(card).SetNearness(Math.Max(Smallest, 1 - MathF.Abs(m_list_Chapters.DistanceToCentre(index)) / Reach));
        var distance = MathF.Abs(m_list_Chapters.DistanceToCentre(m_list_Chapters.CentredIndex));
        // Half visible at 75 units, gone from 150 on; the lower limit keeps the alpha from turning
        // negative.
        m_go_canvas.Get<PanelGroup>()!.Alpha = Math.Max(0, 1 - distance / WordsReach);
    }

    private void OnSelectClick()
    {
        // The button is hidden for closed chapters, so only an open one is stored here.
        Me.SetChapter(chapter);
        Close();
    }

    private void OnModeChange(float value, float old, int reason) => ShowMode();

    private void ShowMode()
    {
        var isTaskMode = LandscapeCombatWidget.IsTaskMode;
        m_img_mode1.Node.Active = m_go_bg1.Active = !isTaskMode;
        m_img_mode2.Node.Active = m_go_bg2.Active = isTaskMode;
        m_text_mode.SetLocalText(isTaskMode ? "任务模式" : "自由模式", TextSheet.UI);
        // Neither the handicaps nor the tasks count otherwise.
        m_rect_debuff.Active = isTaskMode;
        m_rect_task_root.Get<PanelGroup>()!.Alpha = isTaskMode ? 1 : Faint;
    }

    private void RefreshShowInfo(int shown)
    {
        // Must come first, since Row and IsOpen are worked out from this field.
        chapter = shown;
        m_text_Title.Text = Row is { } row ? $"{chapter}. {LocalizationMgr.Instance.GetText(row.Title)}" : LocalizationMgr.Instance.GetText("新的挑战", TextSheet.UI);
        m_text_ChapterDesc.SetLocalText(Row?.Desc);
        m_btn_Select.Node.Active = m_go_bottom.Active = IsOpen;
        m_btn_switch_mode.Node.Active = IsOpen && FunctionUnlockMgr.Instance.IsUnlocked(FunctionType.ChapterTask);
        m_text_Unlock.Node.Active = !IsOpen;
        // Names the chapter before this one: chapter 8 asks for chapter 7.
        m_text_Unlock.SetLocalTextFormat(Row is null ? "即将推出，敬请期待！" : "通关第{0}章解锁", TextSheet.UI, chapter - 1);
        // Runs before the early return, so that a closed chapter clears the handicaps of the one
        // shown before.
        ShowHandicaps();
        if (!IsOpen)
            return;
        ShowTasks(Row!);
        ShowRow<StepChestWidget, int>(m_go_box, Enumerable.Range(0, Chests), (chest, place) =>
            chest.Show(place, StateOfMainChest(place), TextOfMainChest(Row!, place), Row!.ChestPropRewards[place], CollectMainChests));
    }

    /// <summary>What makes the chapter harder for those who play it for its tasks.</summary>
    private void ShowHandicaps()
    {
        var isKnown = IsOpen && FunctionUnlockMgr.Instance.IsUnlocked(FunctionType.ChapterTask);
        // An empty list clears the row; effect IDs without a table row are dropped.
        ShowRow<HandicapButton, MapEffectCfg>(m_rect_debuff, isKnown ? Row!.TaskEntry.Select(Rows.InMapEffect.GetOrDefault).OfType<MapEffectCfg>() : [], static (button, handicap) => button.Display(handicap));
    }

    /// <summary>With the handicaps come three tasks, and a chest for as many as are done.</summary>
    private void ShowTasks(ChapterMain row)
    {
        var record = Me.GetChapterTaskData(chapter);
        var done = record.Status.Count(static status => status);
        m_go_task.Active = FunctionUnlockMgr.Instance.IsUnlocked(FunctionType.ChapterTask);
        // A task without a recorded status counts as not done.
        ShowRow<ChapterTaskWidget, (int Task, int Place)>(m_rect_task_root, row.Task.Select(static (task, place) => (task, place)), (line, entry) => line.Display(
            Rows.TbInnerTask[entry.Task], record.Status.ElementAtOrDefault(entry.Place)));
        // With 2 tasks done and 1 chest collected, place 0 is received, place 1 can be taken and
        // place 2 is still closed.
        ShowRow<StepChestWidget, int>(m_go_star_reward, Enumerable.Range(0, Chests), (chest, place) => chest.Show(
            place, place >= done ? ReceiveState.NotReceive : place < record.RewardCount ? ReceiveState.Received : ReceiveState.Receivable,
            new string('★', place + 1), row.TaskRewards.ElementAtOrDefault(place) ?? [], CollectStarChests));
    }

    /// <summary>The last one opens for nobody who only stays alive.</summary>
    private static string TextOfMainChest(ChapterMain row, int place) =>
        place < Chests - 1 ? GameUITool.FormatTimeSimple(row.TimeArr[place]) : LocalizationMgr.Instance.GetText("胜利！");

    /// <summary>The chests of all chapters stand in one row, and are opened in their order.</summary>
    private ReceiveState StateOfMainChest(int place)
    {
        // Distance from the next chest to collect. With reward chapter 2 and rank 1, chapter 3's
        // first chest gives (3 - 2) * 3 + 0 - 1 = 2, so it opens once at least 3 are waiting;
        // chapter 2's first gives -1 and is already received.
        var ahead = (chapter - Me.GetRewardChapter()) * Chests + place - Me.GetRewardRank();
        return ahead < 0 ? ReceiveState.Received : ahead < Waiting ? ReceiveState.Receivable : ReceiveState.NotReceive;
    }

    private void CollectStarChests()
    {
        Me.RewardChapterTask(chapter);
        ShowGains();
    }

    private void CollectMainChests()
    {
        // One tap asks for the waiting main chests together, whichever chapter is shown, while the
        // star chests are claimed for the shown chapter only.
        Me.CollectAllReward();
        ShowGains();
    }

    private void ShowGains()
    {
        UIManager.Instance.ShowWindow<LandscapePropRewardView>();
        // Draws the same chapter again so that the chests just collected change their state.
        RefreshShowInfo(chapter);
    }
}
