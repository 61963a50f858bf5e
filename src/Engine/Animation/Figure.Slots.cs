using System.Numerics;

namespace Vexa.Engine;

public partial class Figure
{
    /// <summary>What code has put into the slots; none follows data and clips.</summary>
    private FigurePart?[]? worn;

    /// <summary>Where code holds bones.</summary>
    private Vector2?[]? placed;

    public bool HasSlot(string slot) => Rig?.FindSlot(slot) >= 0;

    /// <summary>What a slot shows now; none for an empty slot or an unknown name.</summary>
    public FigurePart? PartIn(string slot)
    {
        if (Rig is not { } rig || rig.FindSlot(slot) is not (>= 0 and var index))
            return null;
        Pose();
        var part = worn?[index] ?? new FigurePart(ShownSprite(index));
        return part.Sprite is null ? null : part;
    }

    /// <summary>Puts a picture into a slot, from whatever atlas, against all clips; none gives the slot back to them.</summary>
    public void PutIn(string slot, FigurePart? part)
    {
        if (Rig is not { } rig || rig.FindSlot(slot) is not (>= 0 and var index))
            return;
        worn ??= new FigurePart?[data!.Slots.Length];
        worn[index] = part;
    }

    public bool HasBone(string bone) => Rig?.FindBone(bone) >= 0;

    /// <summary>A bone's place at rest, from its parent, in the figure's units.</summary>
    public Vector2 RestOf(string bone) =>
        Rig is { } rig && rig.FindBone(bone) is >= 0 and var index ? data!.Bones[index].Position : Vector2.Zero;

    /// <summary>Holds a bone at a place from its parent, against all clips; none lets it go.</summary>
    public void PlaceBone(string bone, Vector2? place)
    {
        if (Rig is not { } rig || rig.FindBone(bone) is not (>= 0 and var index))
            return;
        placed ??= new Vector2?[rig.BoneCount];
        placed[index] = place;
    }
}
