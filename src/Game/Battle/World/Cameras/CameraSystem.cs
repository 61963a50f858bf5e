using System.Numerics;
using Vexa.Engine;
using Vexa.Engine.Drawing;
using Vexa.Engine.Entities;
using Vexa.Framework;
using Vexa.Game.Battle.Services;
using Vexa.Game.Flow;

namespace Vexa.Game.Battle;

/// <summary>Keeps the camera at the hero and on the map, and the active part of the field round it.</summary>
public sealed class CameraSystem : IInitSystem, IRunSystem, IDestroySystem
{
    private const string Template = "Prefab/Camera/MainCamera" + AssetEndings.Template;

    /// <summary>In views: bodies further out move, but touch nobody.</summary>
    private const float ActiveViews = 2;

    private readonly HeroService hero = null!;
    private readonly CameraService view = null!;
    private readonly MapService map = null!;

    public void Init(SystemGroup systems)
    {
        var node = VexaResourcesLoader.Load(Template) ?? GameRun.Scene.Add("MainCamera");
        view.Camera = node.GetOrAdd<Camera>();
        BroadphaseHelper.WorldBounds = AABB.New(new Vector2(16, 8), Vector2.Zero);
        view.CameraPosition = GameBattleSetting.Instance.PlayerFirstPosition;
    }

    public void Run()
    {
        var goal = hero.HeroPosition + GameBattleSetting.Instance.CameraOffset;
        if (map.HasMap)
            Clamp(ref goal);
        view.CameraPosition = goal;
        GameEventMgr.Instance.Send(BattleEvent.OnHeroPositionChange, hero.HeroPosition);
        BroadphaseHelper.WorldBounds?.Update(view.CameraSize * ActiveViews, goal);
    }

    public void Destroy()
    {
        BroadphaseHelper.WorldBounds?.Release();
        BroadphaseHelper.WorldBounds = null;
        if (view.Camera is { } camera && camera.Exists())
            camera.Node.Destroy();
        view.Camera = null;
    }

    private void Clamp(ref Vector2 goal)
    {
        var kind = map.Component.mapType;
        var isUpright = kind is MapType.Fixed or MapType.Pathfinding;
        var share = kind == MapType.Pathfinding ? 1.5f : 1;
        map.Component.Bounds.BoundsPositionFix(ref goal, view.CameraSize * share, Vector2.Zero,
            axisX: isUpright || kind == MapType.SliceUpDown, axisY: isUpright || kind == MapType.SliceLeftRight);
    }
}
