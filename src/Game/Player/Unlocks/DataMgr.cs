/*
 * Holds one CommonData record, loaded in Init, behind queries and changes for unlocked functions,
 * overdue functions and pop-up counts. Changes mark the archive dirty, and the record is handed to
 * the settings when the archive raises Collecting.
 */
namespace Vexa.Game.Player;

/// <summary>Keeps what is saved of the lobby as a whole.</summary>
public sealed class DataMgr : VexaSingleton<DataMgr>
{
    private CommonData _commonData = new();

    public bool IsUnlocked(FunctionUnlockMgr.FunctionType type) => _commonData.UnlockList.Contains(type);

    public void AddUnlockFun(FunctionUnlockMgr.FunctionType type) => Put(_commonData.UnlockList, type);

    public void RemoveUnlockFun(FunctionUnlockMgr.FunctionType type)
    {
        _commonData.UnlockList.Remove(type);
        SetDirty();
    }

    public bool IsFunOverdue(FunctionUnlockMgr.FunctionType type) => _commonData.OverdueFunList.Contains(type);

    public void AddOverdueFun(FunctionUnlockMgr.FunctionType type) => Put(_commonData.OverdueFunList, type);

    public void RemoveOverdueFun(FunctionUnlockMgr.FunctionType type)
    {
        _commonData.OverdueFunList.Remove(type);
        SetDirty();
    }

    /// <summary>Whether a pop-up was shown as often as it may be; 0 is no limit.</summary>
    public bool IsMaxCount(int popup, int maxCount) => maxCount > 0 && _commonData.PopupViewShowTimes.GetValueOrDefault(popup) >= maxCount;

    public void AddViewShowCount(int popup, int count)
    {
        // A pop-up without an entry starts at 0. With 2 saved and 1 added it stands at 3, which
        // reaches a limit of 3.
        _commonData.PopupViewShowTimes[popup] = _commonData.PopupViewShowTimes.GetValueOrDefault(popup) + count;
        SetDirty();
    }

    protected override void Init()
    {
        _commonData = SavedRecord.Load<CommonData>(nameof(CommonData));
        // The field is read when the event comes, so the settings get the state of that moment.
        ArchiveMgr.Instance.Collecting += () => SettingComponent.Instance.SetObject(nameof(CommonData), _commonData);
    }

    private static void SetDirty() => ArchiveMgr.Instance.SetDirty(false);

    /// <summary>
    /// A type already listed is not added again and leaves the archive unmarked, so one Remove is
    /// enough to take it out.
    /// </summary>
    private static void Put(List<FunctionUnlockMgr.FunctionType> list, FunctionUnlockMgr.FunctionType type)
    {
        if (list.Contains(type))
            return;
        list.Add(type);
        SetDirty();
    }
}
