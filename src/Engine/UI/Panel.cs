using System.Numerics;
using Vexa.Engine.Drawing;

namespace Vexa.Engine.UI;

/// <summary>A node with a rectangle, held by anchors in the rectangle above it.</summary>
public partial class Panel : Node
{
    private Vector2 anchorMin = Anchors.Centre.Min;
    private Vector2 anchorMax = Anchors.Centre.Max;
    private Vector2 pivot = new(0.5f);
    private Vector2 anchoredPosition;
    private Vector2 sizeDelta = new(100);

    public Panel(string name) : base(name) { }

    public Panel(string name, Node parent) : base(name, parent) { }

    /// <summary>Where in the rectangle above the lower left corner holds, as shares of its size.</summary>
    public Vector2 AnchorMin
    {
        get => anchorMin;
        set => Change(ref anchorMin, value);
    }

    public Vector2 AnchorMax
    {
        get => anchorMax;
        set => Change(ref anchorMax, value);
    }

    /// <summary>The point that sits on the node's place and about which it turns, as shares of its own size.</summary>
    [Setting]
    public Vector2 Pivot
    {
        get => pivot;
        set => Change(ref pivot, value);
    }

    /// <summary>Where the pivot lies, counted from the anchors.</summary>
    public Vector2 AnchoredPosition
    {
        get
        {
            Settle();
            return anchoredPosition;
        }
        set
        {
            Settle();
            if (anchoredPosition == value || Refuses())
                return;
            anchoredPosition = value;
            PlaceByLayout(AnchorPoint + value);
        }
    }

    /// <summary>How much larger the rectangle is than the room between its anchors; its size when they are one point.</summary>
    public Vector2 SizeDelta
    {
        get
        {
            Settle();
            return sizeDelta;
        }
        set => Change(ref sizeDelta, value);
    }

    /// <summary>From the lower left anchor to the lower left corner.</summary>
    public Vector2 OffsetMin
    {
        get => AnchoredPosition - sizeDelta * pivot;
        set => SetOffsets(value, OffsetMax);
    }

    /// <summary>From the upper right anchor to the upper right corner.</summary>
    public Vector2 OffsetMax
    {
        get => AnchoredPosition + sizeDelta * (Vector2.One - pivot);
        set => SetOffsets(OffsetMin, value);
    }

    public Vector2 Size
    {
        get
        {
            Settle();
            return size;
        }
        set
        {
            Settle();
            if (value != size)
                SizeDelta = value - (anchorMax - anchorMin) * AreaAbove.Size;
        }
    }

    public float Width
    {
        get => Size.X;
        set => Size = Size with { X = value };
    }

    public float Height
    {
        get => Size.Y;
        set => Size = Size with { Y = value };
    }

    /// <summary>The rectangle in the node's own axes, whose origin is the pivot.</summary>
    public Rect Area
    {
        get
        {
            Settle();
            return new Rect(-pivot * size, (Vector2.One - pivot) * size);
        }
    }

    /// <summary>The corners in the world.</summary>
    public Corners WorldCorners => new Corners(Area).Transform(WorldMatrix);

    [Setting("anchors")]
    private Anchors AuthoredAnchors
    {
        get => new(anchorMin, anchorMax);
        set => (AnchorMin, AnchorMax) = value;
    }

    /// <summary>Anchors and pivot at once.</summary>
    [Setting("dock", Order = -1)]
    private Anchors AuthoredDock
    {
        get => AuthoredAnchors;
        set => (AnchorMin, AnchorMax, Pivot) = (value.Min, value.Max, value.Middle);
    }

    /// <summary>Position of the pivot from the anchors, with depth.</summary>
    [Setting("position")]
    private Vector3 AuthoredPosition
    {
        get => LocalPosition;
        set
        {
            LocalPosition = LocalPosition with { Z = value.Z };
            AnchoredPosition = value.AsVector2();
        }
    }

    [Setting("size")]
    private Vector2 AuthoredSize
    {
        get => sizeDelta;
        set => SizeDelta = value;
    }

    /// <summary>The distances from the anchors' edges inwards: left, bottom, right, top.</summary>
    [Setting("margins", Order = 1)]
    private Border AuthoredMargins
    {
        get => new(OffsetMin.X, OffsetMin.Y, -OffsetMax.X, -OffsetMax.Y);
        set => SetOffsets(new Vector2(value.Left, value.Bottom), new Vector2(-value.Right, -value.Top));
    }

    /// <summary>Covers the rectangle above, whatever size that takes.</summary>
    public void FillParent()
    {
        AnchorMin = Vector2.Zero;
        AnchorMax = Vector2.One;
        SetOffsets(Vector2.Zero, Vector2.Zero);
    }

    /// <summary>Keeps its present size and sits in a corner of the rectangle above, (0, 0) being the lower left, at that distance from its edges.</summary>
    public void Dock(Vector2 corner, Vector2 distance)
    {
        var present = Size;
        AnchorMin = AnchorMax = corner;
        SizeDelta = present;
        AnchoredPosition = distance * (Vector2.One - 2 * corner) + present * (pivot - corner);
    }

    private void SetOffsets(Vector2 min, Vector2 max)
    {
        SizeDelta = max - min;
        AnchoredPosition = min + (max - min) * pivot;
    }

    private void Change(ref Vector2 field, Vector2 value)
    {
        Settle();
        if (field == value || Refuses("rectangle"))
            return;
        field = value;
        LayoutChanged();
    }
}
