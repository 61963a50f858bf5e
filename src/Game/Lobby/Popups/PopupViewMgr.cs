/*
 * Takes rows of TbPopup through two lists. A game event puts the rows of its moment that may be
 * shown on the waiting list; when their PopCondition arrives, a few move to the ready list, sorted
 * by priority. CheckReadyViewList opens one at a time, and the window's PopupCallBack leads to
 * UpdateReadViewList, which opens the next or, after the last, sends UpdateGuideListEvent.
 * Postpone puts unshown rows back on the waiting list.
 */
using GameConfig.Player;

namespace Vexa.Game.Lobby;

/// <summary>Opens windows by itself at certain moments, one after another. The rows of TbPopup say which, when and how often.</summary>
public sealed partial class PopupViewMgr : VexaSingleton<PopupViewMgr>
{
    /// <summary>So many windows may stand between a player and his town; the others come the next time he is home, if they still have a reason to.</summary>
    private const int AtOnce = 2;

    /// <summary>
    /// IDs whose moment has come but whose PopCondition has not.
    /// </summary>
    private readonly List<int> _waitPopViewList = [];
    /// <summary>
    /// Rows due now, the lowest Priority first. A row leaves the list before its window opens.
    /// </summary>
    private readonly List<Popup> _readyPopViewList = [];
    /// <summary>
    /// True from the choice of a row until its window is gone or turns out not to open; no second
    /// window is started meanwhile.
    /// </summary>
    private bool _isViewPopu;
    /// <summary>
    /// Unlike _isViewPopu, this stays true between two windows of a series, so lessons don't slip
    /// in while a row is still ready.
    /// </summary>
    private bool _isHadPopuView;

    private static GameEventMgr Events => GameEventMgr.Instance;

    private static GameDataManager Player => GameDataManager.Instance;

    private static Table<int, Popup> Rows => TableManager.Instance.Config.TbPopup;

    /// <summary>Lessons wait as long as this is true.</summary>
    public bool IsHadPopupView => _isHadPopuView;

    /// <summary>
    /// Asked when a row starts waiting and again before it gets ready, so it must hold at both
    /// times.
    /// </summary>
    public bool IsCanShow(Popup popup) => IsArrived((PopupShowCondition)popup.ShowCondition) && !DataMgr.Instance.IsMaxCount(popup.ID, popup.MaxCount);

    /// <summary>
    /// A condition without a case gives false, None included, so a row with None is not shown by
    /// way of the lists.
    /// </summary>
    public bool IsArrived(PopupShowCondition condition) => condition switch
    {
        PopupShowCondition.SignUnlock => IsOpen(FunctionType.Sign),
        PopupShowCondition.ResumeBattle => AttributeBridgeManager.TryResumeBattle(),
        PopupShowCondition.RecruitsReportRewards => Player.RecruitsReportModule.IsHaveRewards(),
        PopupShowCondition.RecruitsReportUnlock => IsOpen(FunctionType.RecruitsReport),
        PopupShowCondition.LimitedTimeGiftUnlock => IsOpen(FunctionType.LimitedTimeGift),
        PopupShowCondition.LimitedTimeGiftUnPop => Player.LimitedTimeGiftModule.HasNews(),
        PopupShowCondition.PermanentPrivilege => IsOpen(FunctionType.MonthlyCard) && !Player.MonthlyCardModule.IsProCard()
            && Player.MonthlyCardModule.CanTipPermanentPrivilege(),
        PopupShowCondition.RateUs => RateUSView.IsWanted,
        PopupShowCondition.Activity => ActivityMgr.Instance.HasPopView(),
        PopupShowCondition.HeroSale => Player.HeroModule.GetUnlockList().Count > 0,
        _ => false,
    };

    /// <summary>
    /// The row isn't checked here; TryAddViewToPopuList drops it later if it may not be shown by
    /// then.
    /// </summary>
    public void AddViewToPoPuList(int id) => _waitPopViewList.Add(id);

