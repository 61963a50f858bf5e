namespace Vexa.Engine.Entities;

/// <summary>Systems that run in the order in which they were added, over one default world and others by name.</summary>
public sealed class SystemGroup(World world, object? shared = null)
{
    private readonly List<ISystem> systems = [];
    private readonly Dictionary<string, World> worlds = [];
    private IRunSystem[] running = [];

    /// <summary>The default world.</summary>
    public World World { get; } = world;

    /// <summary>The one object that all systems of the group share.</summary>
    public object? Shared { get; } = shared;

    public SystemGroup Add(ISystem system)
    {
        systems.Add(system);
        return this;
    }

    public SystemGroup AddWorld(string name, World other)
    {
        worlds.Add(name, other);
        return this;
    }

    public World WorldOf(string name) =>
        worlds.TryGetValue(name, out var found) ? found
            : throw new ArgumentException($"The group has no world '{name}'. Known: {string.Join(", ", worlds.Keys)}.");

    /// <summary>Fills the systems' fields, then makes all first calls, then all second ones.</summary>
    public void Init()
    {
        var missing = new List<string>();
        foreach (var system in systems)
            Injection.Fill(system, this, missing);
        if (missing.Count > 0)
            throw new InvalidOperationException($"Nobody has what these systems need: {string.Join("; ", missing)}.");
        foreach (var system in systems.OfType<IPreInitSystem>())
            system.PreInit(this);
        foreach (var system in systems.OfType<IInitSystem>())
            system.Init(this);
        running = systems.OfType<IRunSystem>().ToArray();
    }

    /// <summary>Gives each system its turn. One that fails loses it; a group that is destroyed meanwhile stops there.</summary>
    public void Run()
    {
        for (var i = 0; i < running.Length; i++)
        {
            try
            {
                running[i].Run();
            }
            catch (Exception error)
            {
                EngineLog.Exception(error);
            }
        }
    }

    public void Destroy()
    {
        var ending = systems.OfType<IDestroySystem>().ToArray();
        running = [];
        systems.Clear();
        foreach (var system in ending)
        {
            try
            {
                system.Destroy();
            }
            catch (Exception error)
            {
                EngineLog.Exception(error);
            }
        }
    }
}
