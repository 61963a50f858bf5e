using System.Numerics;
using Vexa.Engine.Drawing;

namespace Vexa.Engine.UI;

/// <summary>In which way an arrangement places the panels below it.</summary>
public enum ArrangeKind
{
    /// <summary>Places nothing; only fits its own panel to the text or picture on it.</summary>
    Nothing,
    Row,
    Column,
    Grid,
}

/// <summary>
/// Places the panels below its own in a row, a column or a grid, and can fit its own panel to them. A panel whose anchors
/// are apart fills the room on that axis; hidden panels take none.
/// </summary>
public sealed class Arrange : Component
{
    private ArrangeKind kind = ArrangeKind.Column;
    private Vector2 spacing;
    private Border padding;
    private Anchors alignment = new(new Vector2(0, 1), new Vector2(0, 1));
    private Vector2 cellSize = new(100);
    private int columns;
    private int rows;
    private bool fitWidth;
    private bool fitHeight;

    [Setting]
    public ArrangeKind Kind
    {
        get => kind;
        set => Change(ref kind, value);
    }

    /// <summary>Room between neighbours, across and down.</summary>
    [Setting]
    public Vector2 Spacing
    {
        get => spacing;
        set => Change(ref spacing, value);
    }

    /// <summary>Room along the edges.</summary>
    [Setting]
    public Border Padding
    {
        get => padding;
        set => Change(ref padding, value);
    }

    /// <summary>Where the whole lies when there is room to spare.</summary>
    [Setting]
    public Anchors Alignment
    {
        get => alignment;
        set => Change(ref alignment, value);
    }

    /// <summary>The size that a grid gives to each panel.</summary>
    [Setting]
    public Vector2 CellSize
    {
        get => cellSize;
        set => Change(ref cellSize, value);
    }

    /// <summary>A grid's fixed number of columns; 0 lets the width or the rows decide.</summary>
    [Setting]
    public int Columns
    {
        get => columns;
        set => Change(ref columns, value);
    }

    /// <summary>A grid's fixed number of rows, when it has no fixed columns.</summary>
    [Setting]
    public int Rows
    {
        get => rows;
        set => Change(ref rows, value);
    }

    /// <summary>The panel becomes as wide as what it holds.</summary>
    [Setting]
    public bool FitWidth
    {
        get => fitWidth;
        set => Change(ref fitWidth, value);
    }

    [Setting]
    public bool FitHeight
    {
        get => fitHeight;
        set => Change(ref fitHeight, value);
    }

    internal bool PlacesChildren => On && kind != ArrangeKind.Nothing;

    private Vector2 PaddingSize => new(padding.Left + padding.Right, padding.Bottom + padding.Top);

    /// <summary>The width that all below needs.</summary>
    internal float ContentWidth()
    {
        var width = 0f;
        var count = 0;
        if (kind == ArrangeKind.Nothing)
            return PaddingSize.X + (Get<Graphic>()?.PreferredWidth ?? 0);
        foreach (var child in Node.ChildSpan)
        {
            if (!Takes(child, out var panel))
                continue;
            count++;
            var wish = kind == ArrangeKind.Grid ? 0 : panel.WishedWidth();
            width = kind == ArrangeKind.Row ? width + wish : MathF.Max(width, wish);
        }
        if (kind == ArrangeKind.Grid)
            width = Extent(Math.Min(ColumnsFor(count, float.PositiveInfinity), count), cellSize.X, spacing.X);
        else if (kind == ArrangeKind.Row)
            width += spacing.X * Math.Max(0, count - 1);
        return width + PaddingSize.X;
    }

    /// <summary>The height that all below needs when the panel is that wide.</summary>
    internal float ContentHeight(float width)
    {
        var inner = width - PaddingSize.X;
        if (kind == ArrangeKind.Nothing)
            return PaddingSize.Y + (Get<Graphic>()?.PreferredHeight(inner) ?? 0);
        var height = 0f;
        var count = 0;
        foreach (var child in Node.ChildSpan)
        {
            if (!Takes(child, out var panel))
                continue;
            count++;
            if (kind == ArrangeKind.Grid)
                continue;
            var wish = panel.WishedHeight(panel.FillsWidth && kind == ArrangeKind.Column ? inner + panel.SpareSize.X : panel.WishedWidth());
            height = kind == ArrangeKind.Column ? height + wish : MathF.Max(height, wish);
        }
        if (kind == ArrangeKind.Grid)
        {
            var across = ColumnsFor(count, inner);
            height = Extent((count + across - 1) / across, cellSize.Y, spacing.Y);
        }
        else if (kind == ArrangeKind.Column)
        {
            height += spacing.Y * Math.Max(0, count - 1);
        }
        return height + PaddingSize.Y;
    }

