/*
 * Runs the lobby's battle page: it shows the chosen chapter, switches between free and task mode,
 * and starts either kind of battle. OnRegisterEvent ties the buttons, and OnCreate adds the red
 * points, the mode listener and the town. OnEnter refreshes the chapter and starts listening for
 * chests, which OnLeave ends. The mode lives in a data field, not in this class: a click writes
 * the field, and the listener redraws the page. Chapter and mode are read anew at each use, so the
 * methods share little state of their own.
 */
using GameConfig.Chapter;
using Vexa.Engine.Drawing;
using Vexa.Engine.UI;

namespace Vexa.Game.Lobby;

/// <summary>The lobby's own page: the next chapter, the way into battle, and what waits in the street.</summary>
public sealed partial class LandscapeCombatWidget : LobbyPageWidget
{
    /// <summary>From this share of the recommended attack on, a chapter is hard but not hopeless.</summary>
    private const double AlmostEnough = 0.7;

    /// <summary>
    /// Kept so that OnDestroy can take the listener off the same field; null until OnCreate.
    /// </summary>
    private DataField? mode;
    /// <summary>
    /// The area now drawn, so that UpdateChapterInfo loads a template just when it changes.
    /// </summary>
    private int shownArea;

    private static GameDataManager Player => GameDataManager.Instance;

    private static PlayerModule Me => Player.PlayerModule;

    private static Tables Rows => TableManager.Instance.Config;

    internal static bool IsTaskMode => Player.DataFieldModule.GetDataField(DataFieldName.ChapterMode) != 0;

    private static ChapterMain Chapter => Rows.TbChapterMain[Me.GetChapter()];

    public override void OnEnter(ActionParam param, bool reEnter)
    {
        Show();
        UpdateChapterInfo();
        if (param.type == ActionType.Navigate)
            Follow(param.navigateType);
        // On a second entry the chest listeners are already in place; adding them again would pair
        // two additions with one removal.
        if (reEnter)
            return;
        RedotMgr.Instance.AddListener(OnChapterChestCountChange, RedPathType.ChapterChestBtn);
        RedotMgr.Instance.AddListener(OnTaskChestCountChange, RedPathType.ChapterTaskChestBtn);
    }

    public override void OnLeave()
    {
        RedotMgr.Instance.RemoveListener(OnChapterChestCountChange, RedPathType.ChapterChestBtn);
        RedotMgr.Instance.RemoveListener(OnTaskChestCountChange, RedPathType.ChapterTaskChestBtn);
    }

    protected override void OnRegisterEvent()
    {
        m_btn_Start.Clicked.Add(OnStartGameClick);
        m_btn_Start_task.Clicked.Add(OnStartGameClick1);
        m_btn_Chapter.Clicked.Add(static () => UIManager.Instance.ShowWindow<LandscapeSelectChapterView>());
        m_btn_switch_mode.Clicked.Add(OnChangeModeClick);
        m_btn_power.Clicked.Add(static () => UIManager.Instance.ShowWindow<RecommendPowerView>());
        m_btn_chapter_chest.Clicked.Add(OnClickChapterChest);
        m_btn_task_chest.Clicked.Add(OnClickTaskChest);
        m_btn_switch_mode.Node.Active = FunctionUnlockMgr.Instance.IsUnlocked(FunctionUnlockMgr.FunctionType.ChapterTask);
        RegisterEntries();
        AddUIEvent(ModuleEvent.PlayerOnFieldChange, (field, _) =>
        {
            if (field == PlayerFiled.Chapter)
                UpdateChapterInfo();
        });
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        CreateRed();
        UpdateBtnState();
        mode = Player.DataFieldModule.AddChangeListener(DataFieldName.ChapterMode, OnModeChange);
        // Draws the mode that holds already, without the sound, tracking and tips that a change
        // brings.
        ShowMode();
        PaintWith(UpdateRecommendPower, AttributeBridgeManager.Sources);
        BeginTown();
    }

    protected override void OnDestroy()
    {
        // The page may be destroyed while it is still open, so the chest listeners are removed
        // here too.
        OnLeave();
        mode?.RemoveListener(OnModeChange);
        base.OnDestroy();
    }

    private void UpdateChapterInfo()
    {
        m_text_Title.SetLocalTextFormat("章节 {0}", TextSheet.UI, Me.GetChapter());
        // A chapter before the furthest one counts as cleared: with 5 reached and 3 chosen, the
        // first text shows. At the furthest, a survival time of 0 shows the title and any other
        // the best time.
        if (Me.GetChapter() < Me.GetRealUnLockChapter())
            m_text_Desc.SetLocalText("已通关");
        else if (Me.GetSurvivalTime() == 0)
            m_text_Desc.SetLocalText(Chapter.Title);
        else
            m_text_Desc.Text = LocalizationMgr.Instance.GetText("最高生存时间：", TextSheet.UI) + GameUITool.FormatTime(Me.GetSurvivalTime());
        m_text_EnegryCount.Text = $"{Chapter.Enegry}";
        if (Chapter.SourceID != shownArea)
            ShowArea(m_rect_ChapterIcon, shownArea = Chapter.SourceID);
        UpdateRecommendPower();
    }

