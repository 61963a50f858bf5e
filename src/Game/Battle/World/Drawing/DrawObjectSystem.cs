/*
 * Run works in four passes: it places the nodes of visible entities, switches off those of
 * invisible ones, sets sprite frames and starts requested animator states. Init has to come first,
 * since Place hangs nodes below the root that it creates, and Destroy takes that root away again.
 * A node missing or already destroyed is skipped in all passes. Renderers and animators are looked
 * up at first need and kept in the entity's component.
 */
using Vexa.Engine.Drawing;
using Vexa.Engine.Entities;

namespace Vexa.Game.Battle;

/// <summary>Brings the nodes of entities to where these are, and shows on them what was asked for.</summary>
public sealed class DrawObjectSystem : IInitSystem, IRunSystem, IDestroySystem
{
    private readonly Filter<TransformComponent, SceneObjectComponent> shown =
        new Filter<TransformComponent, SceneObjectComponent>().Without<InvisibleComponet>();
    private readonly Filter<SceneObjectComponent, InvisibleComponet> hidden = new();
    private readonly Filter<SpriteViewComponent, SpriteIndexComponent, SceneObjectComponent> frames = new();
    private readonly Filter<AnimatorComponent, AnimatorNewStateCompoent, SceneObjectComponent> requests = new();
    private readonly Pool<AnimatorNewStateCompoent> requestPool = null!;
    private Node? root;

    public void Init(SystemGroup systems)
    {
        root = GameRun.Scene.Add("Battle");
        root.ClockName = "Battle";
    }

    public void Run()
    {
        foreach (var entity in shown)
            Place(ref shown.Second(entity), shown.First(entity));
        // These entities are left out of the first pass, which would switch their nodes on again.
        // Once InvisibleComponet is gone, Place does just that.
        foreach (var entity in hidden)
        {
            var node = hidden.First(entity).sceneObject;
            if (node.Exists())
                node.Active = false;
        }
        foreach (var entity in frames)
            ShowFrame(ref frames.First(entity), frames.Second(entity), frames.Third(entity).sceneObject);
        foreach (var entity in requests)
        {
            PlayState(ref requests.First(entity), requests.Second(entity).state, requests.Third(entity).sceneObject);
            // A request counts for one run, even if its node is missing or its state null; left in
            // place, it would restart the state at each run.
            requestPool.Remove(entity);
        }
    }

    public void Destroy()
    {
        if (root.Exists())
            root.Destroy();
    }

    private void Place(ref SceneObjectComponent view, in TransformComponent transform)
    {
        var node = view.sceneObject;
        if (!node.Exists())
            return;
        // Done once per component. The node need not keep its place, as position, angles and scale
        // are written right below.
        if (!view.isAttach)
        {
            node.SetParent(root, keepPlace: false);
            view.isAttach = true;
        }
        // Depth comes from layer and height: layer 5 at height 10 gives -200 * 5 + 10 / 100 =
        // -999.9.
        node.LocalPosition = new Vector3(transform.position, FieldDepth.Of(view.layer, transform));
        // Flips are half turns about the other axis, so the scale stays free for size. The
        // rotation is in radians and changes its sign here: a quarter turn becomes -90 degrees.
        node.Angles = new Vector3(transform.isFlipY ? 180 : 0, transform.isFlipX ? 180 : 0, -float.RadiansToDegrees(transform.rotation));
        node.Scale = transform.scale;
        node.Active = true;
    }

    private static void PlayState(ref AnimatorComponent view, string? state, Node? node)
    {
        if (!node.Exists() || state is null)
            return;
        if (!view.animator.Exists())
            view.animator = node.GetOrAdd<Animator>();
        view.animator.Play(state, 0, 0);
    }

    private static void ShowFrame(ref SpriteViewComponent view, in SpriteIndexComponent index, Node? node)
    {
        if (!node.Exists())
            return;
        if (!view.renderer.Exists())
        {
            view.renderer = node.GetOrAdd<SpriteView>();
            view.renderer.Order = 1000;
        }
        // Without a frame for this state and index the sprite becomes null, so the former picture
        // does not linger.
        view.renderer.Sprite = SpriteFrameManager.Instance.GetFrameConent(index.index)
            .GetSpriteUVInfo(index.state, index.stateIndex)?.sprite;
    }
}
