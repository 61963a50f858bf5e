using Newtonsoft.Json.Linq;

namespace Vexa.Game.Player;

/// <summary>A part of what a player has: loaded from his save at the start, and written back whenever it has changed.</summary>
public abstract class ModuleBase : CManager.Base
{
    private readonly List<Action> ends = [];
    private bool dirty;
    private JObject lost = [];

    protected ModuleBase()
    {
        saveField = "ModuleData_" + GetType().Name;
        FrameUtility.AddLateUpdateListener(OnLateUpdate);
    }

    /// <summary>Raised late in the frame, once for all changes of that frame.</summary>
    public Signal Changed { get; } = new();

    /// <summary>Under this name the record stands in the player's save.</summary>
    protected string saveField { get; }

    /// <summary>The record that the next save writes.</summary>
    protected IModuleData? baseData { get; set; }

    /// <summary>Once, when the module is made. Modules of earlier places are there already.</summary>
    public virtual void Init() { }

    /// <summary>Loads the record.</summary>
    public virtual void InitData() { }

    /// <summary>Once everything of the player has been loaded.</summary>
    public virtual void StartLogic() { }

    /// <summary>Works out anew what follows from the record, after a change.</summary>
    public virtual void UpdateValue() { }

    /// <summary>Writes the record into the save.</summary>
    public virtual void Save2Local()
    {
        if (baseData is not null)
            SettingComponent.Instance.SetString(saveField, LostRows.Write(baseData, lost));
    }

    /// <summary>Something has changed that is worth saving and showing.</summary>
    public void SetDirty() => dirty = true;

    public virtual void Release()
    {
        // At the end of a run the frame and the save are gone already.
        if (!GameRun.IsRunning)
            return;
        ends.ForEach(static end => end());
        ends.Clear();
        FrameUtility.RemoveLateUpdateListener(OnLateUpdate);
        Save2Local();
    }

    /// <summary>Names what ends with the module: its listening, its timers.</summary>
    protected void AtEnd(Action end) => ends.Add(end);

    /// <summary>The saved record, or that of a new player.</summary>
    protected T GetLocalData<T>() where T : class, IModuleData, new()
    {
        var data = SavedRecord.Load<T>(saveField, out lost);
        data.OnInit();
        return data;
    }

    private void OnLateUpdate()
    {
        if (!dirty)
            return;
        dirty = false;
        ArchiveMgr.Instance.SetDirty(false);
        UpdateValue();
        Changed.Raise();
    }
}

/// <summary>A module that works on its record directly.</summary>
public abstract class ModuleBase<TData> : ModuleBase where TData : class, IModuleData, new()
{
    protected TData data { get; private set; } = new();

    public override void InitData() => baseData = data = GetLocalData<TData>();

    /// <summary>Forgets the record, as if the player had just begun.</summary>
    public void BeginAnew()
    {
        SettingComponent.Instance.RemoveSetting(saveField);
        InitData();
        SetDirty();
    }
}
