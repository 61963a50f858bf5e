using Raylib_cs;
using Vexa.Engine.Drawing;
using Texture = Vexa.Engine.Drawing.Texture;

namespace Vexa.Engine.Hosts;

/// <summary>
/// The graphics card's copies of textures: made when first drawn, freed some pictures after the texture itself, or when room is
/// scarce and they have not been seen for a while.
/// </summary>
internal sealed unsafe class GpuTextures : IDisposable
{
    private const int PicturesToKeep = 8;

    /// <summary>Bytes that may lie there unseen beside what is seen: enough for the way back to where the player has just been.</summary>
    private const long MostUnseen = 64 << 20;

    /// <summary>What was seen a moment ago, in milliseconds, is about to be seen again.</summary>
    private const int Recently = 1000;

    /// <summary>To free more at once would hold a picture up.</summary>
    private const int MostFreed = 4;

    private readonly Dictionary<Texture, Copy> copies = new(ReferenceEqualityComparer.Instance);
    private readonly List<Texture> ended = [];
    private readonly List<Texture> missing = [];
    private readonly List<(long LastSeen, Texture Texture)> unseen = [];
    private readonly Texture nothing = new("Nothing", 1, 1);
    private long picture;
    private long now;
    private long keptSince = long.MaxValue;

    /// <summary>While this is on, nothing goes that was seen or wanted since: to decode it again would hold a fight up.</summary>
    public bool KeepsSeen
    {
        set => keptSince = value ? Math.Min(keptSince, now) : long.MaxValue;
    }

    public int Count => copies.Count;

    /// <summary>Bytes of all copies.</summary>
    public long Size => copies.Keys.Sum(SizeOf);

    /// <summary>Has all workers decode what a picture shows for the first time.</summary>
    public void Prepare(ReadOnlySpan<Texture?> shown)
    {
        foreach (var texture in shown)
        {
            if (texture is { IsPrepared: false } && !copies.ContainsKey(texture))
                missing.Add(texture);
        }
        if (missing.Count == 0)
            return;
        Parallel.ForEach(missing, static texture => _ = texture.Pixels);
        missing.Clear();
    }

    /// <summary>The card's number for a texture; that of an empty one for what has ended. 0 would be black.</summary>
    public uint IdOf(Texture texture)
    {
        if (copies.TryGetValue(texture, out var copy))
        {
            if (copy.Version != texture.Version && !texture.IsDisposed)
                Update(texture, copy);
            (copy.LastDrawn, copy.LastSeen) = (picture, now);
            return copy.Id;
        }
        if (texture.IsDisposed)
            return IdOf(nothing);
        copy = new Copy(Load(texture)) { Version = texture.Version, LastDrawn = picture, LastSeen = now };
        copies.Add(texture, copy);
        return copy.Id;
    }

    /// <summary>Frees what has ended and was in none of the last pictures, and what has not been seen for longest when there is too much of it.</summary>
    public void EndPicture()
    {
        picture++;
        now = Environment.TickCount64;
        var room = MostUnseen;
        foreach (var (texture, copy) in copies)
        {
            if (texture.IsDisposed && picture - copy.LastDrawn > PicturesToKeep)
                ended.Add(texture);
            var lastSeen = Math.Max(copy.LastSeen, texture.LastWanted);
            if (!texture.CanComeAgain || now - lastSeen <= Recently || lastSeen >= keptSince)
                continue;
            unseen.Add((lastSeen, texture));
            room -= SizeOf(texture);
        }
        if (room < 0)
            unseen.Sort(static (one, other) => one.LastSeen.CompareTo(other.LastSeen));
        for (var i = 0; room < 0 && i < MostFreed && i < unseen.Count; i++)
        {
            ended.Add(unseen[i].Texture);
            room += SizeOf(unseen[i].Texture);
        }
        unseen.Clear();
        foreach (var texture in ended)
        {
            Rlgl.UnloadTexture(copies[texture].Id);
            copies.Remove(texture);
            texture.IsOnCard = false;
        }
        ended.Clear();
    }

    public void Dispose()
    {
        nothing.Dispose();
        foreach (var copy in copies.Values)
            Rlgl.UnloadTexture(copy.Id);
        copies.Clear();
    }

    private static long SizeOf(Texture texture) =>
        texture.IsReducible ? Halving.LengthOfAll(texture.Width, texture.Height) : texture.Width * texture.Height * 4L;

    private static uint Load(Texture texture)
    {
        texture.TakeChangedRows();
        var sizes = texture.IsReducible ? Halving.Count(texture.Width, texture.Height) : 1;
        uint id;
        fixed (byte* pixels = sizes > 1 ? texture.PixelsOfAllSizes() : texture.Pixels)
            id = Rlgl.LoadTexture(pixels, texture.Width, texture.Height, PixelFormat.UncompressedR8G8B8A8, sizes);
        texture.IsOnCard = true;
        texture.Forget();
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_CLAMP);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_CLAMP);
        var filter = texture.IsSharp ? Rlgl.TEXTURE_FILTER_NEAREST : Rlgl.TEXTURE_FILTER_LINEAR;
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_MAG_FILTER, filter);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_MIN_FILTER, sizes > 1 ? Rlgl.TEXTURE_FILTER_MIP_LINEAR : filter);
        if (sizes > 1)
            Rlgl.TextureParameters(id, Rlgl.TEXTURE_MIPMAP_BIAS_RATIO, (int)(-100 * Texture.Crispness));
        return id;
    }

    private static void Update(Texture texture, Copy copy)
    {
        copy.Version = texture.Version;
        if (texture.IsReducible)
        {
            Rlgl.UnloadTexture(copy.Id);
            copy.Id = Load(texture);
            return;
        }
        var (top, bottom) = texture.TakeChangedRows();
        fixed (byte* pixels = texture.Pixels)
            Rlgl.UpdateTexture(copy.Id, 0, top, texture.Width, bottom - top, PixelFormat.UncompressedR8G8B8A8, pixels + top * texture.Width * 4);
    }

    private sealed class Copy(uint id)
    {
        public uint Id { get; set; } = id;
        public int Version { get; set; }
        public long LastDrawn { get; set; }
        public long LastSeen { get; set; }
    }
}
