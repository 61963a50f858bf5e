using System.Collections.Immutable;
using System.Numerics;

namespace Vexa.Engine;

/// <summary>What a track changes: a bone's place or a slot's look. Every value counts from the pose at rest.</summary>
public enum ClipProperty
{
    /// <summary>x and y, added.</summary>
    Position,
    /// <summary>x: degrees counter-clockwise, added.</summary>
    Turn,
    /// <summary>x and y, multiplied.</summary>
    Scale,
    /// <summary>Red, green, blue and alpha, multiplied.</summary>
    Colour,
    /// <summary>x: places by which a slot moves forward in the drawing order.</summary>
    Order,
    /// <summary>The key's text: the part that a slot shows, empty for none.</summary>
    Part,
}

/// <summary>A value at a time, and how it travels from there to the next one.</summary>
public readonly record struct ClipKey(float Time, Vector4 Value, Ease Ease = Ease.InOutQuad, string Text = "");

/// <summary>The keys of one property of one bone, slot or node.</summary>
/// <param name="Target">Name of the bone or slot, or the path of a node.</param>
/// <param name="Keys">At least one, by rising time.</param>
public sealed record ClipTrack(string Target, ClipProperty Property, ImmutableArray<ClipKey> Keys)
{
    /// <summary>The value at a time; before the first key and after the last one it stands still.</summary>
    public Vector4 ValueAt(float time)
    {
        var index = KeyAt(time);
        var from = Keys[index];
        if (index + 1 == Keys.Length || time <= from.Time)
            return from.Value;
        var to = Keys[index + 1];
        return Vector4.Lerp(from.Value, to.Value, from.Ease.At((time - from.Time) / (to.Time - from.Time)));
    }

    /// <summary>The text in force at a time.</summary>
    public string TextAt(float time) => Keys[KeyAt(time)].Text;

    private int KeyAt(float time)
    {
        var index = 0;
        while (index + 1 < Keys.Length && Keys[index + 1].Time <= time)
            index++;
        return index;
    }
}
