/*
 * Turns a FigureData into a binary stream and back. Write and Read go through the same fields in
 * the same order, and nothing in the stream names a field, so a change on one side needs the same
 * change on the other. Lists pass through the generic Put and List as a 16-bit count followed by
 * the items. Sprites is not stored; the figure decoder in AssetDecoders adds the atlas to what
 * Read returns.
 */
using System.Collections.Immutable;
using System.Numerics;

namespace Vexa.Engine;

/// <summary>The baked form of a figure.</summary>
public static class FigureDataFile
{
    /// <summary>
    /// Stands first in the stream, so Read can refuse a foreign layout before it takes any field
    /// from it. A changed layout needs a new value, or older files would be read with shifted
    /// fields.
    /// </summary>
    private const int Mark = 0x32474956;

    public static FigureData Read(Stream stream)
    {
        // The caller keeps the stream: disposing the reader does not close it.
        using var file = new BinaryReader(stream, System.Text.Encoding.UTF8, leaveOpen: true);
        if (file.ReadInt32() != Mark)
            throw new InvalidDataException("This is not a baked figure of this version; bake the content again.");
        // Initialisers run in the order they are written, so the order of these lines is the
        // layout of the stream; sorting them would break reading.
        return new FigureData
        {
            Name = file.ReadString(),
            Atlas = file.ReadString(),
            Bones = List(file, () => new FigureBone(file.ReadString(), file.ReadInt16(), ReadPoint(file))),
            Slots = List(file, () => new FigureSlot(file.ReadString(), file.ReadInt16(), TextOrNone(file))),
            Skins = List(file, () => new FigureSkin(file.ReadString(),
                List(file, () => KeyValuePair.Create(file.ReadString(), file.ReadString())).ToImmutableDictionary())),
            Mounts = List(file, () => new FigureMount(file.ReadString(), file.ReadInt16(), file.ReadInt16())),
            Clips = List(file, () => ReadClip(file)),
            Held = List(file, () => new FigureHeld(file.ReadString(), file.ReadString())),
        };
    }

    public static void Write(FigureData figure, Stream stream)
    {
        using var file = new BinaryWriter(stream, System.Text.Encoding.UTF8, leaveOpen: true);
        file.Write(Mark);
        file.Write(figure.Name);
        file.Write(figure.Atlas);
        // The index is read back as a signed 16-bit number, so the root's parent of -1 survives.
        Put(file, figure.Bones, bone => { file.Write(bone.Name); file.Write((short)bone.Parent); Put(file, bone.Position); });
        // A string can't be written as null, so a slot without a part is stored as empty text,
        // which TextOrNone turns back into null.
        Put(file, figure.Slots, slot => { file.Write(slot.Name); file.Write((short)slot.Bone); file.Write(slot.Part ?? ""); });
        Put(file, figure.Skins, skin =>
        {
            file.Write(skin.Name);
            // The dictionary promises no order; sorting by key makes equal skins give equal bytes.
            Put(file, [.. skin.Sprites.OrderBy(pair => pair.Key, StringComparer.Ordinal)],
                pair => { file.Write(pair.Key); file.Write(pair.Value); });
        });
        Put(file, figure.Mounts, mount => { file.Write(mount.Name); file.Write((short)mount.Bone); file.Write((short)mount.Order); });
        Put(file, figure.Clips, clip => Put(file, clip));
        Put(file, figure.Held, weapon => { file.Write(weapon.Slot); file.Write(weapon.Sprite); });
    }

    private static Clip ReadClip(BinaryReader file) => new()
    {
        Name = file.ReadString(),
        Length = file.ReadSingle(),
        Loops = file.ReadBoolean(),
        Tracks = List(file, () => new ClipTrack(file.ReadString(), (ClipProperty)file.ReadByte(), List(file, () => ReadKey(file)))),
        Events = List(file, () => new ClipEvent(file.ReadSingle(), file.ReadString(), file.ReadSingle(), file.ReadString())),
    };

    /// <summary>
    /// Arguments are evaluated from left to right, which matches the order in Put: time, the four
    /// parts of the value, ease, text.
    /// </summary>
    private static ClipKey ReadKey(BinaryReader file) => new(file.ReadSingle(),
        new Vector4(file.ReadSingle(), file.ReadSingle(), file.ReadSingle(), file.ReadSingle()),
        (Ease)file.ReadByte(), file.ReadString());

    private static void Put(BinaryWriter file, Clip clip)
    {
        file.Write(clip.Name);
        file.Write(clip.Length);
        file.Write(clip.Loops);
        Put(file, clip.Tracks, track =>
        {
            file.Write(track.Target);
            file.Write((byte)track.Property);
            Put(file, track.Keys, key => Put(file, key));
        });
        Put(file, clip.Events, call => { file.Write(call.Time); file.Write(call.Name); file.Write(call.Number); file.Write(call.Text); });
    }

    private static void Put(BinaryWriter file, ClipKey key)
    {
        file.Write(key.Time);
        for (var i = 0; i < 4; i++)
            file.Write(key.Value[i]);
        file.Write((byte)key.Ease);
        file.Write(key.Text);
    }

    private static ImmutableArray<T> List<T>(BinaryReader file, Func<T> read)
    {
        // The capacity is exactly the stored count, as MoveToImmutable throws unless the builder
        // is full. A count of 3 leads to three reads; 0 leads to none and an empty array.
        var list = ImmutableArray.CreateBuilder<T>(file.ReadUInt16());
        while (list.Count < list.Capacity)
            list.Add(read());
        return list.MoveToImmutable();
    }

    private static void Put<T>(BinaryWriter file, ImmutableArray<T> list, Action<T> write)
    {
        // More than 65535 items throw here; unchecked, 65536 would be written as 0 and the items
        // after it misread.
        file.Write(checked((ushort)list.Length));
        foreach (var item in list)
            write(item);
    }

    private static Vector2 ReadPoint(BinaryReader file) => new(file.ReadSingle(), file.ReadSingle());

    private static void Put(BinaryWriter file, Vector2 point) { file.Write(point.X); file.Write(point.Y); }

    private static string? TextOrNone(BinaryReader file) => file.ReadString() is { Length: > 0 } text ? text : null;
}
