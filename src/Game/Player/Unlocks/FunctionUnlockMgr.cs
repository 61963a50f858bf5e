using GameConfig.Player;

namespace Vexa.Game.Player;

/// <summary>Opens the parts of the game one by one, as the player gets on.</summary>
public sealed partial class FunctionUnlockMgr : VexaSingleton<FunctionUnlockMgr>
{
    /// <summary>What a condition asks for.</summary>
    public enum FunctionUnlockType { PlayLv = 1, UnLockChapter = 2, EquipmentCount = 3, LiveTime = 4, Road = 5 }

    private const int SecondsAMinute = 60;

    private static Table<int, FunctionUnlock> Rows => TableManager.Instance.Config.TbFunctionUnlock;

    private static DataMgr Records => DataMgr.Instance;

    private static GameDataManager Player => GameDataManager.Instance;

    private bool _isReint;

    /// <summary>Opens everything that has become due.</summary>
    public void Start()
    {
        foreach (var type in new[] { FunctionUnlockType.PlayLv, FunctionUnlockType.EquipmentCount, FunctionUnlockType.UnLockChapter, FunctionUnlockType.Road })
            AutoLock(type);
    }

    /// <summary>Looks at everything once more when the player comes home.</summary>
    public void ReInit() => _isReint = true;

    /// <summary>Opens all functions, whatever they wait for.</summary>
    public void UnlockAllFun()
    {
        foreach (var type in Enum.GetValues<FunctionType>())
        {
            Records.AddUnlockFun(type);
            GameEventMgr.Instance.Send(LobbyEventDefine.UpdateRedStateEvent);
            GameEventMgr.Instance.Send(LobbyEventDefine.PlayLvUpFunUnlockEvent);
        }
    }

    /// <summary>Opens the functions that open by themselves and wait for this kind of progress.</summary>
    public void AutoLock(FunctionUnlockType type)
    {
        var due = Rows.DataList.Where(row => row.UnLockType == UnLockType.AutoUnlock && row.Tpye.Any(group => group.Contains((int)type)));
        // Each is tried, whatever the one before it answers.
        if (due.Select(static row => (FunctionType)row.ID).Count(TryUnlock) > 0)
            GameEventMgr.Instance.Send(LobbyEventDefine.PlayLvUpFunUnlockEvent);
    }

    /// <summary>Whether a function is open, after opening it if it is due.</summary>
    public bool TryUnlock(FunctionType type)
    {
        if (IsUnlocked(type))
            return true;
        if (!IsCanUnlock(type))
            return false;
        Records.AddUnlockFun(type);
        TAMgr.Track(TAEventName.open_system, (TAPropertyName.system_name, type.ToString()), (TAPropertyName.system_id, (int)type));
        if (type == FunctionType.Shop && Player.GetPropCount((int)PropDefine.NormalKey) > 0)
            GameEventMgr.Instance.Send(GuideModule.GetCommonKey);
        GameEventMgr.Instance.Send(LobbyEventDefine.FunctionUnlockEvent, (int)type);
        GameEventMgr.Instance.Send(LobbyEventDefine.UpdateRedStateEvent);
        return true;
    }

    public bool IsUnlocked(FunctionType type) => Records.IsUnlocked(type);

    public bool IsOverdue(FunctionType type) => Records.IsFunOverdue(type);

    public void SetOverDue(FunctionType type) => Records.AddOverdueFun(type);

    public void RemoveOverDue(FunctionType type) => Records.RemoveOverdueFun(type);

    /// <summary>Whether the player can use a function now: it is open, its time is not over, and it is shown at all.</summary>
    public bool IsAction(FunctionType type) =>
        type == FunctionType.Shop && HotUpdateMgr.IsUnderReview || IsUnlocked(type) && !IsOverdue(type) && Rows.GetOrDefault((int)type) is { ShowEnter: true };

