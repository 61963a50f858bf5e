/*
 * Sets up a headless game run with an active battle and an empty world, for tests that derive from
 * it. A test makes entities with Unit, picks its systems with Run and then calls Frame for each
 * step. Dispose takes everything down in the reverse order, from the systems to the host.
 */
using System.Numerics;
using Vexa.Engine;
using Vexa.Engine.Entities;
using Vexa.Engine.Hosts;
using Vexa.Framework;
using Vexa.Game.Battle;
using Vexa.Game.Battle.Rules;

namespace Vexa.Game.Tests.Battle;

/// <summary>An empty battlefield that a test steps by hand.</summary>
public abstract class BattleFixture : IDisposable
{
    private readonly HeadlessHost host = new();
    private SystemGroup systems;

    protected BattleFixture()
    {
        host.Drawing.IsOn = true;
        GameRun.Begin(host);
        Manager.Active(World);
        // An empty group lets Frame and Dispose work in a test that never calls Run.
        systems = new SystemGroup(World);
    }

    protected Scene Scene => host.Scene;

    protected World World { get; } = new();

    protected static GameBattleManager Manager => GameBattleManager.Instance;

    protected static GameBattleManager.EcsPools Pools => Manager.EcsCache;

    public virtual void Dispose()
    {
        systems.Destroy();
        World.Destroy();
        Manager.Release();
        GameRun.End();
        host.Dispose();
        GC.SuppressFinalize(this);
    }

    protected void Run(params ISystem[] chosen)
    {
        systems = new SystemGroup(World);
        // Systems are added in the order given, so a test decides who goes first.
        foreach (var system in chosen)
            systems.Add(system);
        systems.Init();
    }

    /// <summary>A frame that lasts as long as asked.</summary>
    protected void Frame(double seconds = Clocks.StepSeconds)
    {
        // The scene makes one fixed step, so the clock's scale stretches it to the time asked for.
        // The scene steps before the systems, which then see the new time.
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
