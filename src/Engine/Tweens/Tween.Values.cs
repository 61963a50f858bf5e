using System.Numerics;

namespace Vexa.Engine;

public partial class Tween
{
    /// <summary>Moves a node within its parent; its depth stays.</summary>
    public Tween Move(Node node, Vector2 to, double seconds, Ease ease = Ease.OutQuad) =>
        Change(node, static node => node.LocalPosition.AsVector2(),
            static (node, place) => node.LocalPosition = new Vector3(place, node.LocalPosition.Z), to, seconds, ease);

    /// <summary>Moves a node by a distance from where it is when its turn comes.</summary>
    public Tween MoveBy(Node node, Vector2 distance, double seconds, Ease ease = Ease.OutQuad)
    {
        var done = Vector2.Zero;
        return Change(node, _ => done = Vector2.Zero, (moved, now) =>
        {
            moved.LocalPosition += new Vector3(now - done, 0);
            done = now;
        }, distance, seconds, ease);
    }

    /// <summary>Moves a node to a place in the world; its depth stays.</summary>
    public Tween MoveInWorld(Node node, Vector2 to, double seconds, Ease ease = Ease.OutQuad) =>
        Change(node, static node => node.Position.AsVector2(),
            static (node, place) => node.Position = new Vector3(place, node.Depth), to, seconds, ease);

    /// <summary>Turns a node to an angle in degrees, on the way that the numbers say.</summary>
    public Tween Turn(Node node, float to, double seconds, Ease ease = Ease.OutQuad) =>
        Change(node, static node => node.Turn, static (node, turn) => node.Turn = turn, to, seconds, ease);

    public Tween Scale(Node node, float to, double seconds, Ease ease = Ease.OutQuad) =>
        Scale(node, new Vector2(to), seconds, ease);

    public Tween Scale(Node node, Vector2 to, double seconds, Ease ease = Ease.OutQuad) =>
        Change(node, static node => node.Scale, static (node, scale) => node.Scale = scale, to, seconds, ease);

    /// <summary>Hands out the numbers from one to another.</summary>
    public Tween Value(float from, float to, double seconds, Action<float> set, Ease ease = Ease.OutQuad) =>
        Change(owner, _ => from, (_, value) => set(value), to, seconds, ease);

    /// <summary>Changes any number of a node or component from what it is when its turn comes.</summary>
    public Tween Change<T>(T target, Func<T, float> get, Action<T, float> set, float to, double seconds, Ease ease = Ease.OutQuad)
        where T : SceneObject => Add(target, get, set, to, seconds, ease, float.Lerp);

    public Tween Change<T>(T target, Func<T, Vector2> get, Action<T, Vector2> set, Vector2 to, double seconds, Ease ease = Ease.OutQuad)
        where T : SceneObject => Add(target, get, set, to, seconds, ease, Vector2.Lerp);

    private Tween Add<TTarget, TValue>(
        TTarget target, Func<TTarget, TValue> get, Action<TTarget, TValue> set, TValue to, double seconds, Ease ease,
        Func<TValue, TValue, float, TValue> mix) where TTarget : SceneObject =>
        Add(new TweenValue<TTarget, TValue>(target, nextStart, Math.Max(0, seconds), ease, get, set, to, mix));
}
