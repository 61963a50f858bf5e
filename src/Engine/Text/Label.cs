using System.Numerics;
using Vexa.Engine.Drawing;
using Vexa.Engine.UI;

namespace Vexa.Engine.Text;

/// <summary>Shows a text in its panel.</summary>
public sealed class Label : Graphic
{
    /// <summary>Size of running text.</summary>
    public const float UsualSize = 28;

    private readonly TextPicture picture = new();
    private string text = "";
    private float size = UsualSize;
    private float leastSize;
    private TextAlign align;
    private TextPlace place = TextPlace.Middle;
    private bool wraps;
    private bool markup = true;
    private bool? takesHits;
    [NotCopied] private bool isSet;
    [NotCopied] private Vector2 box;

    [Setting]
    public string Text
    {
        get => text;
        set => Change(ref text, value ?? "");
    }

    [Setting]
    public float Size
    {
        get => size;
        set => Change(ref size, value);
    }

    /// <summary>Down to which size the text may shrink until it fits; 0 never shrinks it.</summary>
    [Setting("shrink")]
    public float LeastSize
    {
        get => leastSize;
        set => Change(ref leastSize, value);
    }

    [Setting]
    public TextAlign Align
    {
        get => align;
        set => Change(ref align, value);
    }

    [Setting]
    public TextPlace Place
    {
        get => place;
        set => Change(ref place, value);
    }

    /// <summary>Breaks lines that are wider than the panel.</summary>
    [Setting]
    public bool Wraps
    {
        get => wraps;
        set => Change(ref wraps, value);
    }

    /// <summary>Obeys colour and size tags; switch it off where players' own words show.</summary>
    [Setting]
    public bool Markup
    {
        get => markup;
        set => Change(ref markup, value);
    }

    /// <summary>Colour round the letters; it shows once the outline has a width.</summary>
    [Setting] public Colour Outline { get; set; } = new(0x2B, 0x1D, 0x33);

    [Setting] public float OutlineWidth { get; set; }

    /// <summary>Colour of the letters' shadow; transparent for none.</summary>
    [Setting] public Colour Shadow { get; set; } = Colour.Clear;

    [Setting] public Vector2 ShadowOffset { get; set; } = new(0, -3);

    /// <summary>Unless told, only a label whose own node answers to pointers takes hits.</summary>
    [Setting("hits")]
    public override bool TakesHits
    {
        get => takesHits ?? HasHandler();
        set => takesHits = value;
    }

    /// <summary>The whole text stands within the panel, shrunk and broken as far as it may be.</summary>
    public bool Fits
    {
        get
        {
            SetText();
            return picture.Layout.IsWhole;
        }
    }

    /// <summary>The size of the letters as they stand, after shrinking.</summary>
    public float ShownSize
    {
        get
        {
            SetText();
            return picture.Layout.Size;
        }
    }

    /// <summary>The width of the text on one line, or on as many as it has itself.</summary>
    public override float PreferredWidth => TextLayout.Measure(text, Style).X;

    private TextStyle Style => new(size, align, place, wraps, leastSize, markup);

    public override float PreferredHeight(float width) => TextLayout.Measure(text, Style, width).Y;

    protected override void Draw(in DrawContext context)
    {
        if (text.Length == 0)
            return;
        SetText();
        var fill = Look(out var effects);
        picture.Draw(context, Panel.Area.Min, new TextInk(fill, Outline, OutlineWidth, Shadow, ShadowOffset), effects);
    }

    private bool HasHandler()
    {
        foreach (var component in Node.ComponentSpan)
        {
            if (component is IPointerHandler)
                return true;
        }
        return false;
    }

    private void SetText()
    {
        var present = Panel.Size;
        if (isSet && box == present)
            return;
        (isSet, box) = (true, present);
        picture.Set(text, Style, present);
    }

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value) || Refuses("text"))
            return;
        field = value;
        isSet = false;
        ContentChanged();
    }
}
