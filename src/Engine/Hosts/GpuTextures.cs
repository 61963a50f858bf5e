using Raylib_cs;
using Texture = Vexa.Engine.Drawing.Texture;

namespace Vexa.Engine.Hosts;

/// <summary>The graphics card's copies of textures: made when first drawn, freed some pictures after the texture itself.</summary>
internal sealed unsafe class GpuTextures : IDisposable
{
    private const int PicturesToKeep = 8;

    private readonly Dictionary<Texture, Copy> copies = new(ReferenceEqualityComparer.Instance);
    private readonly List<Texture> ended = [];
    private long picture;

    public int Count => copies.Count;

    /// <summary>The card's number for a texture; 0, which shows nothing, for one that ended before it was ever drawn.</summary>
    public uint IdOf(Texture texture)
    {
        if (copies.TryGetValue(texture, out var copy))
        {
            if (copy.Version != texture.Version && !texture.IsDisposed)
                Update(texture, copy);
            // Only now, so that no window waits for it when it opens.
            if (texture.IsReducible && !copy.IsReduced && copy.LastDrawn < picture)
                Reduce(texture, copy);
            copy.LastDrawn = picture;
            return copy.Id;
        }
        if (texture.IsDisposed)
            return 0;
        copy = new Copy(Load(texture)) { Version = texture.Version, LastDrawn = picture };
        copies.Add(texture, copy);
        return copy.Id;
    }

    /// <summary>Frees what has ended and was in none of the last pictures.</summary>
    public void EndPicture()
    {
        picture++;
        foreach (var (texture, copy) in copies)
        {
            if (texture.IsDisposed && picture - copy.LastDrawn > PicturesToKeep)
                ended.Add(texture);
        }
        foreach (var texture in ended)
        {
            Rlgl.UnloadTexture(copies[texture].Id);
            copies.Remove(texture);
        }
        ended.Clear();
    }

    public void Dispose()
    {
        foreach (var copy in copies.Values)
            Rlgl.UnloadTexture(copy.Id);
        copies.Clear();
    }

    private static uint Load(Texture texture)
    {
        texture.TakeChangedRows();
        uint id;
        fixed (byte* pixels = texture.Pixels)
            id = Rlgl.LoadTexture(pixels, texture.Width, texture.Height, PixelFormat.UncompressedR8G8B8A8, 1);
        texture.Forget();
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_CLAMP);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_CLAMP);
        var filter = texture.IsSharp ? Rlgl.TEXTURE_FILTER_NEAREST : Rlgl.TEXTURE_FILTER_LINEAR;
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_MAG_FILTER, filter);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_MIN_FILTER, filter);
        return id;
    }

    private static void Update(Texture texture, Copy copy)
    {
        var (top, bottom) = texture.TakeChangedRows();
        fixed (byte* pixels = texture.Pixels)
            Rlgl.UpdateTexture(copy.Id, 0, top, texture.Width, bottom - top, PixelFormat.UncompressedR8G8B8A8, pixels + top * texture.Width * 4);
        copy.IsReduced = false;
        copy.Version = texture.Version;
    }

    /// <summary>Makes the smaller copies from which reduced pictures are drawn.</summary>
    private static void Reduce(Texture texture, Copy copy)
    {
        var levels = 0;
        Rlgl.GenTextureMipmaps(copy.Id, texture.Width, texture.Height, PixelFormat.UncompressedR8G8B8A8, &levels);
        Rlgl.TextureParameters(copy.Id, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_MIP_LINEAR);
        Rlgl.TextureParameters(copy.Id, Rlgl.TEXTURE_MIPMAP_BIAS_RATIO, (int)(-100 * Texture.Crispness));
        copy.IsReduced = true;
    }

    private sealed class Copy(uint id)
    {
        public uint Id { get; } = id;
        public int Version { get; set; }
        public bool IsReduced { get; set; }
        public long LastDrawn { get; set; }
    }
}