    /// <summary>Gives each panel below its rectangle within this one's.</summary>
    internal void PlaceChildren(in Rect area)
    {
        var inner = new Rect(
            area.Min + new Vector2(padding.Left, padding.Bottom),
            area.Max - new Vector2(padding.Right, padding.Top));
        if (kind == ArrangeKind.Grid)
            PlaceGrid(inner);
        else
            PlaceLine(inner, kind == ArrangeKind.Row);
    }

    protected override void OnShown() => Changed();

    protected override void OnHidden() => Changed();

    protected internal override void OnReset() => Changed();

    private static float Extent(int count, float size, float gap) => count == 0 ? 0 : count * (size + gap) - gap;

    private static bool Takes(Node child, out Panel panel)
    {
        panel = (child as Panel)!;
        return panel is { Active: true, IsFree: false };
    }

    private int ColumnsFor(int count, float width)
    {
        if (columns > 0)
            return columns;
        if (rows > 0)
            return Math.Max(1, (count + rows - 1) / rows);
        return float.IsFinite(width) ? Math.Max(1, (int)((width + spacing.X + 0.01f) / (cellSize.X + spacing.X))) : Math.Max(1, count);
    }

    private void PlaceGrid(in Rect inner)
    {
        var count = 0;
        foreach (var child in Node.ChildSpan)
            count += Takes(child, out _) ? 1 : 0;
        var across = ColumnsFor(count, inner.Width);
        var used = new Vector2(
            Extent(Math.Min(across, count), cellSize.X, spacing.X),
            Extent((count + across - 1) / across, cellSize.Y, spacing.Y));
        var start = StartOf(inner, used);
        var index = 0;
        foreach (var child in Node.ChildSpan)
        {
            if (!Takes(child, out var panel))
                continue;
            var corner = start + new Vector2(index % across * (cellSize.X + spacing.X), -(index / across) * (cellSize.Y + spacing.Y));
            panel.PlaceInArrangement(corner, cellSize);
            index++;
        }
    }

    private void PlaceLine(in Rect inner, bool isRow)
    {
        var used = 0f;
        var count = 0;
        var filling = 0;
        foreach (var child in Node.ChildSpan)
        {
            if (!Takes(child, out var panel))
                continue;
            count++;
            var size = SizeInLine(panel, inner, isRow, 0);
            used += isRow ? size.X : size.Y;
            filling += (isRow ? panel.FillsWidth : panel.FillsHeight) ? 1 : 0;
        }
        var gap = isRow ? spacing.X : spacing.Y;
        used += gap * Math.Max(0, count - 1);
        var spare = (isRow ? inner.Width : inner.Height) - used;
        var share = filling > 0 ? MathF.Max(0, spare / filling) : 0;
        var total = used + share * filling;
        var place = StartOf(inner, isRow ? new Vector2(total, 0) : new Vector2(0, total));
        foreach (var child in Node.ChildSpan)
        {
            if (!Takes(child, out var panel))
                continue;
            var size = SizeInLine(panel, inner, isRow, share);
            panel.PlaceInArrangement(isRow ? place with { Y = StartOf(inner, size).Y } : place with { X = StartOf(inner, size).X }, size);
            place += isRow ? new Vector2(size.X + gap, 0) : new Vector2(0, -size.Y - gap);
        }
    }

    private static Vector2 SizeInLine(Panel panel, in Rect inner, bool isRow, float share)
    {
        var width = !panel.FillsWidth ? panel.WishedWidth() : isRow ? share : inner.Width + panel.SpareSize.X;
        var height = !panel.FillsHeight ? panel.WishedHeight(width) : isRow ? inner.Height + panel.SpareSize.Y : share;
        return new Vector2(width, height);
    }

    /// <summary>The upper left corner of something of that size.</summary>
    private Vector2 StartOf(in Rect inner, Vector2 used)
    {
        var spare = inner.Size - used;
        return new Vector2(inner.Min.X + spare.X * alignment.Min.X, inner.Max.Y - spare.Y * (1 - alignment.Min.Y));
    }

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value) || Refuses("arrangement"))
            return;
        field = value;
        Changed();
    }

    private void Changed() => (Node as Panel)?.LayoutChanged();
}
