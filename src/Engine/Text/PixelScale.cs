namespace Vexa.Engine.Text;

/// <summary>
/// Chooses how many pixels glyphs get for a unit. A size that lasts is matched exactly; those that a tween or a resize
/// passes through are not worth new glyphs.
/// </summary>
internal struct PixelScale
{
    private const int StepsToSettle = 6;

    private float candidate;
    private int steps;

    public float Value { get; private set; }

    /// <summary>Tells whether the glyphs have to be made anew.</summary>
    /// <param name="shown">Pixels to a unit in the present picture.</param>
    /// <param name="usual">Pixels to a unit where nothing is scaled: what a growing window comes to rest at.</param>
    public bool Follow(float shown, float usual)
    {
        if (IsClose(shown, Value))
        {
            steps = 0;
            return false;
        }
        if (Value == 0)
        {
            // What is small at first mostly belongs to a window that begins to open.
            Value = shown < usual * 1.3f ? usual : shown;
            return true;
        }
        if (!IsClose(shown, candidate))
            (candidate, steps) = (shown, 0);
        else if (++steps >= StepsToSettle)
        {
            (Value, steps) = (shown, 0);
            return true;
        }
        return false;
    }

    private static bool IsClose(float a, float b) => MathF.Abs(a - b) <= b * 0.002f;
}
