using Vexa.Engine.Entities;
using Vexa.Framework;
using Vexa.Game.Battle.Services;
using Vexa.Game.Flow;

namespace Vexa.Game.Battle;

/// <summary>Hosts a battle: builds its worlds, services and systems, and drives them as long as it lasts.</summary>
public sealed class EcsComponent : SceneSingleton<EcsComponent>
{
    private const string Main = "mainWorld";
    private const string Event = "eventWolrd";

    private readonly Dictionary<string, VexaEcsWorld> customWorlds = [];
    private SystemGroup? updateSystems;
    private SystemGroup? lateUpdateSystems;

    public IReadOnlyDictionary<string, VexaEcsWorld> CustomWorlds => customWorlds;

    public ServiceCenter Service { get; private set; } = null!;

    public VexaEcsWorld MainCustomWorld => customWorlds[Main];

    /// <summary>Ends the battle: first its systems, then its services, then its entities.</summary>
    public void Clear()
    {
        updateSystems?.Destroy();
        lateUpdateSystems?.Destroy();
        (updateSystems, lateUpdateSystems) = (null, null);
        if (customWorlds.Count == 0)
            return;
        GameBattleManager.Instance.ClearAllBuffs();
        Service.Destroy();
        foreach (var world in customWorlds.Values)
            world.Destroy();
        customWorlds.Clear();
        GameBattleManager.Instance.Release();
    }

    protected override void OnStarted()
    {
        customWorlds.Add(Main, new VexaEcsWorld(Main));
        customWorlds.Add(Event, new VexaEcsWorld(Event, new WorldSizes(512, 512, 256, 0, 256, 256)));
        Service = new ServiceCenter();
        GameBattleManager.Instance.Active(MainCustomWorld.Inner, Service);
        Service.InitService();
        updateSystems = Start(BattleSystems.OfUpdate(GameBattleSetting.Instance.IsDefenceMode));
        lateUpdateSystems = Start(BattleSystems.OfLateUpdate());
        Service.InitData();
        GameEventMgr.Instance.Send(BattleEvent.BackMainProcedure);
        GameEventMgr.Instance.Send(CommonGameEvent.OnGameStart);
    }

    protected override void OnFrame() => updateSystems?.Run();

    protected override void OnLate() => lateUpdateSystems?.Run();

    private SystemGroup Start(IEnumerable<ISystem> systems)
    {
        var group = new SystemGroup(MainCustomWorld.Inner, Service);
        foreach (var system in systems)
            group.Add(system);
        group.AddWorld(Event, customWorlds[Event].Inner);
        group.Init();
        return group;
    }
}
