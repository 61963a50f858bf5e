using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Vexa.Engine.Drawing;

/// <summary>Turns a sorted list into vertices and few batches. Allocates only to grow.</summary>
internal sealed class Picture
{
    /// <summary>Textures that one batch can take turns in. Few: a program that draws in place of a graphics card reads all of them for each pixel.</summary>
    public const int Slots = 4;

    /// <summary>What 16-bit vertex indices reach.</summary>
    public const int QuadsInBuffer = 16384;

    private const byte PlainSlot = 255;

    /// <summary>So much of the view, whose area is 4, may unlike quads cover in one batch: each pixel pays for all that any of them needs.</summary>
    private const float SharedArea = 0.05f;

    private static int latestBatch;

    private readonly List<Batch> batches = [];
    private readonly List<Texture?> textures = [];
    private Vertex[] vertices = GC.AllocateUninitializedArray<Vertex>(1024, pinned: true);
    private Matrix3x2[] views = new Matrix3x2[8];
    private int quads;
    private int reducible;
    private int plain;
    private bool hasEffects;
    private bool isMixed;
    private float covered;
    private Texture? latest;
    private RoundLimit round;

    public ReadOnlySpan<Batch> Batches => CollectionsMarshal.AsSpan(batches);

    /// <summary>The textures of all batches, each at its slot; some slots stay empty.</summary>
    public ReadOnlySpan<Texture?> Textures => CollectionsMarshal.AsSpan(textures);

    public ReadOnlySpan<Vertex> Vertices => vertices.AsSpan(0, quads * 4);

    /// <summary>Fills the picture with a list as it is, or <paramref name="share"/> of the way there from the former one.</summary>
    public void Fill(DrawList list, DrawList? former = null, Blending? blending = null, float share = 1)
    {
        batches.Clear();
        textures.Clear();
        quads = 0;
        if (vertices.Length < list.Count * 4)
            vertices = GC.AllocateUninitializedArray<Vertex>(list.Count * 8, pinned: true);
        if (views.Length < list.Views.Count)
            views = new Matrix3x2[list.Views.Count * 2];
        for (var i = 0; i < list.Views.Count; i++)
            views[i] = former is null ? list.Views[i].ToView : Blending.ViewBetween(list.Views[i], former, share);

        var all = list.Quads;
        var view = -1;
        round = default;
        StartBatch(0);
        var first = FirstSeen(list, former, blending);
        // What lies behind a page is seen again as soon as that closes.
        foreach (ref readonly var key in list.Keys[..first])
            all[key.Index].Texture?.Expect();
        foreach (ref readonly var key in list.Keys[first..])
        {
            if (view != key.Camera)
                StartBatch(view = key.Camera);
            ref readonly var quad = ref all[key.Index];
            var partner = former is null ? -1 : blending!.PartnerOf(key.Index);
            if (partner < 0)
            {
                Add(quad, quad.Corners, quad.Clip, RoundLimit.From(quad.Round, views[view]), views[view]);
                continue;
            }
            ref readonly var before = ref former!.Quads[partner];
            var limit = quad.Round is null ? default : RoundLimit.Between(RoundLimit.From(before.Round, views[view]), RoundLimit.From(quad.Round, views[view]), share);
            Add(quad, Corners.Lerp(before.Corners, quad.Corners, share), Between(before.Clip, quad.Clip, share), limit, views[view]);
        }
        EndBatch();
    }

    /// <summary>The place of the topmost quad that hides all below it, as the page of a window does; without one, of the lowest.</summary>
    private int FirstSeen(DrawList list, DrawList? former, Blending? blending)
    {
        for (var rank = list.Keys.Length - 1; rank > 0; rank--)
        {
            var key = list.Keys[rank];
            ref readonly var quad = ref list.Quads[key.Index];
            if ((quad.Texture is not null && quad.Texture.SolidRegion == default) || !HidesAll(quad, views[key.Camera]))
                continue;
            var partner = former is null ? -1 : blending!.PartnerOf(key.Index);
            if (partner < 0 || HidesAll(former!.Quads[partner], views[key.Camera]))
                return rank;
        }
        return 0;
    }

    private static bool HidesAll(in Quad quad, in Matrix3x2 toView)
    {
        // Less than half a pixel from the edge.
        const float Edge = 0.9995f;
        if (!quad.Colour.IsSolid || !quad.Effects.AreNone || quad.Clip != default || quad.Round is not null)
            return false;
        var region = quad.Region.Bounds;
        if (quad.Texture is not null && quad.Texture.SolidRegion.Intersect(region) != region)
            return false;
        var place = quad.Corners.Transform(toView);
        return place.BottomLeft is { X: <= -Edge, Y: <= -Edge } && place.TopLeft is { X: <= -Edge, Y: >= Edge }
            && place.TopRight is { X: >= Edge, Y: >= Edge } && place.BottomRight is { X: >= Edge, Y: <= -Edge };
    }

