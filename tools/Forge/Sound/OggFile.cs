using System.Globalization;
using OggVorbisEncoder;

namespace Vexa.Forge;

/// <summary>Writes tracks as Ogg Vorbis.</summary>
internal static class OggFile
{
    private const int Chunk = 4096;

    /// <summary>The encoder swallows half a block at the start. It gets the end of the track there, which is what a loop sounds like.</summary>
    private const int Swallowed = 1024;

    private const float Quality = 0.5f;

    /// <param name="stray">Share by which the game may change the pitch.</param>
    public static void Write(string path, float[][] tracks, float stray)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using var file = File.Create(path);
        var info = VorbisInfo.InitVariableBitRate(tracks.Length, Synth.Rate, Quality);
        var stream = new OggStream(1);
        var comments = new Comments();
        if (stray > 0)
            comments.AddTag("STRAY", stray.ToString("0.###", CultureInfo.InvariantCulture));
        stream.PacketIn(HeaderPacketBuilder.BuildInfoPacket(info));
        stream.PacketIn(HeaderPacketBuilder.BuildCommentsPacket(comments));
        stream.PacketIn(HeaderPacketBuilder.BuildBooksPacket(info));
        Flush(stream, file, true);

        var state = ProcessingState.Create(info);
        tracks = [.. tracks.Select(track => (float[])[.. track[^Math.Min(Swallowed, track.Length)..], .. track])];
        var length = tracks[0].Length;
        for (var at = 0; !stream.Finished; at += Chunk)
        {
            if (at < length)
                state.WriteData(tracks, Math.Min(Chunk, length - at), at);
            else
                state.WriteEndOfStream();
            while (!stream.Finished && state.PacketOut(out var packet))
            {
                stream.PacketIn(packet);
                Flush(stream, file, false);
            }
        }
        Flush(stream, file, true);
    }

    private static void Flush(OggStream stream, Stream file, bool force)
    {
        while (stream.PageOut(out var page, force))
        {
            file.Write(page.Header);
            file.Write(page.Body);
        }
    }
}
