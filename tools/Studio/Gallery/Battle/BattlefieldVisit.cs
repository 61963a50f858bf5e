/*
 * Runs a battle map with no fight on it: OnStarted begins the game state, builds map, camera and
 * hero, and fills the field through MeadowScene. OnFrame then turns key input into the hero's
 * position, and OnLate derives the camera's from it. The fields are null until OnStarted has run,
 * and OnDestroyed ends what it began.
 */
using System.Numerics;
using Vexa.Engine;
using Vexa.Engine.Drawing;
using Vexa.Engine.Entities;
using Vexa.Engine.Hosts;
using Vexa.Framework;
using Vexa.Game.Battle;
using Vexa.Game.Battle.Rules;

namespace Vexa.Studio;

/// <summary>Walks the hero over a map without a battle; the camera follows as it does in one.</summary>
internal sealed class BattlefieldVisit : Component
{
    private const float Speed = 3;

    private readonly World world = new();
    private MapComponent map = null!;
    private Camera camera = null!;
    private Node hero = null!;

    /// <summary>Where the hero stands at first.</summary>
    public Vector2 From { get; set; }

    protected override void OnStarted()
    {
        ArenaRun.BeginGame(Host.Current);
        GameBattleManager.Instance.Active(world);
        camera = new Node("Camera", Node).Add<Camera>();
        map = Baked.Find<Template>("Prefab/Map/Meadow").Make(Node).Get<MapComponent>()!;
        camera.HalfHeight = map.DesignSize;
        hero = Baked.Find<Template>("Prefab/Hero/1001").Make(Node);
        Actors.Arm(hero.GetBelow<Figure>()!);
        MeadowScene.Stand(hero, From.X, From.Y, 1, 1);
        MeadowScene.Populate(Node);
    }

    protected override void OnFrame()
    {
        var way = WalkingKeys.WayOf(Scene.Input);
        var place = hero.Position.AsVector2() + way * Speed * Clock.Step;
        map.Bounds.BoundsPositionFix(ref place, new Vector2(0.35f), Vector2.Zero, axisX: true, axisY: true);
        // A negative width mirrors the hero: walking right gives -1, walking left gives 1, and
        // without sideways movement he keeps the side he last faced.
        MeadowScene.Stand(hero, place.X, place.Y, way.X == 0 ? hero.Scale.X : -MathF.Sign(way.X), 1);
        var state = way == Vector2.Zero ? "idle" : "move";
        if (hero.Get<Animator>() is var animator && animator.Exists() && !animator.IsIn(state))
            animator.Play(state);
    }

    protected override void OnLate()
    {
        var place = hero.Position.AsVector2();
        map.Locate(place.X, place.Y);
        // Here the margin is half the view, so near the map's edge the camera stops and the hero
        // leaves the centre of the picture.
        map.Bounds.BoundsPositionFix(ref place, camera.HalfSize, Vector2.Zero, axisX: true, axisY: true);
        camera.Node.Position = new Vector3(place, 0);
    }

    protected override void OnDestroyed()
    {
        world.Destroy();
        GameBattleManager.Instance.Release();
        GameRun.End();
    }
}
