/*
 * Draws a figure from its bones and slots. Each Draw rebuilds the pose from the clip player, then
 * the bones' matrices and tints, then the drawing order, and finally adds one quad per visible
 * slot, with mounted child nodes in between. The steps share buffers that Pose sizes, so it has to
 * run first. In the pose array the bones come first and the slots follow, which is why slots are
 * read at bones.Length + slot.
 */
using System.Numerics;
using Vexa.Engine.Drawing;

namespace Vexa.Engine;

public partial class Figure
{
    [NotCopied] private TargetPose[] pose = [];
    [NotCopied] private TargetPose[]? spare;
    [NotCopied] private Matrix3x2[] bones = [];
    [NotCopied] private Vector4[] tints = [];
    [NotCopied] private int[] sequence = [];
    [NotCopied] private string?[] shownNames = [];
    [NotCopied] private Sprite?[] shownSprites = [];

    protected override void Draw(in DrawContext context)
    {
        // Off screen nothing is posed, so the buffers keep what the last drawn frame left.
        if (data?.Sprites is null || context.IsOffScreen(LongestReach))
            return;
        Pose();
        PlaceBones();
        Arrange();
        var look = Look(out var effects);
        // One pass over the mounts is enough only if they are sorted by rising Order. Order counts
        // places in the drawing sequence, not slots: 0 lies behind everything, and what is left
        // after the last slot lies in front.
        var (mounts, mounted) = (data.Mounts, 0);
        for (var i = 0; i < sequence.Length; i++)
        {
            for (; mounted < mounts.Length && mounts[mounted].Order <= i; mounted++)
                DrawMount(mounts[mounted], context);
            DrawSlot(sequence[i], context, look, effects);
        }
        for (; mounted < mounts.Length; mounted++)
            DrawMount(mounts[mounted], context);
    }

    private void Pose()
    {
        var rig = Rig!;
        if (pose.Length != rig.TargetCount || bones.Length != rig.BoneCount)
        {
            pose = new TargetPose[rig.TargetCount];
            // Layers copy the whole pose into the spare one when they mix, so its length has to
            // match; it is made again on demand.
            spare = null;
            (bones, tints) = (new Matrix3x2[rig.BoneCount], new Vector4[rig.BoneCount]);
            var slots = data!.Slots.Length;
            (sequence, shownNames, shownSprites) = (new int[slots], new string?[slots], new Sprite?[slots]);
        }
        // Tracks add to or multiply what they find, so without a fresh start every frame would
        // pile up on the one before.
        Array.Fill(pose, TargetPose.Rest);
        Player.Pose(rig, pose, ref spare);
    }

    /// <summary>Finds each bone's way into the node's axes, and the tint that it hands down.</summary>
    private void PlaceBones()
    {
        var figure = Matrix3x2.CreateScale(WorldUnit);
        // A bone reads its parent's finished matrix and tint, so parents must stand before their
        // children in the data.
        for (var i = 0; i < bones.Length; i++)
        {
            var bone = data!.Bones[i];
            ref readonly var own = ref pose[i];
            // A place set from outside replaces both the resting position and the clip's movement.
            var place = placed?[i] ?? bone.Position + own.Move;
            bones[i] = MatrixOf(own, place) * (bone.Parent < 0 ? figure : bones[bone.Parent]);
            tints[i] = bone.Parent < 0 ? own.Colour : own.Colour * tints[bone.Parent];
        }
    }

    /// <summary>Puts the slots in their drawing order; clips may have moved some forward.</summary>
    private void Arrange()
    {
        // An insertion sort: cheap when little has moved, and slots of equal rank keep their
        // order.
        for (var i = 0; i < sequence.Length; i++)
        {
            var place = i;
            for (; place > 0 && RankOf(sequence[place - 1]) > RankOf(i); place--)
                sequence[place] = sequence[place - 1];
            sequence[place] = i;
        }
    }

    /// <summary>One place forward means before the next slot, not level with it.</summary>
    private float RankOf(int slot)
    {
        // Slot 0 moved by 1 ranks 1.5, between slots 1 and 2; slot 2 moved by -1 ranks 0.5,
        // between slots 0 and 1.
        var order = pose[bones.Length + slot].Order;
        return slot + order + MathF.Sign(order) * 0.5f;
    }

    private void DrawSlot(int slot, in DrawContext context, Colour look, in Effects effects)
    {
        // A worn part overrules skin and clips, even when it has no sprite and so leaves the slot
        // empty.
        var part = worn?[slot];
        if ((part is null ? ShownSprite(slot) : part.Sprite) is not { } sprite)
            return;
        ref readonly var own = ref pose[bones.Length + slot];
        var bone = data!.Slots[slot].Bone;
        var size = sprite.Size * (part?.Scale ?? 1);
        // The pivot is a share of the size: 0.5, 0.5 on 10 by 20 puts the corner at -5, -10.
        var corner = -sprite.Pivot * size;
        var tint = own.Colour * tints[bone];
        var quad = context.NewQuad();
        quad.Corners = new Corners(new Rect(corner, corner + size)).Transform(MatrixOf(own, own.Move) * bones[bone] * context.World);
        quad.Region = sprite.Region;
        quad.Texture = sprite.Texture;
        quad.Colour = (tint == Vector4.One ? look : look * Colour.FromParts(tint)).Fade(context.Alpha);
        quad.Effects = effects;
        // The slot goes into the upper 32 bits, plus one so that slot 0 also differs from the bare
        // owner.
        quad.Owner = context.Owner + ((long)(slot + 1) << 32);
        context.List.Add(quad);
    }

    /// <summary>The sprite that data, skin and clips put into a slot.</summary>
    private Sprite? ShownSprite(int slot)
    {
        var name = pose[bones.Length + slot].Part ?? data!.Slots[slot].Part;
        if (string.IsNullOrEmpty(name))
            return null;
        // Comparing references is enough: an equal name in another string only costs a second
        // lookup.
        if (!ReferenceEquals(shownNames[slot], name))
        {
            shownNames[slot] = name;
            shownSprites[slot] = data!.Sprites?[data.SpriteOf(name, skin)];
        }
        return shownSprites[slot];
    }

    private void DrawMount(FigureMount mount, in DrawContext context)
    {
        foreach (var child in Node.ChildSpan)
        {
            if (child.Name != mount.Name || !child.Active)
                continue;
            // Takes the world unit out of scale and turn, so that the child keeps its size; the
            // translation is put back because it must stay in the node's units.
            var matrix = bones[mount.Bone] * Matrix3x2.CreateScale(1 / WorldUnit);
            matrix.Translation = bones[mount.Bone].Translation;
            var across = new Vector2(matrix.M11, matrix.M12);
            // The determinant keeps the sign, so a mirrored bone gives a negative height: scale
            // -2, 3 becomes a turn of 180 degrees with scale 2, -3.
            var height = matrix.GetDeterminant() / across.Length();
            child.LocalPosition = new Vector3(matrix.Translation, child.LocalPosition.Z);
            child.Turn = float.RadiansToDegrees(MathF.Atan2(across.Y, across.X));
            child.Scale = new Vector2(across.Length(), height);
            context.DrawMounted(child);
            return;
        }
    }

    private static Matrix3x2 MatrixOf(in TargetPose pose, Vector2 place)
    {
        var matrix = Matrix3x2.CreateScale(pose.Scale);
        if (pose.Turn != 0)
            matrix *= Matrix3x2.CreateRotation(float.DegreesToRadians(pose.Turn));
        // Set last, so that neither scale nor turn shifts the place.
        matrix.Translation = place;
        return matrix;
    }
}
