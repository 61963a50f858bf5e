namespace Vexa.Game.Battle.Screens;

/// <summary>The way through the stage, stop by stop. A won battle goes on at the stop that the player picks here.</summary>
public sealed partial class LandscapeInMap2View : DialogView
{
    private const float SecondsToLeave = 1;

    private bool isWon, isChosen;

    private static GameDataManager Player => GameDataManager.Instance;

    private static AreaChapterModule Route => Player.AreaChapterModule;

    private static EchoInfo Run => GameBattleManager.Instance.SceService.OutSideAttributeInfo.EchoInfo;

    /// <summary>The player may pick; otherwise he only looks.</summary>
    public bool IsSelectMode { get; private set; }

    public override MaskType GetModalType() => MaskType.NormalNoClose;

    /// <summary>Opens it from the fight, which stands still meanwhile.</summary>
    public static void Open(bool haveClose)
    {
        // A second click may come before the window has.
        if (UIManager.Instance.GetWindow<LandscapeMainBattleView>() is not { Procedure: GameProcedureDefine.LandscapeInMap2View })
            GameEventMgr.Instance.Send(BattleEvent.PushProcedure, GameProcedureDefine.LandscapeInMap2View);
        UIManager.Instance.ShowWindow<LandscapeInMap2View>(window => window.SetId(haveClose));
    }

    /// <param name="haveClose">There is a way back without a choice. There always is one at the end of the way.</param>
    public void SetId(bool haveClose)
    {
        var chapter = TableManager.Instance.Config.TbAreaChapter[Run.Index];
        var stops = TableManager.Instance.Config.TbAreaChapterInSwitch.DataList.Where(stop => stop.SubArea == chapter.SubArea).ToArray();
        var step = Route.LevelNodes.Count;
        IsSelectMode = !haveClose && stops.Any(stop => stop.Group > step);
        m_text_Hint.Node.Active = IsSelectMode;
        m_btn_Back.Node.Active = !IsSelectMode;
        m_btn_Next.Node.Active = !haveClose && !IsSelectMode && NextStage is not null;
        m_text_MapTitle.SetLocalText(chapter.Title);
        RouteTexts.ShowDifficulty(m_text_def, chapter.Difficulty);
        ShowRow<LandscapeInMap2SubWidget, AreaChapterInSwitchCfg>(m_go_content, stops, (cell, stop) =>
        {
            cell.Action = () => Choose(stop);
            cell.OnEnter(stop, TableManager.Instance.Config.TbAreaChapter[ChapterOf(stop)], Route.LevelNodes, isOpen: IsSelectMode && stop.Group == step + 1);
        });
        m_scroll_ScrollView.HorizontalPosition = stops.Length > 1 ? Math.Max(0, step - 1f) / (stops.Length - 1) : 0;
        // There is no way back from a choice: whoever closes the game here has won all the same, and can go on.
        if (IsSelectMode && !isWon)
        {
            Win();
            Player.KeepAreaChapterBattle(ChapterOf(stops.First(stop => stop.Group == step + 1)));
        }
    }

    /// <summary>The first chapter after this one, when this one is the last of its stage.</summary>
    private static AreaChapterCfg? NextStage => TableManager.Instance.Config.TbAreaChapter.GetOrDefault(Run.Index + 1) is { AreaFirst: true } next ? next : null;

    protected override void OnRegisterEvent()
    {
        m_btn_Back.Clicked.Add(() =>
        {
            Show(false);
            EventMgr.Send(BattleEvent.PopProcedure);
        });
        m_btn_Next.Clicked.Add(() =>
        {
            if (NextStage is { } next && !isChosen)
                GoOn(next.ID);
        });
    }

    private void Win()
    {
        if (isWon)
            return;
        isWon = GameState.IsOver = true;
        BattleResult.Settle(isPass: true, isQuit: false);
    }

    /// <summary>The next battle begins with all that this one has earned.</summary>
    private void Choose(AreaChapterInSwitchCfg stop)
    {
        if (!IsSelectMode || isChosen)
            return;
        if (!Route.UserSelectOneChapterInLevel(stop.ID))
        {
            GameDataManager.ShowMessageTip("此节点不可操作，请重新选择");
            return;
        }
        GoOn(ChapterOf(stop));
    }

    private static int ChapterOf(AreaChapterInSwitchCfg stop) => Route.ChapterAt(stop, Run.Index);

    private void GoOn(int next)
    {
        isChosen = true;
        var run = Run;
        Win();
        // He may close the game before it begins.
        Player.KeepAreaChapterBattle(next);
        Show(false);
        TimerMgr.Instance.AddTimer(_ => Player.StartAreaChapterBattle(next, BattleType.Def, run.Dif), SecondsToLeave);
    }
}
