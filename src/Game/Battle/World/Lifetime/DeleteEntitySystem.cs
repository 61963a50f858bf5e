using Vexa.Engine.Entities;

namespace Vexa.Game.Battle;

/// <summary>Ends the frame: deletes what is marked for it and what has had its time.</summary>
public sealed class DeleteEntitySystem : IRunSystem
{
    private readonly Filter<DirtyComponent> dirty = new();
    private readonly Filter<DelayDeleteComponent> timed = new();
    private readonly World world = null!;

    public void Run()
    {
        foreach (var entity in dirty)
        {
            if (dirty.First(entity).autoDelete)
                world.Delete(entity);
        }
        var dt = GameState.DeltaTime;
        foreach (var entity in timed)
        {
            ref var left = ref timed.First(entity);
            left.time -= dt;
            if (left.time <= 0)
                world.Delete(entity);
        }
    }
}