    /// <summary>Shows the next window, unless one is there or coins still fly to their counters.</summary>
    public void CheckReadyViewList()
    {
        if (_isViewPopu || _readyPopViewList.Count == 0 || UIManager.Instance.GetWindow<LandscapeMainLobbyView>() is { HasGainsToCome: true })
            return;
        // The flags are set and the row is removed before PopupView runs, because PopupView may
        // call UpdateReadViewList at once, which comes back here for the next row. With the row
        // still in the list, it would be chosen again.
        _isViewPopu = _isHadPopuView = true;
        var next = _readyPopViewList[0];
        _readyPopViewList.RemoveAt(0);
        PopupView(next);
    }

    public void PopupView(Popup popup)
    {
        // Nobody is distracted from his first lessons.
        if (popup.ViewType is PopupViewType.SignInView or PopupViewType.RecruitsReportView or PopupViewType.LimitedTimeGiftView or PopupViewType.PermanentPrivilegeView
            && Player.GuideModule.HasGuide)
        {
            // A row skipped for lessons isn't counted as shown, and the next one gets its turn.
            UpdateReadViewList();
            return;
        }
        // Counted before the attempt, so a row whose window then has nothing to show has used up
        // one of its MaxCount as well.
        DataMgr.Instance.AddViewShowCount(popup.ID, 1);
        // Without a window there is no callback, so the series has to be moved on from here.
        if (!TryOpen(popup.ViewType))
            UpdateReadViewList();
    }

    /// <summary>The window is gone: the next one may come, or else lessons may go on.</summary>
    public void UpdateReadViewList()
    {
        // Windows destroyed while the game ends must not open others.
        if (!GameRun.IsRunning)
            return;
        _isViewPopu = false;
        CheckReadyViewList();
        // Three reasons to stop: the next window has come, rows are left but held back by coins in
        // flight, or a nested call has already ended the series. The last keeps
        // UpdateGuideListEvent from being sent twice when the final row fails to open.
        if (_isViewPopu || _readyPopViewList.Count > 0 || !_isHadPopuView)
            return;
        // Cleared before the event, so that a listener reading IsHadPopupView finds the way free.
        _isHadPopuView = false;
        Events.Send(LobbyEventDefine.UpdateGuideListEvent);
    }

    /// <summary>The window led somewhere else: nothing follows it now.</summary>
    public void UpdateReadViewListOnly()
    {
        _isViewPopu = false;
        // Stays true only if it was and rows are left. Those wait for the next call of
        // CheckReadyViewList, and no guide event is sent here.
        _isHadPopuView &= _readyPopViewList.Count > 0;
    }

    protected override void Init()
    {
        Events.AddEventListener(ModuleEvent.FirstGameTrigger, () => TryAddViewToWaitList(ViewPopTime.FirstGame));
        Events.AddEventListener(ModuleEvent.NextDayTrigger, () => TryAddViewToWaitList(ViewPopTime.DailyLogin));
        Events.AddEventListener(ModuleEvent.EnterGameTrigger, () => TryAddViewToWaitList(ViewPopTime.EnterGame));
        Events.AddEventListener(LobbyEventDefine.GuideCompleteEvent, () => TryAddViewToWaitList(ViewPopTime.GuideComplete));
        // Coming home and switching the main view do both steps: they gather rows and release
        // waiting ones. The moments above only gather, and the return to battle only releases.
        Events.AddEventListener(ModuleEvent.BackToHomeTrigger, () => Take(ViewPopTime.EnterLobby, PopCondition.BackToHome));
        Events.AddEventListener(LobbyEventDefine.SwitchMainViewEvent, () => Take(ViewPopTime.BackMain, PopCondition.BackToMain));
        Events.AddEventListener(LobbyEventDefine.ComeBackBattleUIEvent, () => TryAddViewToPopuList(PopCondition.BackToBattle));
        // Gives rows that were held back another try.
        Events.AddEventListener(ModuleEvent.PopupListStateChange, CheckReadyViewList);
        Events.AddEventListener(GameEnterEvent.OnChangeEnter, _ => Postpone());
    }

    private static bool IsOpen(FunctionType function) => FunctionUnlockMgr.Instance.IsAction(function);

