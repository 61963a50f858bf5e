using Vexa.Engine.Drawing;
using Vexa.Engine.Entities;

namespace Vexa.Game.Battle;

/// <summary>What the two ways of drawing frames have in common: a place in the scene, and how a frame becomes a quad.</summary>
public abstract class DrawSpriteSystem : IInitSystem, IDestroySystem, IDrawable
{
    /// <summary>No frame is larger than that.</summary>
    private static readonly Vector2 Margin = new(3);

    private Node? view;
    private Vector2 seenFrom;
    private Vector2 seenTo;

    public void Init(SystemGroup systems)
    {
        view = GameRun.Scene.Add(GetType().Name);
        view.Add<BattleView>().Source = this;
    }

    public void Destroy()
    {
        if (view.Exists())
            view.Destroy();
    }

    public void Draw(in DrawContext context)
    {
        var seen = GameRun.Host.Drawing.Seen;
        (seenFrom, seenTo) = (seen.Min - Margin, seen.Max + Margin);
        Draw(context.List, context.NewQuad());
    }

    /// <summary>Adds all sprites; the quad has what they share.</summary>
    protected abstract void Draw(DrawList list, Quad quad);

    /// <summary>Fills in place and picture; false when the entity has no frame to show.</summary>
    protected bool Place(int entity, in TransformComponent transform, in SpriteIndexComponent index, ref Quad quad)
    {
        var at = transform.position;
        if (!transform.useMatrix && (at.X < seenFrom.X || at.Y < seenFrom.Y || at.X > seenTo.X || at.Y > seenTo.Y))
            return false;
        var frames = SpriteFrameManager.Instance.GetFrameConent(index.index);
        if (frames.GetSpriteUVInfo(index.state, index.stateIndex) is not { } frame)
            return false;
        var (axisX, axisY) = transform.Axes;
        var (right, up) = (axisX * (frame.size.X / 2), axisY * (frame.size.Y / 2));
        var middle = transform.position + axisX * frame.Middle.X + axisY * frame.Middle.Y;
        var (aside, across) = (right + up, right - up);
        quad.Corners = new Corners(middle - aside, middle - across, middle + aside, middle + across);
        if (transform.useMatrix)
            quad.Corners = quad.Corners.Transform(transform.matrix);
        (quad.Texture, quad.Region) = (frame.sprite.Texture, frame.sprite.Region);
        quad.Depth = FieldDepth.Of((int)frames.rendererLayer, transform);
        quad.Owner = -entity; // Below zero, where no component's number is.
        return true;
    }
}
