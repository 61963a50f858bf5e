using System.Numerics;

namespace Vexa.Engine.UI;

public sealed partial class ListView
{
    /// <summary>Below this speed, in canvas units a second, the nearest item is drawn to the middle.</summary>
    private const float SnapSpeed = 500;

    private int centred = -1;

    /// <summary>The list comes to rest with an item in the middle of its window.</summary>
    [Setting] public bool Snaps { get; set; }

    /// <summary>How far from the middle of the window the items come to rest.</summary>
    [Setting] public float SnapOffset { get; set; }

    /// <summary>Hears which item is nearest to the middle whenever that changes, the first one included.</summary>
    public Signal<int> Centred { get; } = new();

    /// <summary>The item nearest to the middle; -1 in an empty list.</summary>
    public int CentredIndex
    {
        get
        {
            if (count == 0)
                return -1;
            var middle = Scrolled + SnapPoint;
            var line = Math.Min(lines.At(middle), lines.Count - 1);
            if (line > 0 && middle - MiddleOf(line - 1) < MiddleOf(line) - middle)
                line--;
            return line * Across;
        }
    }

    private float SnapPoint => View.Viewport.Size[Axis] / 2 + SnapOffset;

    /// <summary>How far the middle of a cell lies behind the place where it would rest.</summary>
    public float DistanceToCentre(int index) => MiddleOf(index / Across) - Scrolled - SnapPoint;

    /// <summary>Brings an item to the middle, gliding or at once.</summary>
    public void SnapTo(int index, bool glides = true)
    {
        var distance = DistanceToCentre(Math.Clamp(index, 0, Math.Max(0, count - 1)));
        View.StopMoving();
        if (glides)
        {
            View.Motion.GlideTo(Axis == 1 ? new Vector2(0, distance) : new Vector2(-distance, 0));
            return;
        }
        Scrolled += distance;
        Update();
    }

    private float MiddleOf(int line) => lines.Start(line) + lines.Size(line) / 2;

    private void Snap()
    {
        var nearest = CentredIndex;
        if (!View.IsDragging && !View.Motion.IsGliding && View.Motion.Speed < SnapSpeed && MathF.Abs(DistanceToCentre(nearest)) > 0.5f)
            SnapTo(nearest);
        if (nearest == centred)
            return;
        centred = nearest;
        Centred.Raise(nearest);
    }
}
