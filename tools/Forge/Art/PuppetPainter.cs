/*
 * Poses a figure's bones and paints its slots with pieces of baked atlases. The constructor reads
 * the figure, opens its atlas and one more for each held weapon, and keeps the weapon pieces by
 * slot. Draw asks Pose for the bones' matrices, sorts the slots, and sets each slot's piece on its
 * bone; Portrait runs the same Draw on a bitmap and cuts out the result. Track and Value look up
 * what a clip says about a bone or slot, with a resting value where it says nothing. Bones count y
 * upwards and the canvas downwards, so Draw turns y round.
 */
using System.Numerics;
using SkiaSharp;
using Vexa.Engine;

namespace Vexa.Forge;

/// <summary>Draws a baked figure in a pose, standing on the canvas's origin.</summary>
public sealed class PuppetPainter : IDisposable
{
    private readonly BakedAtlas atlas;
    private readonly List<BakedAtlas> weapons = [];
    /// <summary>
    /// By slot name. A piece here wins over whatever part the slot or clip names.
    /// </summary>
    private readonly Dictionary<string, BakedAtlas.Piece> worn = [];

    public PuppetPainter(string contentFolder, string figureFile)
    {
        using var file = File.OpenRead(figureFile);
        Figure = FigureDataFile.Read(file);
        atlas = new BakedAtlas(Path.Combine(contentFolder, Figure.Atlas + ".atlas"));
        foreach (var (slot, weapon) in Figure.Held)
        {
            // The last name is the piece and the rest is the atlas: "Weapon/Swords/Swords/Novice"
            // opens "Weapon/Swords/Swords.atlas" and takes "Novice" from it.
            weapons.Add(new BakedAtlas(Path.Combine(contentFolder, Path.GetDirectoryName(weapon) + ".atlas")));
            Wear(slot, weapons[^1].Pieces[Path.GetFileName(weapon)]);
        }
    }

    public FigureData Figure { get; }

    /// <summary>How tall the figure's largest part is.</summary>
    public float Height => atlas.Pieces.Values.Max(piece => piece.Size.Height);

    /// <summary>Puts a piece of another atlas into a slot, as large as the game shows weapons.</summary>
    private void Wear(string slot, BakedAtlas.Piece piece) =>
        worn[slot] = piece with { Size = new SKSize(piece.Size.Width * FigurePart.WeaponScale, piece.Size.Height * FigurePart.WeaponScale) };

    public void Draw(SKCanvas canvas, Clip? clip = null, float time = 0, string? skin = null)
    {
        var bones = Pose(clip, time);
        // A clip shifts a slot relative to its index. Equal places keep the figure's order, as
        // OrderBy is stable: slot 2 shifted by 2 ties with slot 4 and still lies under it; it
        // needs more than 2 to come out on top.
        var slots = Figure.Slots.Select((slot, index) => (slot, place: index + Value(clip, slot.Name, ClipProperty.Order, time, default).X));
        foreach (var (slot, _) in slots.OrderBy(pair => pair.place))
        {
            // A part track replaces the slot's own part even when its text is empty, which hides
            // the slot unless something is worn there.
            var part = Track(clip, slot.Name, ClipProperty.Part) is { } shown ? shown.TextAt(time) : slot.Part;
            if (!worn.TryGetValue(slot.Name, out var piece) && (string.IsNullOrEmpty(part) || !atlas.Pieces.TryGetValue(Figure.SpriteOf(part, skin), out piece)))
                continue;
            var colour = Value(clip, slot.Name, ClipProperty.Colour, time, Vector4.One);
            // Modulate multiplies the piece by the colour, so the resting value of ones leaves it
            // as it is.
            using var paint = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode((SKColor)new SKColorF(colour.X, colour.Y, colour.Z, colour.W), SKBlendMode.Modulate) };
            var bone = bones[slot.Bone];
            canvas.Save();
            // Vectors are rows in Matrix3x2 but columns in SKMatrix, hence the swapped places. The
            // minus signs turn y round before and after the bone's matrix, so M22 gets two and
            // keeps its sign.
            canvas.Concat(new SKMatrix(bone.M11, -bone.M21, bone.M31, -bone.M12, bone.M22, -bone.M32, 0, 0, 1));
            var size = piece.Size;
            // The pivot is a share from the lower left and must land on the bone. A piece 20 high
            // with pivot y 0.25 spans -15 to 5.
            canvas.DrawImage(piece.Page, piece.Pixels, SKRect.Create(-piece.Pivot.X * size.Width, (piece.Pivot.Y - 1) * size.Height, size.Width, size.Height),
                new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), paint);
            canvas.Restore();
        }
    }

    /// <summary>The figure standing, as a piece of its own.</summary>
    public BakedAtlas.Piece Portrait()
    {
        const int density = 2;
        // Room for limbs that reach beyond the largest part. Height 40 gives 400 pixels with the
        // origin 280 down: 140 units above it and 60 below. What reaches further is cut off.
        var size = (int)(Height * 5 * density);
        using var whole = new SKBitmap(size, size);
        using (var canvas = new SKCanvas(whole))
        {
            canvas.Clear(SKColors.Transparent);
            canvas.Translate(size / 2f, size * 0.7f);
            canvas.Scale(density);
            Draw(canvas);
        }
        var box = SpriteImage.DrawnArea(whole);
        using var cut = new SKBitmap();
        whole.ExtractSubset(cut, box);
        // The piece is a page of its own, so its pixels start at zero, and its size goes back from
        // pixels to canvas units. Dispose does not release this image.
        return new BakedAtlas.Piece(Figure.Name, SKImage.FromBitmap(cut), SKRect.Create(box.Width, box.Height),
            new SKSize(box.Width / (float)density, box.Height / (float)density), default);
    }

    public void Dispose()
    {
        atlas.Dispose();
        weapons.ForEach(static weapon => weapon.Dispose());
    }

    private Matrix3x2[] Pose(Clip? clip, float time)
    {
        var bones = new Matrix3x2[Figure.Bones.Length];
        for (var i = 0; i < bones.Length; i++)
        {
            var bone = Figure.Bones[i];
            var move = Value(clip, bone.Name, ClipProperty.Position, time, default);
            var scale = Value(clip, bone.Name, ClipProperty.Scale, time, Vector4.One);
            var turn = Value(clip, bone.Name, ClipProperty.Turn, time, default).X;
            bones[i] = Matrix3x2.CreateScale(scale.X, scale.Y) * Matrix3x2.CreateRotation(float.DegreesToRadians(turn))
                * Matrix3x2.CreateTranslation(bone.Position + move.AsVector2());
            // A parent must stand before its children in the array, or its matrix would still be
            // all zeros here. The child's matrix comes first in the product because vectors are
            // rows.
            if (bone.Parent >= 0)
                bones[i] *= bones[bone.Parent];
        }
        return bones;
    }

    /// <summary>
    /// Without a clip or a fitting track the resting value counts; for scale it must be one, as
    /// zero would shrink the bone to nothing.
    /// </summary>
    private static Vector4 Value(Clip? clip, string target, ClipProperty property, float time, Vector4 rest) =>
        Track(clip, target, property)?.ValueAt(time) ?? rest;

    private static ClipTrack? Track(Clip? clip, string target, ClipProperty property) =>
        clip?.Tracks.FirstOrDefault(track => track.Target == target && track.Property == property);
}
