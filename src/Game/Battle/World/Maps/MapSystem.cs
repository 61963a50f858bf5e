using Vexa.Engine.Entities;
using Vexa.Game.Battle.Services;

namespace Vexa.Game.Battle;

/// <summary>Keeps the ground under the hero, and everybody on the map and inside the fence.</summary>
public sealed class MapSystem : IRunSystem
{
    /// <summary>Nobody runs that fast against a fence.</summary>
    private const float Pull = 16;

    private readonly Filter<MapClampComponent, TransformComponent> wrapped = new();
    private readonly Filter<MapLimitCompoenet, TransformComponent, RigBodyComponent> held = new();
    private readonly HeroService hero = null!;
    private readonly MapService map = null!;

    public void Run()
    {
        if (!map.HasMap)
            return;
        map.Component.Locate(hero.HeroPosition.X, hero.HeroPosition.Y);
        var (min, max) = (map.Component.Bounds.Min, map.Component.Bounds.Max);
        foreach (var entity in wrapped)
        {
            ref var place = ref wrapped.Second(entity).position;
            place.X = Wrap(place.X, min.X, max.X);
            place.Y = Wrap(place.Y, min.Y, max.Y);
        }
        if (!map.HasAirBounds)
            return;
        foreach (var entity in held)
            DrawIn(ref held.Second(entity).position, held.First(entity).room, Pull * GameState.DeltaTime);
    }

    /// <summary>Whoever was far outside when the fence rose comes in at a pace that one can follow.</summary>
    private void DrawIn(ref Vector2 place, float room, float step)
    {
        var inside = place;
        map.FixAirBoundsPosition(ref inside, room);
        var way = inside - place;
        place = way.Length() <= step ? inside : place + MathCommonFunction.Normalize(way) * step;
    }

    private static float Wrap(float place, float min, float max) =>
        place > max ? place - (max - min) : place < min ? place + (max - min) : place;
}