    /// <summary>
    /// Returns true so that it can end a chain of conditions in TryOpen. The callback is set in the
    /// window's fill action, before the window's own filling.
    /// </summary>
    private static bool Open<T>(Action<T>? fill = null) where T : PopupView, new()
    {
        UIManager.Instance.ShowWindow<T>(window =>
        {
            window.PopupCallBack = Instance.UpdateReadViewList;
            fill?.Invoke(window);
        });
        return true;
    }

    /// <summary>
    /// False means that nothing was opened. Some views are asked once more whether they have
    /// something to show, since earlier windows of the series may have changed that. Activities get
    /// the callback handed over, as they don't go through Open.
    /// </summary>
    private static bool TryOpen(PopupViewType view) => view switch
    {
        PopupViewType.SignInView => Player.MainSignInModule is var calendar && calendar.IsCanClaimReward(calendar.GetCanClaimDay()) && Open<LandscapeMainNewSignInView>(),
        PopupViewType.ResumeBattleView => Open<LandscapeResumeBattleView>(),
        PopupViewType.RecruitsReportView => Open<LandscapeRecruitsReportView>(),
        PopupViewType.LimitedTimeGiftView => Player.LimitedTimeGiftModule.HasNews() && Open<LimitedTimeGiftView>(),
        PopupViewType.PermanentPrivilegeView => Open<PermanentPrivilegeView>(),
        PopupViewType.EvaluationWindow => Open<RateUSView>(),
        PopupViewType.ActivityView => ActivityMgr.Instance.PopView(Instance.UpdateReadViewList),
        PopupViewType.HeroPurchaseView => Player.HeroModule.GetUnlockList() is [var hero, ..] && Open<LandscapeHeroPurchaseView>(window => window.SetInfo(hero)),
        _ => false,
    };

    /// <summary>Another part of the game ends all windows without asking; what has not been shown comes on the way back.</summary>
    private void Postpone()
    {
        // IDs already waiting aren't added twice, and ToArray finishes reading the waiting list
        // before AddRange changes it.
        _waitPopViewList.AddRange(_readyPopViewList.Select(static popup => popup.ID).Except(_waitPopViewList).ToArray());
        _readyPopViewList.Clear();
        // With no rows ready and both flags off, a late callback from a destroyed window opens
        // nothing and sends no event.
        _isViewPopu = _isHadPopuView = false;
    }

    private void Take(ViewPopTime moment, PopCondition condition)
    {
        // Gathering comes first, so a row found at this very moment can be shown on the same
        // occasion.
        TryAddViewToWaitList(moment);
        TryAddViewToPopuList(condition);
    }

    private void TryAddViewToWaitList(ViewPopTime moment)
    {
        // Adding inside the loop is allowed because the loop runs over the table and only asks the
        // waiting list whether it contains an ID.
        foreach (var popup in Rows.DataList.Where(popup => popup.ViewPopTime == (int)moment && !_waitPopViewList.Contains(popup.ID) && IsCanShow(popup)))
            _waitPopViewList.Add(popup.ID);
    }

    private void TryAddViewToPopuList(PopCondition condition)
    {
        // The reason to show a row may have passed while it waited. IDs without a row go too,
        // which lets the next step look up the rest by index.
        _waitPopViewList.RemoveAll(id => Rows.GetOrDefault(id) is not { } popup || !IsCanShow(popup));
        // With nothing ready and priorities 3, 1 and 2 waiting, 1 and 2 are taken and 3 goes on
        // waiting. With one row ready only one is added, with two none.
        var taken = _waitPopViewList.Select(id => Rows[id]).Where(popup => popup.PopCondition == (int)condition)
            .OrderBy(static popup => popup.Priority).Take(AtOnce - _readyPopViewList.Count).ToArray();
        _waitPopViewList.RemoveAll(id => taken.Any(popup => popup.ID == id));
        _readyPopViewList.AddRange(taken);
        // The new rows may have to come before one that was already there.
        _readyPopViewList.Sort(static (one, other) => one.Priority.CompareTo(other.Priority));
        CheckReadyViewList();
    }
}
