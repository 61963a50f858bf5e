using Vexa.Engine.Entities;
using Vexa.Framework;

namespace Vexa.Game.Battle;

/// <summary>The one door to the battle: its world, its clock, and all operations on its entities.</summary>
public sealed partial class GameBattleManager : VexaSingleton<GameBattleManager>
{
    private GameState? state;

    /// <summary>The battle's world of entities.</summary>
    public World theEcsWorld { get; private set; } = null!;

    public EcsPools EcsCache { get; private set; } = null!;

    /// <summary>Takes over a new battle's world and starts its clock.</summary>
    public void Active(World world)
    {
        theEcsWorld = world;
        state = new GameState(GameRun.Scene.Clocks);
        EcsCache = new EcsPools(world);
    }

    public override void Release()
    {
        state?.Release();
        state = null;
        base.Release();
    }
}
