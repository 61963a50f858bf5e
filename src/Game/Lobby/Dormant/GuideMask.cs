using Vexa.Engine.Drawing;
using Vexa.Engine.UI;

namespace Vexa.Game.Lobby;

/// <summary>Darkens the screen but for a hole over one control. Only taps in the hole reach what lies beneath.</summary>
public sealed class GuideMask : Graphic
{
    [NotCopied] private Panel? _target;
    [NotCopied] private Vector2 scale;
    [NotCopied] private Rect hole;

    /// <summary>The mask that was made ready last.</summary>
    public static GuideMask? Self { get; private set; }

    public void Init()
    {
        Self = this;
        Close();
    }

    /// <summary>Shows the mask with its hole over a control, which may be larger than that.</summary>
    public void Play(Panel target, Vector2? scale = null)
    {
        Node.Active = true;
        (_target, this.scale) = (target, scale ?? Vector2.One);
        RefreshView();
    }

    public void Close() => Node.Active = false;

    /// <summary>Closes the hole.</summary>
    public void Clear()
    {
        _target = null;
        RefreshView();
    }

    /// <summary>Brings the hole to where the control is now; one that cannot be seen has none.</summary>
    public void RefreshView()
    {
        var place = _target.OrNone() is { IsActiveInTree: true } target ? target.BoundsIn(Panel) : default;
        place = Rect.FromCentre(place.Centre, place.Size * scale);
        if (place == hole)
            return;
        hole = place;
        Rebuild();
    }

    public override bool IsHit(Vector2 point) => !hole.Contains(point);

    protected override void OnLate() => RefreshView();

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(Self, this))
            Self = null;
    }

    protected override void Build(Geometry geometry)
    {
        var (outer, inner) = (new Corners(Panel.Area), new Corners(hole));
        Add(outer.BottomLeft, outer.TopLeft, inner.TopLeft, inner.BottomLeft);
        Add(outer.TopLeft, outer.TopRight, inner.TopRight, inner.TopLeft);
        Add(outer.TopRight, outer.BottomRight, inner.BottomRight, inner.TopRight);
        Add(outer.BottomRight, outer.BottomLeft, inner.BottomLeft, inner.BottomRight);

        void Add(Vector2 first, Vector2 second, Vector2 third, Vector2 fourth) =>
            geometry.Add(new Corners(first, second, third, fourth), default, null, Colour.White);
    }
}
