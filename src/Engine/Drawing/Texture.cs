using System.Numerics;
using SkiaSharp;

namespace Vexa.Engine.Drawing;

/// <summary>A picture for quads: rows from the top, four bytes a pixel, colours multiplied by their alpha. Needs no graphics card.</summary>
public sealed class Texture : IAsset, IDisposable
{
    /// <summary>How late reduced pictures turn to a smaller copy, in halvings: a little earlier they would look soft.</summary>
    internal const float Crispness = 0.5f;

    /// <summary>Milliseconds for which decoded pixels wait for somebody to see them.</summary>
    private const int Patience = 5000;

    private static int liveCount;

    private readonly Lock gate = new();
    private readonly ReadOnlyMemory<byte> encoded;
    private PixelStore? pixels;
    private bool hasSmaller;
    private (int Top, int Bottom) changed = (int.MaxValue, 0);
    private Task? coming;

    /// <summary>A texture made from pixels. Without any it starts transparent.</summary>
    public Texture(string name, int width, int height, byte[]? pixels = null)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(width);
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(height);
        if (pixels is not null && pixels.Length != width * height * 4)
            throw new ArgumentException($"Texture '{name}' of {width} x {height} needs {width * height * 4} bytes, not {pixels.Length}.");
        (Name, Width, Height) = (name, width, height);
        this.pixels = new PixelStore(width * height * 4);
        pixels?.CopyTo(this.pixels.Bytes);
        Interlocked.Increment(ref liveCount);
    }

    /// <summary>A texture from a PNG, JPEG or WebP file; it is decoded when somebody first needs its pixels.</summary>
    public Texture(string name, ReadOnlyMemory<byte> file)
    {
        using var data = SKData.CreateCopy(file.Span);
        using var codec = SKCodec.Create(data) ?? throw new InvalidDataException($"Texture '{name}' is no picture that can be read.");
        (Name, Width, Height, encoded) = (name, codec.Info.Width, codec.Info.Height, file);
        Interlocked.Increment(ref liveCount);
    }

    /// <summary>Textures that were made and not yet disposed of.</summary>
    public static int LiveCount => liveCount;

    public string Name { get; }

    public int Width { get; }

    public int Height { get; }

    public Vector2 Size => new(Width, Height);

    /// <summary>Picks the nearest pixel instead of blending neighbours.</summary>
    public bool IsSharp { get; init; }

    /// <summary>Is drawn from smaller copies where it is reduced, so that it stays calm. Costs time with every change of the pixels.</summary>
    public bool IsReducible { get; init; }

    /// <summary>Is decoded as soon as somebody is about to see it, not only when he does.</summary>
    public bool ComesAhead { get; init; }

    public bool IsDisposed { get; private set; }

    public ReadOnlySpan<byte> Pixels => IsDisposed ? default : Decoded().Bytes[..(Width * Height * 4)];

    /// <summary>Rises with every change of the pixels.</summary>
    internal int Version { get; private set; }

    /// <summary>Where in it a sprite lies through which nothing shows.</summary>
    internal Rect SolidRegion { get; set; }

    /// <summary>Whether the pixels lie in memory.</summary>
    public bool IsPrepared => pixels is not null;

    /// <summary>Whether the graphics card has a copy, so that nobody needs the pixels.</summary>
    internal bool IsOnCard { get; set; }

    /// <summary>When somebody last wished it to be ready, in milliseconds.</summary>
    internal long LastWanted { get; private set; }

    /// <summary>Whether the pixels can be had again from the file.</summary>
    internal bool CanComeAgain => !encoded.IsEmpty && Version == 0 && !IsDisposed;

    /// <summary>The batch that used the texture last, and its place among that batch's textures.</summary>
    internal int Batch { get; set; }

    internal byte Slot { get; set; }

    /// <summary>Decodes the file before anybody needs it; for workers, so that the main thread need not.</summary>
    public void Prepare()
    {
        LastWanted = Environment.TickCount64;
        if (!IsOnCard)
            Decoded();
    }

    /// <summary>Has a worker decode it, since it is about to be seen; none when it is there. Main thread only.</summary>
    internal Task? Expect()
    {
        LastWanted = Environment.TickCount64;
        if (!ComesAhead || IsPrepared || IsOnCard)
            return null;
        return coming is { IsCompleted: false } ? coming : coming = Task.Run(Prepare);
    }

    /// <summary>Writes pixels into a rectangle, counted from the top left.</summary>
    public void Write(int left, int top, int width, int height, ReadOnlySpan<byte> source)
    {
        if (left < 0 || top < 0 || left + width > Width || top + height > Height || source.Length < width * height * 4)
            throw new ArgumentOutOfRangeException(nameof(source), $"{width} x {height} at {left}, {top} does not fit into {this}.");
        var target = Decoded().Bytes;
        for (var row = 0; row < height; row++)
            source.Slice(row * width * 4, width * 4).CopyTo(target[(((top + row) * Width + left) * 4)..]);
        changed = (Math.Min(changed.Top, top), Math.Max(changed.Bottom, top + height));
        hasSmaller = false;
        Version++;
    }

    /// <summary>Lets the pixels go that can be decoded again: the graphics card has its copy, or nobody has looked at them.</summary>
    internal void Forget()
    {
        lock (gate)
        {
            if (!CanComeAgain)
                return;
            pixels?.Dispose();
            (pixels, hasSmaller) = (null, false);
        }
    }

    /// <summary>The same for pixels that were expected a while ago and never seen.</summary>
    internal void ForgetUnseen()
    {
        if (IsPrepared && !IsOnCard && Environment.TickCount64 - LastWanted > Patience)
            Forget();
    }

    /// <summary>The rows that were written to since the last call.</summary>
    internal (int Top, int Bottom) TakeChangedRows()
    {
        var rows = changed.Bottom == 0 ? (0, 0) : changed;
        changed = (int.MaxValue, 0);
        return rows;
    }

    /// <summary>Corners for a quad that shows a rectangle of pixels, counted from the top left.</summary>
    public Corners Region(float left, float top, float width, float height)
    {
        var (from, to) = (new Vector2(left, top) / Size, new Vector2(left + width, top + height) / Size);
        return new Corners(new Vector2(from.X, to.Y), from, new Vector2(to.X, from.Y), to);
    }

    /// <summary>How solid the pixel is, between 0 and 1; nothing lies outside.</summary>
    public float AlphaAt(int left, int top) =>
        left < 0 || top < 0 || left >= Width || top >= Height ? 0 : Decoded().Bytes[(top * Width + left) * 4 + 3] / 255f;

    /// <summary>Frees the pixels; the window lets go of its own copy after the last picture that shows it.</summary>
    public void Dispose()
    {
        if (IsDisposed)
            return;
        lock (gate)
        {
            IsDisposed = true;
            pixels?.Dispose();
            pixels = PixelStore.Empty;
        }
        Interlocked.Decrement(ref liveCount);
    }

    public override string ToString() => $"Texture '{Name}' ({Width} x {Height})";

    /// <summary>The pixels, and behind them those of the smaller copies, each half as wide and high, down to a single one.</summary>
    internal ReadOnlySpan<byte> PixelsOfAllSizes()
    {
        var store = Decoded();
        if (!hasSmaller)
        {
            var all = new PixelStore(Halving.LengthOfAll(Width, Height));
            Pixels.CopyTo(all.Bytes);
            Halving.Fill(all.Bytes, Width, Height);
            store.Dispose();
            (pixels, hasSmaller) = (all, true);
        }
        return pixels!.Bytes;
    }

    private PixelStore Decoded()
    {
        if (pixels is { } ready)
            return ready;
        lock (gate)
            return pixels ??= Decode();
    }

    private unsafe PixelStore Decode()
    {
        var decoded = new PixelStore(IsReducible ? Halving.LengthOfAll(Width, Height) : Width * Height * 4);
        using var data = SKData.CreateCopy(encoded.Span);
        using var codec = SKCodec.Create(data);
        fixed (byte* target = decoded.Bytes)
        {
            var result = codec.GetPixels(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul), (nint)target);
            if (result is not (SKCodecResult.Success or SKCodecResult.IncompleteInput))
                EngineLog.Error($"{this} could not be decoded: {result}.");
        }
        if (IsReducible)
            Halving.Fill(decoded.Bytes, Width, Height);
        hasSmaller = IsReducible;
        return decoded;
    }
}
