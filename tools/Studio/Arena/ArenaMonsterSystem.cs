/*
 * Clears away monsters that are no longer live, has the arena add another for each, and sends the
 * rest towards one goal read at the start of the run.
 */
using Vexa.Engine.Entities;
using Vexa.Game.Battle;
using Vexa.Game.Battle.Rules;

namespace Vexa.Studio;

/// <summary>Walks the monsters towards the hero, and replaces the fallen.</summary>
internal sealed class ArenaMonsterSystem : IRunSystem
{
    private readonly Filter<CasterComponent, MoveDirectionComponent, TransformComponent, RigBodyComponent> monsters = new();
    private readonly Pool<SpriteIndexComponent> frames = null!;
    private readonly World world = null!;
    private readonly Arena arena = null!;

    public void Run()
    {
        var goal = arena.HeroPlace;
        var dt = GameState.DeltaTime;
        foreach (var entity in monsters)
        {
            var attributes = monsters.First(entity).attributes!;
            attributes.Update(dt);
            if (!attributes.GetValue<bool>(AttrType.IS_LIVE))
            {
                // The place and the picture's index are read from the entity's components, so this
                // has to come before the entity is deleted.
                arena.AddFallen(monsters.Third(entity), frames.Get(entity).index);
                world.Delete(entity);
                arena.AddMonster();
                continue;
            }
            ref var way = ref monsters.Second(entity);
            way.targetPosition = goal;
            monsters.Third(entity).isFlipX = goal.X > monsters.Third(entity).position.X;
            // The attribute's speed is scaled by speedSqr as it stands, without a root. Direction
            // and factor come from the component; only the target was set above.
            monsters.Fourth(entity).TryMoveNoSqrt(way.value, attributes.GetValue(AttrType.MOVE_SPEED) * way.speedSqr);
        }
    }
}
