using GameConfig;
using GameConfig.Chapter;
using GameConfig.Enum;
using GameConfig.Internal;
using GameConfig.Struct;
using Vexa.Engine;
using Vexa.Engine.UI;
using Vexa.Framework;
using Vexa.Game.Player;
using Vexa.Game.UI;
using FunctionType = Vexa.Game.Lobby.FunctionUnlockMgr.FunctionType;

namespace Vexa.Game.Lobby;

/// <summary>Chapters to look through and choose from, with what each of them still has to give.</summary>
public sealed partial class LandscapeSelectChapterView : UIWindow
{
    private const int Chests = 3;

    private int chapter = 1;

    public override string UIPath => "Lobby/View/";

    public override UIAnimation DefaultUIAnimation => UIAnimation.None;

    private static GameDataManager Player => GameDataManager.Instance;

    private static PlayerModule Me => Player.PlayerModule;

    private static Tables Rows => TableManager.Instance.Config;

    private static int Waiting => (int)Player.DataFieldModule.GetDataField(DataFieldName.ChapterChest);

    private ChapterMain Row => Rows.TbChapterMain[chapter];

    public override UIWindowType GetWindowType() => UIWindowType.WindowTop;

    public override MaskType GetModalType() => MaskType.NormalHaveClose;

    protected override void OnRegisterEvent()
    {
        m_btn_Back.Clicked.Add(Close);
        m_btn_Select.Clicked.Add(OnSelectClick);
        m_list_Chapters.Centred.Add(index => RefreshShowInfo(index + 1));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        ShowList<SelectChapterViewItem, ChapterMain>(m_list_Chapters, Rows.TbChapterMain.DataList, static (card, row) => card.SetItemData(row, row.ID <= Me.GetUnLockChapter()));
        m_list_Chapters.SnapTo(Me.GetChapter() - 1, glides: false);
        RefreshShowInfo(Me.GetChapter());
    }

    private void OnSelectClick()
    {
        Me.SetChapter(chapter);
        Close();
    }

    private void RefreshShowInfo(int shown)
    {
        chapter = Math.Clamp(shown, 1, PlayerModule.GetAllChapterCount());
        var isOpen = chapter <= Me.GetUnLockChapter();
        m_text_Title.Text = $"{chapter}. {LocalizationMgr.Instance.GetText(Row.Title)}";
        m_text_ChapterDesc.SetLocalText(Row.Desc);
        m_btn_Select.Node.Active = m_go_bottom.Active = isOpen;
        m_text_Unlock.Node.Active = !isOpen;
        m_text_Unlock.SetLocalTextFormat("通关第{0}章解锁", TextSheet.UI, chapter - 1);
        if (!isOpen)
            return;
        ShowTasks();
        ShowRow<StepChestWidget, int>(m_go_box, Enumerable.Range(0, Chests), (chest, place) =>
            chest.Show(StateOfMainChest(place), GameUITool.FormatTimeSimple(Row.TimeArr[place]), Row.ChestPropRewards[place], CollectMainChests));
    }

    /// <summary>With the handicaps of the task battle come three tasks, and a chest for as many as are done.</summary>
    private void ShowTasks()
    {
        var record = Me.GetChapterTaskData(chapter);
        var done = record.Status.Count(static status => status);
        m_go_task.Active = FunctionUnlockMgr.Instance.IsUnlocked(FunctionType.ChapterTask);
        ShowRow<ChapterTaskWidget, (int Task, int Place)>(m_rect_task_root, Row.Task.Select(static (task, place) => (task, place)), (line, entry) => line.Display(
            Rows.TbInnerTask[entry.Task], record.Status.ElementAtOrDefault(entry.Place)));
        ShowRow<StepChestWidget, int>(m_go_star_reward, Enumerable.Range(0, Chests), (chest, place) => chest.Show(
            place >= done ? ReceiveState.NotReceive : place < record.RewardCount ? ReceiveState.Received : ReceiveState.Receivable,
            new string('★', place + 1), Row.TaskRewards[place], CollectStarChests));
    }

    /// <summary>The chests of all chapters stand in one row, and are opened in their order.</summary>
    private ReceiveState StateOfMainChest(int place)
    {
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
        Me.CollectAllReward();
        ShowGains();
    }

    private void ShowGains()
    {
        UIManager.Instance.ShowWindow<LandscapePropRewardView>();
        RefreshShowInfo(chapter);
    }
}
