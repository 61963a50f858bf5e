using System.Collections;
using Vexa.Engine.Entities;
using Vexa.Game.Battle.Screens;
using Vexa.Game.Battle.Services;

namespace Vexa.Game.Battle;

/// <summary>Hosts a battle: builds its worlds, services and systems, and drives them as long as it lasts.</summary>
public sealed class EcsComponent : SceneSingleton<EcsComponent>
{
    /// <summary>Whoever shows the battle is there long before, or does not come at all.</summary>
    private const double SecondsToBegin = 30;

    private readonly Dictionary<string, VexaEcsWorld> customWorlds = [];
    private UpdateSystems? updateSystems;
    private LatedUpdateSystems? lateUpdateSystems;
    private bool isBegun;

    public IReadOnlyDictionary<string, VexaEcsWorld> CustomWorlds => customWorlds;

    public ServiceCenter Service { get; private set; } = null!;

    public VexaEcsWorld MainCustomWorld => customWorlds[CommonDefine.Main];

    /// <summary>Why the battle could not begin.</summary>
    public Exception? Failure { get; private set; }

    private static bool HasDisplay =>
        UIManager.Instance.GetWindow<LandscapeMainBattleView>() is not null || UIManager.Instance.GetWindow<DefenceBattleView>() is not null;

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

    protected override void OnStarted() => Attempt(Build);

    protected override void OnFrame()
    {
        if (isBegun)
            updateSystems?.Run();
    }

    protected override void OnLate()
    {
        if (isBegun)
            lateUpdateSystems?.Run();
    }

    private void Build()
    {
        customWorlds.Add(CommonDefine.Main, new VexaEcsWorld(CommonDefine.Main));
        customWorlds.Add(CommonDefine.Event, new VexaEcsWorld(CommonDefine.Event, new WorldSizes(512, 512, 256, 0, 256, 256)));
        Service = new ServiceCenter();
        GameBattleManager.Instance.Active(MainCustomWorld.Inner, Service);
        Service.InitService();
        updateSystems = new UpdateSystems(customWorlds, Service);
        lateUpdateSystems = new LatedUpdateSystems(customWorlds, Service);
        if (!TryLoad())
            return;
        GameEventMgr.Instance.Send(BattleEvent.BackMainProcedure);
        Start(Begin());
    }

    /// <summary>An interrupted battle whose save nobody can read begins anew.</summary>
    private bool TryLoad()
    {
        var record = Service.OutSideAttributeInfo;
        try
        {
            Service.InitData();
            return true;
        }
        catch (Exception failure) when (record.userData is not null)
        {
            Log.Error($"The battle {record.EchoInfo} cannot go on: {failure}");
        }
        AttributeBridgeManager.ClearAttributeInfo();
        Clear();
        Build();
        return false;
    }

    /// <summary>Whoever shows the battle wants to hear of its very beginning.</summary>
    private IEnumerator Begin()
    {
        var latest = Clock.Now + SecondsToBegin;
        yield return Wait.Until(() => HasDisplay || Clock.Now > latest);
        Attempt(() =>
        {
            if (!HasDisplay)
                throw new FrameworkException("Nothing shows the battle.");
            isBegun = true;
            GameEventMgr.Instance.Send(CommonGameEvent.OnGameStart);
            if (Service.Failure is { } failure)
                throw new FrameworkException("The services do not start.", failure);
        });
    }

    /// <summary>A battle that fails here stands still; whoever waits for it finds out why.</summary>
    private void Attempt(Action step)
    {
        try
        {
            step();
        }
        catch (Exception error)
        {
            (Failure, isBegun) = (error, false);
            throw;
        }
    }
}
