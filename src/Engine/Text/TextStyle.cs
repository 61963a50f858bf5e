namespace Vexa.Engine.Text;

/// <summary>On which side of its rectangle a text stands.</summary>
public enum TextAlign { Left, Centre, Right }

/// <summary>At which height of its rectangle a text stands.</summary>
public enum TextPlace { Top, Middle, Bottom }

/// <summary>How a text is set: everything except its words, its colours and its rectangle.</summary>
/// <param name="Size">Height of the letters' em square, in canvas units.</param>
/// <param name="Align">The side at which the lines stand.</param>
/// <param name="Place">The height at which the lines stand.</param>
/// <param name="Wraps">Breaks lines that are wider than the rectangle.</param>
/// <param name="LeastSize">Down to which size a text may shrink until it fits; 0 never shrinks it.</param>
/// <param name="Markup">Reads colour and size tags; off for what players typed.</param>
public readonly record struct TextStyle(
    float Size, TextAlign Align = TextAlign.Left, TextPlace Place = TextPlace.Top,
    bool Wraps = false, float LeastSize = 0, bool Markup = true);
