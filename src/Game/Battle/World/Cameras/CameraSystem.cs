using Vexa.Engine.Drawing;
using Vexa.Engine.Entities;
using Vexa.Game.Battle.Services;

namespace Vexa.Game.Battle;

/// <summary>Keeps the camera at the hero and on the map, and the active part of the field round it.</summary>
public sealed class CameraSystem : IInitSystem, IRunSystem, IDestroySystem
{
    private const string Template = "Prefab/Camera/MainCamera" + AssetEndings.Template;

    /// <summary>In views: bodies further out move, but touch nobody.</summary>
    private const float ActiveViews = 2;

    /// <summary>In halves of the view's longer side: how far off what is in the air turns up at the other side.</summary>
    private const float WrapViews = 1.5f;

    /// <summary>How far it looks towards a boss: a share of the way to his face, at most so much, and how quickly it turns.</summary>
    private const float LeanShare = 0.45f, LeanSpeed = 2;
    private static readonly Vector2 mostLean = new(2, 2), faceOfBoss = new(0, 1.5f);

    /// <summary>How much more it shows while a boss is there, from the middle to the upper edge.</summary>
    private const float RoomForBoss = 0.8f;

    private readonly Filter<CameraClampComponent, TransformComponent> wrapped = new();
    private readonly HeroService hero = null!;
    private readonly CameraService view = null!;
    private readonly MapService map = null!;
    private readonly MonsterService monsters = null!;
    private Vector2 lean;
    private float room;

    public void Init(SystemGroup systems)
    {
        var node = VexaResourcesLoader.Load(Template) ?? GameRun.Scene.Add("MainCamera");
        view.Camera = node.GetOrAdd<Camera>();
        BroadphaseHelper.WorldBounds = AABB.New(new Vector2(16, 8), Vector2.Zero);
        view.CameraPosition = GameBattleSetting.Instance.PlayerFirstPosition;
    }

    public void Run()
    {
        lean += (WantedLean() - lean) * MathF.Min(1, LeanSpeed * GameState.DeltaTime);
        MakeRoom(monsters.BossCount > 0 ? RoomForBoss : 0);
        var goal = hero.HeroPosition + GameBattleSetting.Instance.CameraOffset + lean;
        if (map.HasMap)
            Clamp(ref goal);
        view.CameraPosition = goal;
        GameEventMgr.Instance.Send(BattleEvent.OnHeroPositionChange, hero.HeroPosition);
        BroadphaseHelper.WorldBounds?.Update(view.CameraSize * ActiveViews, goal);
        Wrap(goal, WrapViews * MathF.Max(view.CameraSize.X, view.CameraSize.Y));
    }

    public void Destroy()
    {
        BroadphaseHelper.WorldBounds?.Release();
        BroadphaseHelper.WorldBounds = null;
        if (view.Camera is { } camera && camera.Exists())
            camera.Node.Destroy();
        view.Camera = null;
    }

    /// <summary>Bosses are tall, and the display lies over the upper edge: whoever stands below one should see his face.</summary>
    private Vector2 WantedLean()
    {
        if (monsters.BossCount == 0)
            return Vector2.Zero;
        var (battle, nearest) = (GameBattleManager.Instance, new Vector2(float.PositiveInfinity));
        foreach (var monster in battle.EcsCache.MonsterCache.All)
        {
            if (!battle.EcsCache.MonsterCache.Get(monster).IsBoss)
                continue;
            var way = battle.PlaceOf(monster) + faceOfBoss - hero.HeroPosition;
            if (way.LengthSquared() < nearest.LengthSquared())
                nearest = way;
        }
        return float.IsFinite(nearest.X) ? Vector2.Clamp(nearest * LeanShare, -mostLean, mostLean) : Vector2.Zero;
    }

    private void MakeRoom(float wanted)
    {
        var step = Math.Clamp(wanted - room, -GameState.DeltaTime, GameState.DeltaTime);
        if (step == 0)
            return;
        room += step;
        view.Size += step;
    }

    private void Clamp(ref Vector2 goal)
    {
        var kind = map.Component.mapType;
        var isUpright = kind is MapType.Fixed or MapType.Pathfinding;
        var share = kind == MapType.Pathfinding ? 1.5f : 1;
        map.Component.Bounds.BoundsPositionFix(ref goal, view.CameraSize * share, Vector2.Zero,
            axisX: isUpright || kind == MapType.SliceUpDown, axisY: isUpright || kind == MapType.SliceLeftRight);
    }

    private void Wrap(Vector2 middle, float reach)
    {
        foreach (var entity in wrapped)
        {
            ref var place = ref wrapped.Second(entity).position;
            var away = place - middle;
            if (MathF.Abs(away.X) > reach)
                place.X = middle.X - MathF.CopySign(reach, away.X);
            if (MathF.Abs(away.Y) > reach)
                place.Y = middle.Y - MathF.CopySign(reach, away.Y);
        }
    }
}