    /// <summary>Shows the place of a chapter, with those who live there.</summary>
    internal static void ShowArea(Node window, int area)
    {
        // The old area goes before the new one is loaded, so a failed load leaves the window
        // empty.
        window.RemoveAllChild();
        if (VexaResourcesLoader.Load($"Prefab/UI/Lobby/Widget/Area{area}{AssetEndings.Template}", window) is { } place)
            GameUITool.ResetLocal(place);
    }

    /// <summary>The map leads on to the next chapter; an earlier one that was chosen lies open on it.</summary>
    private void OnStartGameClick() => UIManager.Instance.ShowWindow<LandscapeWorldMapView>(static map =>
    {
        map.SetId(true);
        // With chapter 3 chosen and 5 unlocked, the description opens as well; at 5 of 5 the map
        // opens alone.
        if (Me.GetChapter() < Me.GetUnLockChapter())
            UIManager.Instance.ShowWindow<LandscapeMapDescView>(static chapter => chapter.SetId(Rows.TbAreaChapter.DataList[Me.GetChapter()].ID));
    });

    private void OnStartGameClick1()
    {
        // Energy is just compared here, not spent; with too little, the window for buying it opens
        // instead.
        if (Me.Enegry.Enough(Chapter.TaskEnegry))
            UIManager.Instance.ShowWindow<LandscapeTaskChallengeStartView>();
        else
            UIManager.Instance.ShowWindow<LandscapeEnegryBuyingView>();
    }

    /// <summary>
    /// Writes the field and nothing else; the buttons, sound and tips follow through OnModeChange.
    /// </summary>
    internal static void OnChangeModeClick() => Player.DataFieldModule.SetDataField(DataFieldName.ChapterMode, IsTaskMode ? 0 : 1);

    /// <summary>
    /// The arguments are not used: IsTaskMode reads the field, which must hold the new value when
    /// this is called.
    /// </summary>
    private void OnModeChange(float value, float old, int reason)
    {
        ShowMode();
        PlaySound(IsTaskMode ? "Lobby/Sound_Mode_High" : "Lobby/Sound_Mode_Low");
        TAMgr.Track(TAEventName.switch_mode, (TAPropertyName.game_mode, IsTaskMode ? "task" : "normal"));
        if (IsTaskMode)
            StartStepRoutine(ShowContextTips());
    }

    private void ShowMode()
    {
        m_btn_Start.Node.Active = m_img_mode1.Node.Active = !IsTaskMode;
        m_btn_Start_task.Node.Active = m_img_mode2.Node.Active = IsTaskMode;
        m_text_mode.SetLocalText(IsTaskMode ? "任务模式" : "自由模式", TextSheet.UI);
        // The advice on attack is hidden in task mode, so it has to be judged again after each
        // switch.
        UpdateRecommendPower();
    }

    /// <summary>Tells by a colour how near the player is to what a chapter asks for.</summary>
    private void UpdateRecommendPower()
    {
        var advised = Chapter.AdvAtt;
        // Advice is given in free mode, for the furthest chapter, and if the chapter asks for at
        // least 1.
        m_rect_power_root.Active = !IsTaskMode && advised >= 1 && Me.GetChapter() == Me.GetRealUnLockChapter();
        if (!m_rect_power_root.Active)
            return;
        var attack = RecommendPowerView.Attack;
        // For an advised 1000, an attack from 1000 is green, from 700 orange, and below that red.
        var colour = attack >= advised ? "8CF08C" : attack >= advised * AlmostEnough ? "FFB52E" : "FF8A80";
        m_text_recommend.SetLocalTextFormat("推荐攻击力:{0}", TextSheet.UI, GameUITool.GetColorTagStr(colour, $"{advised}"));
    }

    private void OnChapterChestCountChange(int count) => ShowChest(m_btn_chapter_chest, count);

    private void OnTaskChestCountChange(int count) => ShowChest(m_btn_task_chest, count);

    private void ShowChest(Button chest, int count)
    {
        chest.Node.Active = count > 0;
        // The box stays as long as either chest is there. Its state also narrows the room for
        // strangers in OnHeroPositionChange.
        m_go_box.Active = m_btn_chapter_chest.Node.Active || m_btn_task_chest.Node.Active;
    }

    private static void OnClickChapterChest()
    {
        // Nothing is handed to the reward window, so the collecting is done before it opens.
        Me.CollectAllReward();
        UIManager.Instance.ShowWindow<LandscapePropRewardView>();
    }

    /// <summary>
    /// One tap empties two sources, the chapter tasks and the area chests, and opens a single
    /// window for both.
    /// </summary>
    private static void OnClickTaskChest()
    {
        Me.RewardAllChatperTask();
        Player.AreaChapterModule.CollectAllChests();
        UIManager.Instance.ShowWindow<LandscapePropRewardView>();
    }
}
