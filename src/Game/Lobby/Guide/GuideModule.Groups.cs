using GameConfig;
using GameConfig.Enum;
using GameConfig.Player;
using Vexa.Engine;
using Vexa.Engine.UI;
using Vexa.Framework;
using Vexa.Game.Player;
using Vexa.Game.UI;

namespace Vexa.Game.Lobby;

/// <summary>Lessons are groups of steps. One runs at a time, the smallest number first; what ended never comes back.</summary>
[Module(17)]
public sealed partial class GuideModule : ModuleBase<GuideData>
{
    private const string Off = "IsCanGuide";
    private const float SecondsToPoint = 0.5f;
    private const float Look = 0.5f;

    /// <summary>While one of these is not complete, no window comes by itself.</summary>
    private static readonly int[] strackGuideArray = [1010, 1020, 1030, 1040, 3000];

    private readonly SortedSet<int> _readyGuideGroupList = [];
    private readonly HashSet<int> _completeGuideId = [];
    private readonly HashSet<int> _actionGuideEventIdList = [];
    private readonly Dictionary<int, Action> GuideCompleteEvenDic = [];
    private Guide? current;
    private bool isLooking;

    public static bool IsCanGuide => GameRun.Host.Preferences.GetInt(Off) == 0;

    /// <summary>Lessons are still to come that leave no room for pop-ups.</summary>
    public bool HasGuide => strackGuideArray.Any(group => !data.CompletetGuideIdList.Contains(group));

    private static Table<int, Guide> Rows => TableManager.Instance.Config.TbGuide;

    private static GameEventMgr Events => GameEventMgr.Instance;

    /// <summary>Whether a step, or the whole lesson that it belongs to, is behind the player.</summary>
    public bool IsGuideComplete(int step) =>
        _completeGuideId.Contains(step) || Rows.GetOrDefault(step) is { } row && data.CompletetGuideIdList.Contains(row.Group);

    /// <summary>Tells the lessons what has happened, if one waits for it.</summary>
    public void TryTriggerEvnet(int eventId)
    {
        if (_actionGuideEventIdList.Contains(eventId))
            Events.Send(eventId);
    }

    public override void StartLogic()
    {
        if (!IsCanGuide)
            return;
        Events.AddEventListener(ReSetCurrentGuideEvent, ReSetGuideGroup);
        Events.AddEventListener(CurrenGuideGroupErrorEventID, RemoeGuideGroup);
        Events.AddEventListener(SkipCurrentGuideGroupEventID, RemoeGuideGroup);
        Events.AddEventListener(LobbyEventDefine.UpdateGuideListEvent, CheckReadGuideGroupList);
        Events.AddEventListener(GuidePalyerLvEvent, () => Trigger(GuideTriggerType.LvTrigger, static level => level <= GameDataManager.Instance.PlayerModule.Level.Value));
        Events.AddEventListener(LobbyEventDefine.FunctionUnlockEvent, function => Trigger(GuideTriggerType.FunctionUnlock, wanted => wanted == function));
        // What opened in the last minute of the last run was not shown yet.
        Trigger(GuideTriggerType.FunctionUnlock, static function => FunctionUnlockMgr.Instance.IsUnlocked((FunctionUnlockMgr.FunctionType)function));
        foreach (var first in Waiting(GuideTriggerType.EvnetTrigger).ToArray())
        {
            var eventId = (int)first.Parameter[0];
            _actionGuideEventIdList.Add(eventId);
            Events.AddEventListener(eventId, () => CheckGuideGroup(first.Group));
        }
    }

    private static Guide[] StepsOf(int group) => [.. Rows.DataList.Where(row => row.Group == group).OrderBy(static row => row.ID)];

    /// <summary>The first steps of the groups that this kind of news can begin.</summary>
    private IEnumerable<Guide> Waiting(GuideTriggerType trigger) => Rows.DataList
        .Where(row => row.TriggerType == trigger).Select(static row => row.Group).Distinct()
        .Where(group => !data.CompletetGuideIdList.Contains(group))
        .Select(static group => StepsOf(group)[0]).Where(static first => first.Parameter.Length > 0);

    private void Trigger(GuideTriggerType kind, Func<int, bool> isMet)
    {
        foreach (var first in Waiting(kind).Where(first => isMet((int)first.Parameter[0])).ToArray())
            CheckGuideGroup(first.Group);
    }

    private void CheckGuideGroup(int group)
    {
        if (!data.CompletetGuideIdList.Contains(group) && _readyGuideGroupList.Add(group))
            CheckReadGuideGroupList();
    }

    /// <summary>Goes on with the first step that is still to be done.</summary>
    private void CheckReadGuideGroupList()
    {
        while (_readyGuideGroupList.Count > 0)
        {
            var group = _readyGuideGroupList.Min;
            if (current?.Group == group)
                return;
            if (Array.Find(StepsOf(group), step => !_completeGuideId.Contains(step.ID)) is { } next)
            {
                if (!HasRoomFor(next))
                    return;
                StartGuide(next);
                return;
            }
            End(group);
        }
    }

