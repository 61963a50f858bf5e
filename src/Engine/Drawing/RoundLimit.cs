using System.Numerics;

namespace Vexa.Engine.Drawing;

/// <summary>A round area as a view or a screen has it, which may stretch it.</summary>
/// <param name="Half">From the centre to the sides.</param>
/// <param name="Reach">From a side to where its corners begin; zeros mean no limit.</param>
internal readonly record struct RoundLimit(Vector2 Centre, Vector2 Half, Vector2 Reach)
{
    public static RoundLimit From(RoundArea? round, in Matrix3x2 toView)
    {
        if (round is null)
            return default;
        var area = round.Area.Transform(toView);
        return new RoundLimit(area.Centre, area.Size / 2, area.Size / round.Area.Size * round.Radius);
    }

    public static RoundLimit Between(in RoundLimit before, in RoundLimit now, float share) => before == now || before == default || now == default
        ? now
        : new RoundLimit(Vector2.Lerp(before.Centre, now.Centre, share), Vector2.Lerp(before.Half, now.Half, share), Vector2.Lerp(before.Reach, now.Reach, share));

    /// <summary>How much of a pixel lies inside, when places count in pixels.</summary>
    public float CoverOf(Vector2 pixel)
    {
        if (Reach == Vector2.Zero)
            return 1;
        var way = Vector2.Max((Vector2.Abs(pixel - Centre) - Half) / Reach + Vector2.One, Vector2.Zero);
        return Math.Clamp(0.5f + (1 - way.Length()) * Reach.X, 0, 1);
    }
}
