using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Vexa.Engine.Drawing;

/// <summary>Sorts keys by their bytes, lowest first, so that equal ones keep their order; bytes that all keys share cost nothing.</summary>
internal sealed class KeySorter
{
    private const int Digits = 12;
    private const int PlaceDigits = 4;
    private const int FewKeys = 48;

    private readonly int[] counts = new int[Digits * 256];
    private SortKey[] spare = [];

    /// <summary>Sorts the first keys of an array; the result may lie in another array, which takes its place.</summary>
    public void Sort(ref SortKey[] keys, int count)
    {
        if (IsSorted(keys.AsSpan(0, count)))
            return;
        if (count <= FewKeys)
        {
            keys.AsSpan(0, count).Sort();
            return;
        }
        if (spare.Length < keys.Length)
            spare = new SortKey[keys.Length];
        // What is drawn comes by its place as a rule; sorting by the rest keeps that.
        var first = Count(keys.AsSpan(0, count)) ? PlaceDigits : 0;
        for (var digit = first; digit < Digits; digit++)
        {
            var places = counts.AsSpan(digit * 256, 256);
            if (places[DigitOf(keys[0], digit)] == count)
                continue;
            ToPlaces(places);
            Scatter(keys.AsSpan(0, count), spare, places, digit);
            (keys, spare) = (spare, keys);
        }
    }

    private static bool IsSorted(ReadOnlySpan<SortKey> keys)
    {
        for (var i = 1; i < keys.Length; i++)
        {
            if (keys[i - 1].IsAfter(keys[i]))
                return false;
        }
        return true;
    }

    /// <summary>Counts how often each digit occurs; whether the keys lie in the order of their places.</summary>
    private bool Count(ReadOnlySpan<SortKey> keys)
    {
        Array.Clear(counts);
        var (before, isInOrder) = (0u, true);
        ref var first = ref MemoryMarshal.GetArrayDataReference(counts);
        foreach (ref readonly var key in keys)
        {
            var place = key.Place;
            (isInOrder, before) = (isInOrder && before <= place, place);
            for (var digit = 0; digit < PlaceDigits; digit++, place >>= 8)
                Unsafe.Add(ref first, digit * 256 + (byte)place)++;
            var main = key.Main;
            for (var digit = PlaceDigits; digit < Digits; digit++, main >>= 8)
                Unsafe.Add(ref first, digit * 256 + (byte)main)++;
        }
        return isInOrder;
    }

    private static void ToPlaces(Span<int> counts)
    {
        var next = 0;
        foreach (ref var count in counts)
            (count, next) = (next, next + count);
    }

    private static void Scatter(ReadOnlySpan<SortKey> from, SortKey[] to, Span<int> places, int digit)
    {
        foreach (ref readonly var key in from)
            to[places[DigitOf(key, digit)]++] = key;
    }

    private static byte DigitOf(in SortKey key, int digit) =>
        digit < PlaceDigits ? (byte)(key.Place >> digit * 8) : (byte)(key.Main >> (digit - PlaceDigits) * 8);
}
