using System.Numerics;

namespace Vexa.Engine.Drawing;

/// <summary>
/// Tells where each quad of the newest list was one step before, so that pictures between two steps move smoothly. What has
/// just been shown, has jumped, or was mirrored or turned right round has no former place.
/// </summary>
public sealed class Blending
{
    private const float Jump = 0.5f;

    private readonly OwnerIndex owners = new();
    private int[] partners = [];

    /// <summary>Compares two lists; once a step.</summary>
    public void Compare(DrawList list, DrawList former)
    {
        if (partners.Length < list.Count)
            partners = new int[Math.Max(256, list.Count * 2)];
        var now = list.Quads;
        var before = former.Quads;
        owners.Fill(before);
        for (var first = 0; first < now.Length;)
        {
            var end = OwnerIndex.RunEnd(now, first);
            var partner = now[first].Owner == 0 || now[first].IsNew ? -1 : owners.Find(now[first].Owner, end - first);
            for (var i = first; i < end; i++)
                partners[i] = partner >= 0 && IsSmooth(before[partner + i - first], now[i], list) ? partner + i - first : -1;
            first = end;
        }
    }

    /// <summary>The index of the same quad in the former list; -1 when there is nothing to blend with.</summary>
    public int PartnerOf(int index) => partners[index];

    /// <summary>Where a camera looked in between; a leap is not blended.</summary>
    internal static Matrix3x2 ViewBetween(CameraView now, DrawList former, float share)
    {
        foreach (var before in former.Views)
        {
            if (ReferenceEquals(before.Camera, now.Camera))
                return IsLeap(before.ToView.Translation - now.ToView.Translation) ? now.ToView : Matrix3x2.Lerp(before.ToView, now.ToView, share);
        }
        return now.ToView;
    }

    private static bool IsSmooth(in Quad before, in Quad now, DrawList list)
    {
        if (!ReferenceEquals(before.Camera, now.Camera))
            return false;
        var way = now.Corners.BottomLeft + now.Corners.TopRight - before.Corners.BottomLeft - before.Corners.TopRight;
        if (IsLeap(Vector2.TransformNormal(way / 2, list.ViewOf(now.Camera).ToView)))
            return false;
        return Vector2.Dot(now.Corners.BottomRight - now.Corners.BottomLeft, before.Corners.BottomRight - before.Corners.BottomLeft) >= 0
            && Vector2.Dot(now.Corners.TopLeft - now.Corners.BottomLeft, before.Corners.TopLeft - before.Corners.BottomLeft) >= 0;
    }

    /// <summary>More than a quarter of the view, which is two units wide and high.</summary>
    private static bool IsLeap(Vector2 way) => MathF.Abs(way.X) > Jump || MathF.Abs(way.Y) > Jump;
}
