namespace Vexa.Engine.Drawing;

/// <summary>Everything that one picture shows: takes quads in any order and sorts them. Allocates only to grow.</summary>
public sealed class DrawList
{
    private readonly KeySorter sorter = new();
    private readonly List<CameraView> views = [];
    private Quad[] quads = new Quad[256];
    private Quad[] spare = [];
    private SortKey[] keys = new SortKey[256];
    private Camera? latest;

    /// <summary>How many quads of the picture before still lie there.</summary>
    private int stale;

    public int Count { get; private set; }

    /// <summary>The screen's width divided by its height, for what no camera looks at.</summary>
    public float Aspect { get; set; } = 2;

    /// <summary>The quads from the lowest to the topmost; valid after <see cref="Sort"/>.</summary>
    public ref readonly Quad this[int rank] => ref quads[keys[rank].Index];

    /// <summary>The quads as they were added.</summary>
    public ReadOnlySpan<Quad> Quads => quads.AsSpan(0, Count);

    /// <summary>Who looks at the quads, in the order of drawing, and from where; valid after <see cref="Sort"/>.</summary>
    internal List<CameraView> Views => views;

    /// <summary>Where the quads stand, from the lowest to the topmost; valid after <see cref="Sort"/>.</summary>
    internal ReadOnlySpan<SortKey> Keys => keys.AsSpan(0, Count);

    public void Add(in Quad quad)
    {
        if (Count == quads.Length)
            Array.Resize(ref quads, quads.Length * 2);
        if (!ReferenceEquals(quad.Camera, latest) || views.Count == 0)
            Include(quad.Camera);
        quads[Count++] = quad;
    }

    /// <summary>Starts a new picture.</summary>
    public void Clear()
    {
        views.Clear();
        latest = null;
        (stale, Count) = (Math.Max(stale, Count), 0);
    }

    /// <summary>Puts all quads in order; what is equal in everything stays in the order of adding.</summary>
    public void Sort()
    {
        // Only what the new picture has not covered: its textures may be gone soon.
        if (stale > Count)
            Array.Clear(quads, Count, stale - Count);
        stale = 0;
        views.Sort(static (a, b) => a.CompareTo(b));
        for (var i = 0; i < views.Count; i++)
            views[i] = views[i].Fixed(Aspect);
        FillKeys(0);
        sorter.Sort(ref keys, Count);
    }

    /// <summary>Has a camera shown even if nobody draws for it.</summary>
    internal void Include(Camera? camera)
    {
        latest = camera;
        foreach (var view in views)
        {
            if (ReferenceEquals(view.Camera, camera))
                return;
        }
        views.Add(new CameraView(camera));
    }

    /// <summary>Sorts the quads added since <paramref name="start"/> among themselves and gives them all one place in the order.</summary>
    internal void Unite(int start, in DrawContext place)
    {
        FillKeys(start);
        var count = Count - start;
        sorter.Sort(ref keys, count);
        if (spare.Length < count)
            spare = new Quad[quads.Length];
        for (var i = 0; i < count; i++)
            spare[i] = quads[keys[i].Index];
        for (var i = 0; i < count; i++)
        {
            ref var quad = ref quads[start + i];
            quad = spare[i];
            (quad.Layer, quad.Order, quad.Depth, quad.Place) = (place.Layer, place.Order, place.Depth, place.Place);
        }
        Array.Clear(spare, 0, count);
    }

    /// <summary>Gives the quads added since <paramref name="start"/> effects where they have none of their own.</summary>
    internal void Cover(int start, in Effects look)
    {
        foreach (ref var quad in quads.AsSpan(start, Count - start))
            quad.Effects = quad.Effects.Over(look);
    }

    private void FillKeys(int start)
    {
        if (keys.Length < quads.Length)
            keys = new SortKey[quads.Length];
        var rank = 0;
        for (var i = start; i < Count; i++)
        {
            ref readonly var quad = ref quads[i];
            if (!ReferenceEquals(views[rank].Camera, quad.Camera))
                rank = RankOf(quad.Camera);
            keys[i - start] = new SortKey(quad, rank, i);
        }
    }

    internal CameraView ViewOf(Camera? camera) => views[RankOf(camera)];

    private int RankOf(Camera? camera)
    {
        for (var i = 0; i < views.Count; i++)
        {
            if (ReferenceEquals(views[i].Camera, camera))
                return i;
        }
        return 0;
    }
}
