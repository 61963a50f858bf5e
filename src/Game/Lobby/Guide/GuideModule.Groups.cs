using GameConfig.Player;

namespace Vexa.Game.Lobby;

/// <summary>Lessons are groups of steps. One runs at a time, the smallest number first; what ended never comes back.</summary>
[Module(17)]
public sealed partial class GuideModule : ModuleBase<GuideData>
{
    private const string Off = "IsCanGuide";
    private const float Look = 0.5f;

    /// <summary>How a lesson ends that was learned to its end.</summary>
    private const string Norm = "norm";

    /// <summary>The lesson that is learned in a battle.</summary>
    private const int BattleGroup = 1000;

    /// <summary>While one of these is not complete, no window comes by itself.</summary>
    private static readonly int[] strackGuideArray = [1010, 1020, 1030, 1040, 3000];

    private readonly SortedSet<int> _readyGuideGroupList = [];
    private readonly HashSet<int> _completeGuideId = [];
    private readonly HashSet<int> _actionGuideEventIdList = [];
    private bool isLooking;
    private bool wasLeft;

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
        Events.AddEventListener(GameEnterEvent.OnChangeEnter, _ => wasLeft = true);
        Events.AddEventListener(ReSetCurrentGuideEvent, ReSetGuideGroup);
        Events.AddEventListener(CurrenGuideGroupErrorEventID, () => RemoeGuideGroup("error"));
        Events.AddEventListener(SkipCurrentGuideGroupEventID, () => RemoeGuideGroup("skip"));
        Events.AddEventListener(LobbyEventDefine.UpdateGuideListEvent, OnLobby);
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

    private static void Report(int group, string how, params ReadOnlySpan<(TAPropertyName, object)> more) =>
        TAMgr.Track(TAEventName.guide_completed, [(TAPropertyName.guide_group_id, group), (TAPropertyName.guide_complete_type, how), .. more]);

    private static string PlaceOf(bool isInBattle) => isInBattle ? "局内" : "系统"; // not shown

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
        if (HotUpdateMgr.IsUnderReview && group is 101 or 1030)
            return;
        if (!data.CompletetGuideIdList.Contains(group) && _readyGuideGroupList.Add(group))
            CheckReadGuideGroupList();
    }

    /// <summary>Another part of the game ends the windows of a lesson without asking: at home it begins anew.</summary>
    private void OnLobby()
    {
        if (wasLeft)
        {
            GiveUp();
            foreach (var group in _readyGuideGroupList)
                Forget(group);
        }
        wasLeft = false;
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
            var steps = StepsOf(group);
            if (Array.Find(steps, step => !_completeGuideId.Contains(step.ID)) is not { } next)
            {
                End(group, Norm);
                continue;
            }
            if (!HasRoomFor(next, next == steps[0]))
                return;
            if (CanDo(next.Needs))
            {
                StartGuide(next);
                return;
            }
            _completeGuideId.Add(next.ID);
        }
    }

    /// <summary>Lessons of the lobby stay there, and begin once the player has closed or read whatever came by itself. Until then they look again and again.</summary>
    private bool HasRoomFor(Guide step, bool isFirst)
    {
        if (step.ViewType is GuideViewType.None or GuideViewType.PlayGuideView)
            return true;
        var ui = UIManager.Instance;
        if (ui.GetWindow<LandscapeMainLobbyView>() is not { } lobby)
            return false;
        if (!isFirst || ui.IsOnTop<LandscapeMainLobbyView>() && !lobby.HasGainsToCome && !PopupViewMgr.Instance.IsHadPopupView && !ui.HasTip && !EffectMgr.IsFlying)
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

    private void End(int group, string how)
    {
        _readyGuideGroupList.Remove(group);
        if (!data.CompletetGuideIdList.Contains(group))
            data.CompletetGuideIdList.Add(group);
        SetDirty();
        if (how == Norm)
            Report(group, how, (TAPropertyName.guide_step, PlaceOf(group == BattleGroup)));
        else
            Report(group, how);
    }

    /// <summary>Ends the running lesson for good: the player skips it, or it has lost its way.</summary>
    private void RemoeGuideGroup(string how)
    {
        GiveUp();
        if (_readyGuideGroupList.Count > 0)
            End(_readyGuideGroupList.Min, how);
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
        Forget(group);
    }

    private void Forget(int group) => _completeGuideId.ExceptWith(StepsOf(group).Select(static step => step.ID));
}