    /// <summary>Whether one group of a function's conditions holds as a whole.</summary>
    public bool IsCanUnlock(FunctionType type)
    {
        if (Rows.GetOrDefault((int)type) is not { } row)
            return false;
        if (!row.Tpye.Select(static kinds => kinds.Length).SequenceEqual(row.Parameter.Select(static numbers => numbers.Length)))
        {
            Log.Error($"功能Id:{row.ID} 解锁条件和参数个数不匹配");
            return false;
        }
        return Conditions(row).Any(static group => group.All(static condition => IsCanUnlock(condition.Type, condition.Number)));
    }

    public static bool IsCanUnlock(FunctionUnlockType type, double number) => type switch
    {
        FunctionUnlockType.PlayLv => number <= Player.PlayerModule.Level.Value,
        FunctionUnlockType.UnLockChapter => number <= Player.AreaChapterModule.GetUnLockChapterId(),
        FunctionUnlockType.EquipmentCount => number <= Player.EquipmentAndBagModule.EquipmentInfoDic.Count,
        FunctionUnlockType.LiveTime => number * SecondsAMinute <= Player.PlayerModule.GetSurvivalTime(),
        FunctionUnlockType.Road => number <= Player.RoadModule.GetUnlockPassMaxId(),
        _ => false,
    };

    /// <summary>What the player still has to do for a function; empty when nothing is missing.</summary>
    public string GetCantLockMsg(FunctionType type)
    {
        if (Rows.GetOrDefault((int)type) is not { } row)
            return "";
        var (missing, number) = Conditions(row).SelectMany(static group => group)
            .FirstOrDefault(static condition => !IsCanUnlock(condition.Type, condition.Number));
        var (text, goal) = missing switch
        {
            FunctionUnlockType.PlayLv => ("玩家等级达到{0}级解锁", number),
            FunctionUnlockType.UnLockChapter => ("通关主线关卡第{0}关后解锁", ChapterBefore(number)),
            FunctionUnlockType.EquipmentCount => ("拥有{0}件装备后解锁", number),
            FunctionUnlockType.LiveTime => ("存活时间{0}秒解锁", number * SecondsAMinute),
            FunctionUnlockType.Road => ("开启成长之路{0}阶解锁", number),
            _ => ("", number),
        };
        return LocalizationMgr.Instance.GetTextFormat(text, TextSheet.UI, goal);
    }

    protected override void Init()
    {
        Open(LobbyEventDefine.PlayLvUpEvent, FunctionUnlockType.PlayLv);
        Open(LobbyEventDefine.EquipmentCountAddEvnet, FunctionUnlockType.EquipmentCount);
        Open(LobbyEventDefine.UnlcokChapterAddEvent, FunctionUnlockType.UnLockChapter);
        Open(LobbyEventDefine.RoadUnlock, FunctionUnlockType.Road);
        Open(LobbyEventDefine.SurvivalTimeEvent, FunctionUnlockType.LiveTime);
        GameEventMgr.Instance.AddEventListener(ModuleEvent.BackToHomeTrigger, UpdateState);

        void Open(EventId news, FunctionUnlockType type) => GameEventMgr.Instance.AddEventListener(news, () => AutoLock(type));
    }

    private void UpdateState()
    {
        if (!_isReint)
            return;
        _isReint = false;
        Start();
    }

    /// <summary>Conditions name the chapter that comes next; the player hears of the one to pass.</summary>
    private static double ChapterBefore(double next) =>
        AreaChapterModule.PlaceOf(TableManager.Instance.Config.TbAreaChapter.DataList.LastOrDefault(row => row.ID < next)?.ID ?? 0);

    private static IEnumerable<IEnumerable<(FunctionUnlockType Type, double Number)>> Conditions(FunctionUnlock row) =>
        row.Tpye.Zip(row.Parameter, static (types, numbers) => types.Zip(numbers, static (type, number) => ((FunctionUnlockType)type, number)));
}
