using Vexa.Engine.Drawing;

namespace Vexa.Game.Actors;

/// <summary>Draws a ray from where it stands to the middle of its target, with the lines on and below its node.</summary>
public sealed class LaserHelper : Component
{
    [NotCopied] private Line[] allLineRenders = [];
    [NotCopied] private Node? target;

    public void InitTarget(Node? target, Vector2 position)
    {
        this.target = target;
        if (!target.Exists())
            SetPos(position);
    }

    public void SetPos(Vector2 position)
    {
        foreach (var line in allLineRenders)
            line.SetPoints(Node.Position.AsVector2(), position);
    }

    protected override void OnCreated() => allLineRenders = [.. Node.GetAll<Line>()];

    /// <summary>A look often arrives after the ray that it belongs to.</summary>
    protected override void OnStarted() => Node.GetAbove<BulletLaser>().OrNone()?.Aim(this);

    protected override void OnFrame()
    {
        if (target.Exists())
            SetPos(target.ToWorld(target.Get<Box>().OrNone()?.Offset ?? Vector2.Zero));
    }
}
