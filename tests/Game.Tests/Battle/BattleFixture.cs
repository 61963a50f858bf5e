using System.Numerics;
using Vexa.Engine;
using Vexa.Engine.Drawing;
using Vexa.Engine.Entities;
using Vexa.Framework;
using Vexa.Game.Battle;

namespace Vexa.Game.Tests.Battle;

/// <summary>An empty battlefield that a test steps by hand.</summary>
public abstract class BattleFixture : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("vexa-").FullName;
    private SystemGroup systems;

    protected BattleFixture()
    {
        GameRun.Begin(Scene, new GameFacts { DataFolder = folder, PackagedFolder = folder });
        Scene.System<SceneRenderer>();
        Manager.Active(World);
        systems = new SystemGroup(World);
    }

    protected Scene Scene { get; } = new();

    protected World World { get; } = new();

    protected static GameBattleManager Manager => GameBattleManager.Instance;

    protected static GameBattleManager.EcsPools Pools => Manager.EcsCache;

    public void Dispose()
    {
        systems.Destroy();
        World.Destroy();
        Manager.Release();
        GameRun.End();
        Directory.Delete(folder, recursive: true);
        GC.SuppressFinalize(this);
    }

    protected void Run(params ISystem[] chosen)
    {
        systems = new SystemGroup(World);
        foreach (var system in chosen)
            systems.Add(system);
        systems.Init();
    }

    /// <summary>A frame that lasts as long as asked.</summary>
    protected void Frame(double seconds = Clocks.StepSeconds)
    {
        Scene.Clocks.Engine.Scale = seconds / Clocks.StepSeconds;
        Scene.Step();
        systems.Run();
    }

    protected int Unit(float x = 0, float y = 0)
    {
        var entity = World.NewEntity();
        Pools.TransformCache.Add(entity).position = new Vector2(x, y);
        return entity;
    }

    protected Vector2 PlaceOf(int entity) => Pools.TransformCache.Get(entity).position;
}
