using System.Reflection;

namespace Vexa.Game.Player;

/// <summary>All that a player has: the modules that keep it, and the one entrance to grant, spend, test and count any of it.</summary>
public sealed partial class GameDataManager : VexaSingleton<GameDataManager>
{
    private static readonly (Type Type, int Place)[] ModuleTypes =
    [
        .. typeof(GameDataManager).Assembly.GetTypes()
            .Select(static type => (Type: type, type.GetCustomAttribute<ModuleAttribute>()?.Place))
            .Where(static module => module.Place is not null)
            .Select(static module => (module.Type, module.Place!.Value))
            .OrderBy(static module => module.Value),
    ];

    private readonly OrderedDictionary<Type, ModuleBase> modules = [];

    /// <summary>Where in the game the player is.</summary>
    public GameEnterDefine CurrenGameState { get; internal set; }

    public T GetModule<T>() where T : ModuleBase => (T)modules[typeof(T)];

    /// <summary>The modules that can do something, in their order.</summary>
    public IEnumerable<T> GetModules<T>() => modules.Values.OfType<T>();

    /// <summary>Loads the player's save, and keeps it up to date from now on.</summary>
    public void InitData()
    {
        foreach (var module in modules.Values)
            module.InitData();
        ArchiveMgr.Instance.Collecting += SaveModuleData;
    }

    /// <summary>Starts everything that needs the whole player: days that have passed, energy that has come back.</summary>
    public void StartLogic()
    {
        foreach (var module in modules.Values)
            module.StartLogic();
        TAMgr.Instance.Player = this;
        StartPalyer();
        var bridge = AttributeBridgeManager.Instance;
        bridge.CalculateAttribute(bridge.GetAttributeInfo());
    }

    /// <summary>Writes every module into the settings store. One that fails keeps its last record and costs the others nothing.</summary>
    public void SaveModuleData()
    {
        foreach (var module in modules.Values)
        {
            Action save = module.Save2Local;
            save.Raise();
        }
    }

    public override void Release()
    {
        if (GameRun.IsRunning)
            TimerMgr.Instance.RemoveTimer(_downCountTimerKey);
        foreach (var module in modules.Values)
            module.Release();
        modules.Clear();
        base.Release();
    }

    protected override void Init()
    {
        foreach (var (type, _) in ModuleTypes)
        {
            var module = (ModuleBase)Activator.CreateInstance(type)!;
            module.Init();
            modules.Add(type, module);
        }
    }
}
