using System.Numerics;

namespace Vexa.Engine;

/// <summary>A node's place in the world: position with depth, turn and scale.</summary>
public readonly record struct Placement(Vector3 Position, float Turn, Vector2 Scale);

public partial class Node
{
    private Vector3 localPosition;
    private Vector3 angles;
    private Vector2 scale = Vector2.One;
    private Matrix3x2 worldMatrix = Matrix3x2.Identity;
    private float worldDepth;
    private bool hasMoved = true;

    /// <summary>Place relative to the parent; the third number is depth, nothing else.</summary>
    [Setting("position")]
    public Vector3 LocalPosition
    {
        get
        {
            Settle();
            return localPosition;
        }
        set
        {
            Settle();
            if (localPosition == value || Refuses())
                return;
            localPosition = value;
            PlacedByHand();
            MarkMoved();
        }
    }

    /// <summary>Degrees, counter-clockwise.</summary>
    [Setting]
    public float Turn
    {
        get => angles.Z;
        set => Angles = angles with { Z = value };
    }

    /// <summary>Half a turn about the upright axis: the node and all below it look the other way.</summary>
    [Setting("mirror")]
    public bool IsMirrored
    {
        get => angles.Y == 180;
        set => Angles = angles with { Y = value ? 180 : 0 };
    }

    /// <summary>Degrees about the three axes. Half turns about the first two mirror the node with all below it; others squeeze it.</summary>
    public Vector3 Angles
    {
        get => angles;
        set
        {
            if (angles == value || Refuses())
                return;
            angles = value;
            MarkMoved();
        }
    }

    [Setting]
    public Vector2 Scale
    {
        get => scale;
        set
        {
            if (scale == value || Refuses())
                return;
            scale = value;
            MarkMoved();
        }
    }

    /// <summary>Place in the world; the third number is the depth, added up over all above.</summary>
    public Vector3 Position
    {
        get
        {
            var matrix = WorldMatrix;
            return new Vector3(matrix.Translation, worldDepth);
        }
        set
        {
            var above = parent is null ? Matrix3x2.Identity : parent.WorldMatrix;
            var place = Matrix3x2.Invert(above, out var inverse) ? Vector2.Transform(value.AsVector2(), inverse) : Vector2.Zero;
            LocalPosition = new Vector3(place, value.Z - (parent?.Depth ?? 0));
        }
    }

    public float Depth
    {
        get
        {
            _ = WorldMatrix;
            return worldDepth;
        }
    }

    /// <summary>Turn in the world, in degrees.</summary>
    public float WorldTurn
    {
        get
        {
            var matrix = WorldMatrix;
            return float.RadiansToDegrees(MathF.Atan2(matrix.M12, matrix.M11));
        }
    }

    /// <summary>From this node's own axes to the world's.</summary>
    public Matrix3x2 WorldMatrix
    {
        get
        {
            Settle();
            if (!hasMoved)
                return worldMatrix;
            worldMatrix = LocalMatrix;
            worldDepth = localPosition.Z;
            if (parent is not null)
            {
                worldMatrix *= parent.WorldMatrix;
                worldDepth += parent.worldDepth;
            }
            hasMoved = false;
            return worldMatrix;
        }
    }

    private Matrix3x2 LocalMatrix
    {
        get
        {
            if (angles == Vector3.Zero)
                return new Matrix3x2(scale.X, 0, 0, scale.Y, localPosition.X, localPosition.Y);
            // Sized first, then turned, then squeezed or mirrored.
            var turn = angles.Z == 0 ? Matrix3x2.Identity : Matrix3x2.CreateRotation(float.DegreesToRadians(angles.Z));
            var (sine, cosine) = (turn.M12, turn.M11);
            var (across, along) = (CosineOf(angles.Y), CosineOf(angles.X));
            return new Matrix3x2(
                scale.X * cosine * across, scale.X * sine * along, -scale.Y * sine * across, scale.Y * cosine * along, localPosition.X, localPosition.Y);
        }
    }

    private Placement WorldPlace
    {
        get
        {
            var matrix = WorldMatrix;
            var size = new Vector2(new Vector2(matrix.M11, matrix.M12).Length(), new Vector2(matrix.M21, matrix.M22).Length());
            return new Placement(Position, WorldTurn, matrix.GetDeterminant() < 0 ? size with { Y = -size.Y } : size);
        }
        set
        {
            var above = parent is null ? default : parent.WorldPlace;
            if (parent is null)
                above = above with { Scale = Vector2.One };
            Angles = new Vector3(0, 0, above.Scale.Y < 0 ? above.Turn - value.Turn : value.Turn - above.Turn);
            Scale = new Vector2(Divide(value.Scale.X, above.Scale.X), Divide(value.Scale.Y, above.Scale.Y));
            Position = value.Position;
        }
    }

    /// <summary>Resets the place: at the parent's origin, no turn, scale 1.</summary>
    public void ResetPlace()
    {
        Scale = Vector2.One;
        Angles = Vector3.Zero;
        LocalPosition = Vector3.Zero;
    }

    /// <summary>The node stands for something else from now on: no picture shows it on the way from its last place, and clicks that go on belong to what it was.</summary>
    public void StartAfresh()
    {
        foreach (var component in ComponentSpan)
            component.ShownAt = Scene.StepNumber;
        foreach (var child in ChildSpan)
            child.StartAfresh();
    }

    /// <summary>A point of the world in this node's axes.</summary>
    public Vector2 ToLocal(Vector2 world) =>
        Matrix3x2.Invert(WorldMatrix, out var inverse) ? Vector2.Transform(world, inverse) : Vector2.Zero;

    /// <summary>A point of this node's axes in the world.</summary>
    public Vector2 ToWorld(Vector2 local) => Vector2.Transform(local, WorldMatrix);

    /// <summary>Works out a pending place before somebody reads it.</summary>
    protected virtual void Settle() { }

    /// <summary>What the place depends on is another one now: a new parent, or authored values that came back.</summary>
    protected virtual void Unsettle() => MarkMoved();

    /// <summary>Code has set the local position.</summary>
    protected virtual void PlacedByHand() { }

    /// <summary>Sets the place that a layout worked out, which is not "by hand".</summary>
    protected void PlaceByLayout(Vector2 place)
    {
        if (localPosition.AsVector2() == place)
            return;
        localPosition = new Vector3(place, localPosition.Z);
        MarkMoved();
    }

    protected void MarkMoved()
    {
        if (hasMoved)
            return;
        hasMoved = true;
        foreach (var child in children)
            child.MarkMoved();
    }

    private static float CosineOf(float degrees) => degrees switch
    {
        0 => 1,
        180 or -180 => -1,
        _ => MathF.Cos(float.DegreesToRadians(degrees)),
    };

    private static float Divide(float value, float by) => by == 0 ? 0 : value / by;
}
