/*
 * UpdatePoints hands the same points to all lines found at creation. With an amplitude above 0,
 * Stray first rebuilds the way with points pushed sideways off each leg. The shape depends on the
 * clock, so the bolt flickers only if the caller keeps updating it.
 */
using System.Runtime.InteropServices;
using Vexa.Engine.Drawing;

namespace Vexa.Game.Battle;

/// <summary>Draws a bolt with the lines on and below its node: a straight beam, or a jagged one that keeps flickering.</summary>
public sealed class LightningBolt : Component
{
    private const float Stride = 0.35f;
    private const float ShapeSeconds = 0.07f;

    private readonly List<Vector2> way = [];
    [NotCopied] private Line[] lines = [];

    /// <summary>How far it strays from its way; 0 is a beam.</summary>
    [Setting] public float amplitude { get; set; }

    public float GetWidth() => lines is [var widest, ..] ? widest.Width : 0;

    public void Clear()
    {
        foreach (var line in lines)
            line.Clear();
    }

    public void UpdatePoints(params ReadOnlySpan<Vector2> points)
    {
        if (amplitude > 0)
        {
            Stray(points);
            points = CollectionsMarshal.AsSpan(way);
        }
        foreach (var line in lines)
            line.SetPoints(points);
    }

    protected override void OnCreated() => lines = [.. Node.GetAll<Line>()];

    private void Stray(ReadOnlySpan<Vector2> points)
    {
        way.Clear();
        // Calls within the same 0.07 seconds share a number and so a shape: at 0.15 seconds it is
        // 2, from 0.21 on 3.
        var shape = MathF.Floor((float)Clock.Now / ShapeSeconds);
        for (var i = 1; i < points.Length; i++)
        {
            var leg = points[i] - points[i - 1];
            var aside = MathCommonFunction.Normalize(new Vector2(-leg.Y, leg.X)) * amplitude;
            // A leg of 1 gives 2 strides of 0.5 each. The minimum of 1 keeps the starting point of
            // legs shorter than Stride.
            var strides = Math.Max(1, (int)(leg.Length() / Stride));
            for (var stride = 0; stride < strides; stride++)
            {
                // The first point of a leg stays where it is, so the bolt passes through the given
                // points. For the rest, noise from 0 to 1 becomes -1 to 1, and Id gives each bolt
                // noise of its own.
                var off = stride == 0 ? 0 : 2 * Chance.Noise(stride * 3.7f + Id, shape * 5.3f) - 1;
                way.Add(points[i - 1] + leg * stride / strides + aside * off);
            }
            way.Add(points[i]);
        }
    }
}
