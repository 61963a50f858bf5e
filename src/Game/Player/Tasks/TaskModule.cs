/*
 * Keeps the open task groups in step with the clock, the unlocked functions and the player's data
 * fields. InitData corrects saved event times before the first groups are built, and StartLogic
 * then adds the field listeners and a looping timer. GetGroupDetail, reached from both, from the
 * timer and from an unlock, builds due groups from the table and rechecks open ones. Groups marked
 * through SetGroupIdDirty are announced in UpdateValue.
 */
namespace Vexa.Game.Player;

/// <summary>The daily, weekly and main-line tasks and those of the seven days.</summary>
[Module(16)]
public sealed class TaskModule : ModuleBase<TaskModuleData>
{
    private readonly OrderedDictionary<int, TaskGroupDetail> groupDetailDic = [];
    private readonly List<int> dirtyGroupIdList = [];

    public override void Init() => AtEnd(GameEventMgr.Instance.Listen(LobbyEventDefine.FunctionUnlockEvent, OnUnlock));

    public override void InitData()
    {
        base.InitData();
        foreach (var group in data.GroupDataDic.Values.Where(static group => TableManager.Instance.Config.TbTaskOpen.GetOrDefault(group.GroupId)?.TriggerType == TaskGroupTriggerType.Event))
        {
            // The start is put right first and the end moves with it, so the length stays: 10:00
            // to 12:00 with a start corrected to 9:00 ends at 11:00. Both new values are worked
            // out before either is assigned.
            var start = GameDataManager.Instance.PlayerModule.PutRight(group.StartTime);
            (group.StartTime, group.EndTime) = (start, start + (group.EndTime - group.StartTime));
        }
        GetGroupDetail();
    }

    public override void StartLogic()
    {
        foreach (var field in Enum.GetValues<DataFieldName>())
            GameDataManager.Instance.DataFieldModule.AddChangeListener(field, (value, old, _) => OnDataFieldChange(field, value, old));
        GetGroupDetail();
        var timer = TimerMgr.Instance.AddTimer(_ => GetGroupDetail(), 1, isLoop: true);
        AtEnd(() => TimerMgr.Instance.RemoveTimer(timer));
        SetDirty();
    }

    /// <summary>None while a group is closed to the player.</summary>
    public TaskGroupDetail? GetGroupDetailById(int groupId) => groupDetailDic.GetValueOrDefault(groupId);

    /// <summary>Counts anew what waits, and tells the screens which groups have changed.</summary>
    public override void UpdateValue()
    {
        foreach (var group in groupDetailDic.Values)
            group.UpdateValue();
        // Goes over a copy, because a listener that marks another group would otherwise change the
        // list during the loop and throw.
        foreach (var groupId in dirtyGroupIdList.ToArray())
            GameEventMgr.Instance.Send(ModuleEvent.TaskGroupStateChange, groupId);
        dirtyGroupIdList.Clear();
    }

    internal void SetGroupIdDirty(int groupId)
    {
        if (!dirtyGroupIdList.Contains(groupId))
            dirtyGroupIdList.Add(groupId);
        SetDirty();
    }

    private void OnUnlock(int function) => GetGroupDetail();

    private void OnDataFieldChange(DataFieldName field, float value, float old)
    {
        foreach (var group in groupDetailDic.Values)
            group.OnTrigger(field, value, old);
    }

    /// <summary>Opens the groups whose time has come, and lets all open ones look at the clock.</summary>
    private void GetGroupDetail()
    {
        foreach (var row in TableManager.Instance.Config.TbTaskOpen.DataList)
        {
            // A group just added is checked in the same pass.
            if (!groupDetailDic.ContainsKey(row.ID) && IsDue(row))
                groupDetailDic.Add(row.ID, new TaskGroupDetail(SavedOf(row.ID)));
            groupDetailDic.GetValueOrDefault(row.ID)?.CheckGroupState();
        }
    }

    /// <summary>
    /// An unlock number of -1 asks for no function. Event groups get in without a phase check;
    /// others need a phase above 0.
    /// </summary>
    private bool IsDue(TaskOpen row) =>
        (row.TaskUnlock == -1 || FunctionUnlockMgr.Instance.IsAction((FunctionUnlockMgr.FunctionType)row.TaskUnlock))
        && (row.TriggerType == TaskGroupTriggerType.Event || TaskGroupDetail.GetTaskPhase(row) > 0);

    /// <summary>
    /// A missing record is stored before it is returned, so the group detail works on the very
    /// object in the saved data.
    /// </summary>
    private TaskGroupData SavedOf(int groupId)
    {
        if (!data.GroupDataDic.TryGetValue(groupId, out var saved))
            data.GroupDataDic.Add(groupId, saved = new TaskGroupData { GroupId = groupId });
        return saved;
    }
}
