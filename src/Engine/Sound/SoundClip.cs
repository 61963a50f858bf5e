using System.Buffers.Binary;
using System.Buffers.Text;

namespace Vexa.Engine.Sound;

/// <summary>A sound from an Ogg Vorbis file. Its length is known at once; whoever plays it decodes it first.</summary>
public sealed class SoundClip : IAsset, IDisposable
{
    /// <summary>In seconds.</summary>
    private const float LongestNoise = 10;

    private static int liveCount;

    private volatile short[]? samples;

    public SoundClip(string name, ReadOnlyMemory<byte> file)
    {
        (Name, File) = (name, file);
        var bytes = file.Span;
        var head = bytes.IndexOf("\u0001vorbis"u8);
        var last = bytes.LastIndexOf("OggS"u8);
        if (!bytes.StartsWith("OggS"u8) || head < 0 || bytes.Length < head + 16 || bytes.Length < last + 14)
            throw new InvalidDataException($"Sound '{name}' is no Ogg Vorbis file.");
        Channels = bytes[head + 11];
        Rate = BinaryPrimitives.ReadInt32LittleEndian(bytes[(head + 12)..]);
        FrameCount = BinaryPrimitives.ReadInt64LittleEndian(bytes[(last + 6)..]);
        if (Channels is not (1 or 2) || Rate <= 0 || FrameCount < 0)
            throw new InvalidDataException($"Sound '{name}' has {Channels} channels, {Rate} Hz and {FrameCount} frames; it should be mono or stereo.");
        Stray = ReadStray(bytes[..Math.Min(bytes.Length, 4096)]);
        Interlocked.Increment(ref liveCount);
    }

    /// <summary>Clips that were made and not yet disposed of.</summary>
    public static int LiveCount => liveCount;

    public string Name { get; }

    /// <summary>In seconds.</summary>
    public float Length => (float)((double)FrameCount / Rate);

    public int Channels { get; }

    /// <summary>Frames a second.</summary>
    public int Rate { get; }

    public long FrameCount { get; }

    /// <summary>Share by which each playing may be higher or lower: equal noises in a row tire the ear.</summary>
    public float Stray { get; }

    public bool IsDisposed { get; private set; }

    /// <summary>The encoded bytes.</summary>
    public ReadOnlyMemory<byte> File { get; private set; }

    /// <summary>The decoded sound, channels side by side; the first device that needs it fills it in.</summary>
    public short[]? Samples
    {
        get => samples;
        set => samples = IsDisposed ? null : value;
    }

    /// <summary>Lets go of a decoded piece of music, which is ten times as large as its file. Noises stay, since nobody wants to wait for them.</summary>
    internal void Forget()
    {
        if (Length > LongestNoise)
            samples = null;
    }

    public void Dispose()
    {
        if (IsDisposed)
            return;
        IsDisposed = true;
        File = default;
        samples = null;
        Interlocked.Decrement(ref liveCount);
    }

    /// <summary>The sound bake leaves it in the file's comments.</summary>
    private static float ReadStray(ReadOnlySpan<byte> head)
    {
        var at = head.IndexOf("STRAY="u8);
        return at >= 0 && Utf8Parser.TryParse(head[(at + 6)..], out float stray, out _) ? Math.Clamp(stray, 0, 0.5f) : 0;
    }

    public override string ToString() => $"Sound '{Name}' ({Length:0.0} s)";
}
