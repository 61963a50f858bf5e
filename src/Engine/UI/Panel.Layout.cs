using System.Numerics;
using Vexa.Engine.Drawing;

namespace Vexa.Engine.UI;

/// <remarks>
/// Nothing is laid out before somebody reads it. A panel that waits for its layout has only waiting panels below it, so one
/// flag tells whether there is anything to do.
/// </remarks>
public partial class Panel
{
    [NotCopied] private Vector2 size;
    [NotCopied] private bool isPending = true;
    private bool isFree;

    /// <summary>An arrangement above leaves this panel where its anchors hold it.</summary>
    [Setting("free")]
    public bool IsFree
    {
        get => isFree;
        set
        {
            if (isFree == value || Refuses())
                return;
            isFree = value;
            LayoutChanged();
        }
    }

    internal bool FillsWidth => anchorMin.X != anchorMax.X;

    internal bool FillsHeight => anchorMin.Y != anchorMax.Y;

    /// <summary>What a filling panel takes beyond the room that it fills.</summary>
    internal Vector2 SpareSize => sizeDelta;

    private Panel? PanelAbove => Parent as Panel;

    private Rect AreaAbove => PanelAbove?.Area ?? default;

    private Vector2 AnchorPoint
    {
        get
        {
            var above = AreaAbove;
            return above.Min + above.Size * Vector2.Lerp(anchorMin, anchorMax, pivot);
        }
    }

    /// <summary>The size, or what it depends on, is another one.</summary>
    internal void LayoutChanged()
    {
        var top = this;
        while (top.PanelAbove is { } above && above.Get<Arrange>() is { On: true })
            top = above;
        top.Unsettle();
    }

    /// <summary>The width that the panel would like to have in an arrangement.</summary>
    internal float WishedWidth() =>
        Get<Arrange>() is { On: true } content && (content.FitWidth || FillsWidth) ? content.ContentWidth()
            : FillsWidth ? 0 : sizeDelta.X;

    internal float WishedHeight(float width) =>
        Get<Arrange>() is { On: true } content && (content.FitHeight || FillsHeight) ? content.ContentHeight(width)
            : FillsHeight ? 0 : sizeDelta.Y;

    /// <summary>Sets everything at once; a mere move leaves the size of all below alone.</summary>
    internal void Place(Vector2 min, Vector2 max, Vector2 delta, Vector2 position)
    {
        var isMove = (min, max, delta) == (anchorMin, anchorMax, sizeDelta) && !isPending;
        (anchorMin, anchorMax, sizeDelta) = (min, max, delta);
        if (isMove)
        {
            AnchoredPosition = position;
            return;
        }
        anchoredPosition = position;
        LayoutChanged();
    }

    /// <summary>An arrangement has found the rectangle, by its upper left corner in the axes above.</summary>
    internal void PlaceInArrangement(Vector2 corner, Vector2 given)
    {
        isPending = false;
        size = given;
        if (!FillsWidth)
            sizeDelta.X = given.X;
        if (!FillsHeight)
            sizeDelta.Y = given.Y;
        var place = corner + given * (pivot - Vector2.UnitY);
        anchoredPosition = place - AnchorPoint;
        PlaceByLayout(place);
    }

    protected override void Settle()
    {
        if (!isPending)
            return;
        var above = AreaAbove;
        if (!isFree && Active && PanelAbove?.Get<Arrange>() is { PlacesChildren: true } arrangement)
            arrangement.PlaceChildren(above);
        if (!isPending)
            return;
        isPending = false;
        if (IsInScene && PanelAbove is null && Get<Canvas>() is { IsTopmost: true } canvas)
        {
            (var scale, size) = canvas.FitScreen();
            Scale = new Vector2(scale);
            return;
        }
        var room = (anchorMax - anchorMin) * above.Size;
        size = sizeDelta + room;
        if (Get<Arrange>() is { On: true } content)
        {
            if (content.FitWidth)
                size.X = content.ContentWidth();
            if (content.FitHeight)
                size.Y = content.ContentHeight(size.X);
            sizeDelta = size - room;
        }
        PlaceByLayout(AnchorPoint + anchoredPosition);
    }

    protected override void Unsettle()
    {
        MarkMoved();
        if (isPending)
            return;
        isPending = true;
        foreach (var child in ChildSpan)
        {
            if (child is Panel panel)
                panel.Unsettle();
        }
    }

    protected override void ChildrenChanged()
    {
        if (Get<Arrange>() is { On: true })
            LayoutChanged();
    }

    protected override void PlacedByHand() => anchoredPosition = LocalPosition.AsVector2() - AnchorPoint;
}
