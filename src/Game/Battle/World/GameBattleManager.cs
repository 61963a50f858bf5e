using Vexa.Engine.Entities;
using Vexa.Game.Battle.Services;

namespace Vexa.Game.Battle;

/// <summary>The one door to the battle: its world, its clock, and all operations on its entities.</summary>
public sealed partial class GameBattleManager : VexaSingleton<GameBattleManager>
{
    private GameState? state;
    private BattleArt art = new();

    /// <summary>The screens make no choice of the player's wait: they take the first.</summary>
    public static bool AutoBattle { get; set; }

    /// <summary>The battle's world of entities.</summary>
    public World theEcsWorld { get; private set; } = null!;

    public EcsPools EcsCache { get; private set; } = null!;

    public ServiceCenter SceService { get; private set; } = null!;

    /// <summary>Where the bodies are, as the last frame of physics left them.</summary>
    internal BodyGrid Bodies { get; private set; } = new();

    /// <summary>All rows of the configuration.</summary>
    private static Tables Rows => TableManager.Instance.Config;

    /// <summary>Takes over a new battle's world and services, and starts its clock.</summary>
    public void Active(World world, ServiceCenter services)
    {
        Active(world);
        SceService = services;
        ReadChoices();
    }

    /// <summary>Takes over a world without rules.</summary>
    public void Active(World world)
    {
        theEcsWorld = world;
        state = new GameState(GameRun.Scene.Clocks);
        EcsCache = new EcsPools(world);
        art = new BattleArt();
        Bodies = new BodyGrid();
        monsters = new Filter<MonsterComponent, TransformComponent, CasterComponent, BroadphaseRefComponent>().Without<DirtyComponent>().In(world);
    }

    public override void Release()
    {
        SceService = null!;
        state?.Release();
        state = null;
        GameCollision.End();
        BroadphaseHelper.End();
        PathFindingManager.Instance.Release();
        MathCommonFunction.Reseed();
        base.Release();
    }

    /// <summary>The settings at home show them too.</summary>
    protected override void Init() => ReadChoices();
}
