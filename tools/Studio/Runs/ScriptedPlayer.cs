using System.Numerics;
using Vexa.Engine;
using Vexa.Engine.Hosts;
using Vexa.Game.Battle;
using Vexa.Game.Battle.Rules;

namespace Vexa.Studio;

/// <summary>Plays a fight with the keyboard as a careful beginner does: keeps away from those too near, closes in on those too far to strike, and picks up what lies about.</summary>
internal sealed class ScriptedPlayer(HeadlessHost host)
{
    private const float TooNear = 1.3f;
    private const float TooFar = 1.8f;

    private static readonly (Key Key, Vector2 Way)[] keys =
        [(Key.W, Vector2.UnitY), (Key.S, -Vector2.UnitY), (Key.D, Vector2.UnitX), (Key.A, -Vector2.UnitX)];

    private readonly HashSet<Key> held = [];
    private readonly List<int> found = [];

    public void Act()
    {
        var battle = GameBattleManager.Instance;
        var place = battle.SceService.HeroService.HeroPosition;
        var isThere = battle.GetNearestMonster(place, found, sort: true, isFriend: false);
        // The larger they are, the further he stays away.
        var girth = isThere ? battle.EcsCache.MonsterCache.Get(found[0]).size.X : 0;
        var way = isThere ? WayFrom(place, battle.PlaceOf(found[0]), girth) : Vector2.Zero;
        if ((!isThere || Vector2.Distance(place, battle.PlaceOf(found[0])) > TooNear + girth) && NearestItem(battle, place) is { } item)
            way = MathCommonFunction.Direction(item, place);
        foreach (var (key, direction) in keys)
            Hold(key, Vector2.Dot(way, direction) > 0.4f);
        Hold(Key.Space, isThere);
    }

    /// <summary>He walks for what lies in sight.</summary>
    private static Vector2? NearestItem(GameBattleManager battle, Vector2 place)
    {
        const float Sight = 5;
        Vector2? nearest = null;
        foreach (var item in battle.EcsCache.ItemCache.All)
        {
            var there = battle.PlaceOf(item);
            if (Vector2.Distance(there, place) < Vector2.Distance(nearest ?? place + new Vector2(Sight, 0), place))
                nearest = there;
        }
        return nearest;
    }

    private static Vector2 WayFrom(Vector2 place, Vector2 monster, float girth)
    {
        var (away, distance) = (MathCommonFunction.Direction(place, monster), Vector2.Distance(place, monster) - girth);
        if (distance > TooFar)
            return -away;
        // Backing off in an arc, so that he doesn't end in a corner.
        return distance < TooNear ? MathCommonFunction.Normalize(away + new Vector2(-away.Y, away.X) - place * 0.1f) : Vector2.Zero;
    }

    private void Hold(Key key, bool isHeld)
    {
        if (isHeld ? held.Add(key) : held.Remove(key))
            host.Scene.Input.Feed(new InputEvent(isHeld ? InputKind.KeyDown : InputKind.KeyUp, Key: key));
    }
}
