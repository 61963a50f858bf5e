using System.Numerics;
using Vexa.Engine.Drawing;

namespace Vexa.Engine.UI;

/// <summary>Shows a sprite, or a plain rectangle in its colour; without a sprite and in plain white it shows nothing.</summary>
public sealed class Image : Graphic, IDrawable
{
    private Sprite? sprite;
    private Sprite? overrideSprite;
    private ImageShape shape;
    private ImageFill fill;
    private FillStart fillStart;
    private bool fillsClockwise = true;
    private float fillAmount = 1;

    [Setting]
    public Sprite? Sprite
    {
        get => sprite;
        set
        {
            Change(ref sprite, value);
            if (IsShown)
                value?.Texture.Expect();
        }
    }

    /// <summary>Shown in place of the sprite while there is one.</summary>
    public Sprite? OverrideSprite
    {
        get => overrideSprite;
        set => Change(ref overrideSprite, value);
    }

    /// <summary>A whole texture as the picture.</summary>
    public Texture? Texture
    {
        get => Shown?.Texture;
        set => Sprite = value is null ? null : new Sprite(value);
    }

    [Setting]
    public ImageShape Shape
    {
        get => shape;
        set => Change(ref shape, value);
    }

    [Setting]
    public ImageFill Fill
    {
        get => fill;
        set => Change(ref fill, value);
    }

    [Setting]
    public FillStart FillStart
    {
        get => fillStart;
        set => Change(ref fillStart, value);
    }

    /// <summary>The way round that a ring fills.</summary>
    [Setting]
    public bool FillsClockwise
    {
        get => fillsClockwise;
        set => Change(ref fillsClockwise, value);
    }

    /// <summary>The share that shows, held between 0 and 1.</summary>
    [Setting]
    public float FillAmount
    {
        get => fillAmount;
        set => Change(ref fillAmount, float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1));
    }

    /// <summary>Only points where the picture is at least this solid take hits.</summary>
    [Setting] public float LeastAlpha { get; set; }

    /// <summary>What is on the screen now.</summary>
    public Sprite? Shown => overrideSprite ?? sprite;

    IEnumerable<Texture> IDrawable.Textures => Shown is null ? [] : [Shown.Texture];

    public override float PreferredWidth => Shown?.Size.X ?? 0;

    public override float PreferredHeight(float width) => Shown?.Size.Y ?? 0;

    /// <summary>Makes the panel as large as the picture.</summary>
    public void SetNativeSize()
    {
        if (Shown is { } picture)
            Panel.Size = picture.Size;
    }

    public override bool IsHit(Vector2 point)
    {
        if (LeastAlpha <= 0 || Shown is not { } picture)
            return true;
        var area = Panel.Area;
        return picture.AlphaAt(new Pieces(picture, shape, area.Size).ToSprite(point - area.Min)) >= LeastAlpha;
    }

    protected override void Draw(in DrawContext context)
    {
        if (Shown is not null || Colour != Colour.White)
            base.Draw(context);
    }

    protected override void Build(Geometry geometry)
    {
        var area = Panel.Area;
        if (fill == ImageFill.Ring)
            RingFill.Build(geometry, Shown, area, fillStart, fillsClockwise, fillAmount);
        else
            new Pieces(Shown, shape, area.Size).Build(geometry, area, fill == ImageFill.Bar ? FilledPart(area) : area);
    }

    private Rect FilledPart(in Rect area)
    {
        var filled = area.Size * fillAmount;
        return fillStart switch
        {
            FillStart.Left => area with { Max = area.Max with { X = area.Min.X + filled.X } },
            FillStart.Right => area with { Min = area.Min with { X = area.Max.X - filled.X } },
            FillStart.Bottom => area with { Max = area.Max with { Y = area.Min.Y + filled.Y } },
            _ => area with { Min = area.Min with { Y = area.Max.Y - filled.Y } },
        };
    }

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value) || Refuses("picture"))
            return;
        field = value;
        ContentChanged();
    }
}
