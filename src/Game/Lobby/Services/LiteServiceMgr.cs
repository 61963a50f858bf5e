namespace Vexa.Game.Lobby;

/// <summary>Runs the helps in the background, and remembers which ones the player has switched off.</summary>
public sealed class LiteServiceMgr : VexaSingleton<LiteServiceMgr>
{
    private readonly List<(Type Type, Func<ILiteService> Make)> types = [];
    private readonly Dictionary<Type, ILiteService> service_dic = [];

    /// <summary>Has a service started with the others from now on.</summary>
    public void RegistService<T>() where T : ILiteService, new()
    {
        if (types.All(static known => known.Type != typeof(T)))
            types.Add((typeof(T), static () => new T()));
    }

    /// <summary>Starts all that are on and do not run yet.</summary>
    public void StartUp()
    {
        foreach (var (type, make) in types)
        {
            if (IsOn(type) && !service_dic.ContainsKey(type))
                Run(type, make());
        }
    }

    public void Dispose()
    {
        foreach (var service in service_dic.Values)
            service.OnDispose();
        service_dic.Clear();
    }

    public bool GetServiceStatus<T>() where T : ILiteService => IsOn(typeof(T));

    public void SetServiceEnable<T>(bool on) where T : ILiteService, new()
    {
        var type = typeof(T);
        // The choice also counts where the service does not run, as in a battle.
        GameRun.Host.Preferences.Set(SwitchOf(type), on ? 0 : 1);
        if (on == service_dic.ContainsKey(type))
            return;
        if (on)
            Run(type, new T());
        else if (service_dic.Remove(type, out var service))
            service.OnDispose();
    }

    private static bool IsOn(Type type) => GameRun.Host.Preferences.GetInt(SwitchOf(type)) == 0;

    private static string SwitchOf(Type type) => $"Local_{type.Name}__";

    private void Run(Type type, ILiteService service)
    {
        service_dic.Add(type, service);
        service.OnStartUp();
    }
}
