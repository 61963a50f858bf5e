/*
 * Steers the hero entities by the held keys and switches their animation when they start or stop.
 */
using System.Numerics;
using Vexa.Engine.Entities;
using Vexa.Game.Battle;
using Vexa.Game.Battle.Rules;

namespace Vexa.Studio;

/// <summary>Walks the hero by W, A, S and D.</summary>
internal sealed class ArenaHeroSystem : IRunSystem
{
    private readonly Filter<PlayerComponent, TransformComponent, RigBodyComponent, CasterComponent> heroes = new();
    private readonly Arena arena = null!;

    public void Run()
    {
        var way = WalkingKeys.WayOf(arena.Input);
        foreach (var hero in heroes)
        {
            ref var body = ref heroes.Third(hero);
            // Compares the velocity left from before with the new way, so "idle" or "move" is sent
            // only when standing and walking change over. This must stay ahead of TryMove.
            if (body.Velocity == Vector2.Zero != (way == Vector2.Zero))
                GameBattleManager.Instance.ChangeAnimatorState(hero, way == Vector2.Zero ? "idle" : "move");
            body.TryMove(way, heroes.Fourth(hero).attributes!.GetValue(AttrType.MOVE_SPEED));
            if (way.X != 0)
                heroes.Second(hero).isFlipX = way.X > 0;
        }
    }
}
