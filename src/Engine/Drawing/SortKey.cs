namespace Vexa.Engine.Drawing;

/// <summary>A quad's place in the order, packed so that comparing numbers is enough: camera, layer, order, depth, then place.</summary>
internal readonly record struct SortKey(ulong Main, uint Place, int Index) : IComparable<SortKey>
{
    private const int OrderBias = 1 << 19;

    public SortKey(in Quad quad, int camera, int index) : this(
        (ulong)camera << 58 | (ulong)quad.Layer << 52
        | (ulong)(Math.Clamp(quad.Order, -OrderBias, OrderBias - 1) + OrderBias) << 32
        | FarFirst(quad.Depth),
        (uint)(quad.Place ^ int.MinValue), index) { }

    /// <summary>The camera's place among the list's views.</summary>
    public int Camera => (int)(Main >> 58);

    public bool IsAfter(in SortKey other) => Main != other.Main ? Main > other.Main : Place > other.Place;

    public int CompareTo(SortKey other)
    {
        var byMain = Main.CompareTo(other.Main);
        if (byMain != 0)
            return byMain;
        var byPlace = Place.CompareTo(other.Place);
        return byPlace != 0 ? byPlace : Index.CompareTo(other.Index);
    }

    /// <summary>Bits that rise as depth falls. Adding 0 makes a negative zero an ordinary one.</summary>
    private static uint FarFirst(float depth)
    {
        var bits = BitConverter.SingleToUInt32Bits(depth + 0f);
        return (bits & 0x8000_0000) != 0 ? bits : ~bits & 0x7FFF_FFFF;
    }
}
