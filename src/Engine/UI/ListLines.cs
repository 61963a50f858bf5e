namespace Vexa.Engine.UI;

/// <summary>Where each line of a list begins and how long it is.</summary>
internal sealed class ListLines
{
    private float[] starts = new float[1];
    private float gap;

    public int Count { get; private set; }

    /// <summary>The length of all lines with the room before and after them.</summary>
    public float Whole { get; private set; }

    public void Measure(int count, float padding, float spacing, Func<int, float> sizeOf)
    {
        if (starts.Length <= count)
            starts = new float[Math.Max(count + 1, starts.Length * 2)];
        (Count, gap) = (count, spacing);
        var at = padding;
        for (var line = 0; line < count; line++)
        {
            starts[line] = at;
            at += sizeOf(line) + spacing;
        }
        starts[count] = at;
        Whole = count > 0 ? at - spacing + padding : 0;
    }

    public float Start(int line) => starts[Math.Clamp(line, 0, Count)];

    public float Size(int line) => starts[line + 1] - starts[line] - gap;

    /// <summary>The line at a place, or the next one when it falls between two.</summary>
    public int At(float place)
    {
        var (low, high) = (0, Count);
        while (low < high)
        {
            var middle = (low + high) / 2;
            if (starts[middle + 1] - gap <= place)
                low = middle + 1;
            else
                high = middle;
        }
        return low;
    }
}
