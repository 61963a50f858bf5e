/*
 * Keeps a hash table from owner to run: Fill rebuilds it from a whole list, and Find then looks up
 * an owner without walking the quads, answering for the latest Fill.
 */
namespace Vexa.Engine.Drawing;

/// <summary>Finds the run of quads that an owner added to a list.</summary>
internal sealed class OwnerIndex
{
    private (long Owner, int First, int Count)[] runs = new (long, int, int)[64];

    public void Fill(ReadOnlySpan<Quad> quads)
    {
        // Doubling keeps the length a power of two, as the mask in PlaceOf needs, and at least
        // half the places empty, so that its probing ends: 100 quads get 256.
        var size = runs.Length;
        while (size < quads.Length * 2)
            size *= 2;
        if (size != runs.Length)
            runs = new (long, int, int)[size];
        else
            Array.Clear(runs);
        for (var first = 0; first < quads.Length;)
        {
            var end = RunEnd(quads, first);
            // Owner 0 marks an empty place. A later run of the same owner replaces the earlier
            // one.
            if (quads[first].Owner != 0)
                runs[PlaceOf(quads[first].Owner)] = (quads[first].Owner, first, end - first);
            first = end;
        }
    }

    /// <summary>The first index of an owner's run of that length; -1 when there was none.</summary>
    public int Find(long owner, int count)
    {
        ref readonly var run = ref runs[PlaceOf(owner)];
        return run.Owner == owner && run.Count == count ? run.First : -1;
    }

    public static int RunEnd(ReadOnlySpan<Quad> quads, int first)
    {
        var end = first + 1;
        while (end < quads.Length && quads[end].Owner == quads[first].Owner)
            end++;
        return end;
    }

    private int PlaceOf(long owner)
    {
        var mask = runs.Length - 1;
        var place = (int)((ulong)(owner * -7046029254386353131) >> 40) & mask;
        while (runs[place].Owner != 0 && runs[place].Owner != owner)
            place = place + 1 & mask;
        return place;
    }
}