    private static Rect Between(in Rect before, in Rect now, float share) => before == now || before == default || now == default
        ? now
        : new Rect(Vector2.Lerp(before.Min, now.Min, share), Vector2.Lerp(before.Max, now.Max, share));

    private void Add(in Quad quad, in Corners corners, in Rect clip, in RoundLimit within, in Matrix3x2 toView)
    {
        var place = corners.Transform(toView);
        var bounds = place.Bounds;
        var limit = ClipBounds.Everything;
        var seen = new Rect(-Vector2.One, Vector2.One);
        if (clip != default)
        {
            seen = seen.Intersect(clip.Transform(toView));
            limit = ClipBounds.From(seen);
        }
        if (quad.Colour.IsClear || !bounds.Overlaps(seen))
            return;
        if (within != round)
        {
            round = within;
            StartBatch(batches[^1].View);
        }
        var area = bounds.Intersect(seen).Area;
        if (covered + area > SharedArea && !IsAlike(quad))
            StartBatch(batches[^1].View);
        var slot = quad.Texture is null ? PlainSlot : SlotOf(quad.Texture);
        isMixed |= !IsAlike(quad);
        covered += area;
        hasEffects |= !quad.Effects.LeaveColours;
        latest = quad.Texture ?? latest;
        var part = quad.Part == default ? Rect.Unit : quad.Part;
        var (left, right) = (Colour.ToByte(part.Min.X), Colour.ToByte(part.Max.X));
        var (bottom, top) = (Colour.ToByte(part.Min.Y), Colour.ToByte(part.Max.Y));
        ref var first = ref Unsafe.Add(ref MemoryMarshal.GetArrayDataReference(vertices), quads * 4);
        Set(ref first, place.BottomLeft, quad.Region.BottomLeft, quad.Colour.BottomLeft, limit, new Colour(left, bottom, slot), quad.Effects);
        Set(ref Unsafe.Add(ref first, 1), place.TopLeft, quad.Region.TopLeft, quad.Colour.TopLeft, limit, new Colour(left, top, slot), quad.Effects);
        Set(ref Unsafe.Add(ref first, 2), place.TopRight, quad.Region.TopRight, quad.Colour.TopRight, limit, new Colour(right, top, slot), quad.Effects);
        Set(ref Unsafe.Add(ref first, 3), place.BottomRight, quad.Region.BottomRight, quad.Colour.BottomRight, limit, new Colour(right, bottom, slot), quad.Effects);
        quads++;
        if (quads % QuadsInBuffer == 0)
            StartBatch(batches[^1].View);
    }

    /// <summary>Whether a quad needs nothing that the whole batch doesn't need already, and all of that.</summary>
    private bool IsAlike(in Quad quad) => batches[^1].FirstQuad == quads
        || (!isMixed && hasEffects != quad.Effects.LeaveColours && (quad.Texture is null || latest is null || quad.Texture == latest));

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static void Set(ref Vertex vertex, Vector2 place, Vector2 region, Colour colour, ClipBounds clip, Colour partAndSlot, in Effects effects)
    {
        vertex.Place = place;
        vertex.Region = region;
        vertex.Colour = colour;
        vertex.Clip = clip;
        vertex.PartAndSlot = partAndSlot;
        vertex.Effects = effects;
    }

    /// <summary>
    /// Every fourth slot is for textures without smaller copies. Where a program draws in place of a graphics card, it compiles the
    /// shader anew for every order in which the two kinds meet.
    /// </summary>
    private byte SlotOf(Texture texture)
    {
        if (texture.Batch == latestBatch)
            return texture.Slot;
        if (texture.IsReducible ? reducible == Slots / 4 * 3 : plain == Slots / 4)
            StartBatch(batches[^1].View);
        texture.Batch = latestBatch;
        texture.Slot = (byte)(texture.IsReducible ? reducible + reducible++ / 3 : plain++ * 4 + 3);
        var place = batches[^1].FirstTexture + texture.Slot;
        while (textures.Count <= place)
            textures.Add(null);
        textures[place] = texture;
        return texture.Slot;
    }

    private void StartBatch(int view)
    {
        EndBatch();
        latestBatch++;
        hasEffects = isMixed = false;
        latest = null;
        covered = 0;
        reducible = plain = 0;
        batches.Add(new Batch(view, quads, 0, textures.Count, 0, false, round));
    }

    private void EndBatch()
    {
        if (batches.Count == 0)
            return;
        var last = batches[^1];
        if (last.FirstQuad == quads)
            batches.RemoveAt(batches.Count - 1);
        else
            batches[^1] = last with { Quads = quads - last.FirstQuad, Textures = textures.Count - last.FirstTexture, HasEffects = hasEffects };
    }
}
