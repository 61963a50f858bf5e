using System.Numerics;
using Vexa.Engine;
using Vexa.Engine.Drawing;

namespace Vexa.Game.Actors;

/// <summary>Draws a ray from where it stands to its target.</summary>
public sealed class LaserHelper : Component
{
    [NotCopied] private Node? target;
    [NotCopied] private Vector2 targetPos;

    [Setting("lines")] public List<Line> allLineRenders { get; set; } = [];

    public void InitTarget(Node? target, Vector2 position)
    {
        (this.target, targetPos) = (target, position);
        if (!target.Exists())
            SetPos(position);
    }

    public void SetPos(Vector2 position)
    {
        foreach (var line in allLineRenders)
            line.SetPoints(Node.Position.AsVector2(), position);
    }

    /// <summary>A look may arrive after the ray that it belongs to.</summary>
    protected override void OnShown() => Node.GetAbove<BulletLaser>()?.Aim(this);

    protected override void OnFrame()
    {
        if (target.Exists())
            SetPos(target.Position.AsVector2());
    }
}