    /// <summary>Lessons of the lobby begin there, once the player has closed whatever came by itself. Until then they look again and again.</summary>
    private bool HasRoomFor(Guide step)
    {
        if (step.ViewType is GuideViewType.None or GuideViewType.PlayGuideView || StepsOf(step.Group)[0] != step
            || UIManager.Instance.GetWindow<LandscapeMainLobbyView>() is not null && !PopupViewMgr.Instance.IsHadPopupView && !UIManager.Instance.IsAnyDialogOpen)
            return true;
        if (!isLooking)
            TimerMgr.Instance.AddTimer(_ =>
            {
                isLooking = false;
                CheckReadGuideGroupList();
            }, Look);
        isLooking = true;
        return false;
    }

    private void End(int group)
    {
        _readyGuideGroupList.Remove(group);
        if (!data.CompletetGuideIdList.Contains(group))
            data.CompletetGuideIdList.Add(group);
        SetDirty();
    }

    private void StartGuide(Guide step)
    {
        CloseViews();
        if (step.BeforeExecute is 1 or 3 or 4)
            UIManager.Instance.ComeBackWidow<LandscapeMainLobbyView>();
        else if (step.BeforeExecute == 2)
            Events.Send(NavigateEvent, NavigateType.CombatSupplies);
        current = step;
        var waitsForEvent = step.CompleteParameter.Length > 0;
        if (waitsForEvent)
            Await(step, (int)step.CompleteParameter[0]);
        Action finish = waitsForEvent ? static () => { } : () => CompleteGuide(step);
        switch (step.ViewType)
        {
            case GuideViewType.PlayGuideView:
                UIManager.Instance.ShowWindow<BattleGuideView>(view => view.Init(() => CompleteGuide(step)));
                break;
            case GuideViewType.UnlockView or GuideViewType.GuideView when step.ViewTypeParameter.Length == 0:
                Log.Error("引导弹窗参数为空");
                RemoeGuideGroup();
                return;
            case GuideViewType.UnlockView:
                UIManager.Instance.ShowWindow<UnlockView>(view => view.Init(step.ViewTypeParameter[0], finish));
                break;
            case GuideViewType.GuideView:
                UIManager.Instance.ShowWindow<GuideView>(view =>
                {
                    view.ShowTip(step.Tip, step.TipDuration, step.Offset, step.FreezeSkip);
                    view.AddUITimer(step.TipDuration + SecondsToPoint, () => view.Guide(step.ViewTypeParameter, finish));
                });
                break;
        }
        if (step.TriggerExecute == 1)
            Events.Send(BattlePopEventID);
        if (step.CompleteType == GuideCompleteType.AutoComplete)
            CompleteGuide(step);
    }

    private void Await(Guide step, int eventId)
    {
        Action complete = () => CompleteGuide(step);
        GuideCompleteEvenDic[step.ID] = () => Events.RemoveEventListener(eventId, complete);
        _actionGuideEventIdList.Add(eventId);
        Events.AddEventListener(eventId, complete);
    }

    private void CompleteGuide(Guide step)
    {
        if (GuideCompleteEvenDic.Remove(step.ID, out var forget))
            forget();
        if (!_completeGuideId.Add(step.ID))
            return;
        current = null;
        if (step.CompleteExecute == 1 && data.CompletetGuideIdList.Contains(5)
            || step.CompleteExecute == 2 && FunctionUnlockMgr.Instance.IsAction(FunctionUnlockMgr.FunctionType.Sign))
            Events.Send(LobbyEventDefine.GuideCompleteEvent);
        CheckReadGuideGroupList();
    }

    /// <summary>Ends the running lesson for good: the player skips it, or it has lost its way.</summary>
    private void RemoeGuideGroup()
    {
        GiveUp();
        if (_readyGuideGroupList.Count > 0)
            End(_readyGuideGroupList.Min);
        CheckReadGuideGroupList();
    }

    /// <summary>Takes the running lesson back; its trigger brings it again from its first step.</summary>
    private void ReSetGuideGroup()
    {
        GiveUp();
        if (_readyGuideGroupList.Count == 0)
            return;
        var group = _readyGuideGroupList.Min;
        _readyGuideGroupList.Remove(group);
        _completeGuideId.ExceptWith(StepsOf(group).Select(static step => step.ID));
    }

    private void GiveUp()
    {
        if (current is { } step && GuideCompleteEvenDic.Remove(step.ID, out var forget))
            forget();
        current = null;
    }

    private static void CloseViews()
    {
        UIManager.Instance.CloseWindow<UnlockView>();
        UIManager.Instance.CloseWindow<GuideView>();
        UIManager.Instance.CloseWindow<BattleGuideView>();
    }
}
