using System.Numerics;

namespace Vexa.Engine;

/// <summary>How far a bone, slot or node is from its place at rest.</summary>
internal struct TargetPose
{
    public static readonly TargetPose Rest = new() { Scale = Vector2.One, Colour = Vector4.One };

    public Vector2 Move;
    public Vector2 Scale;
    public float Turn;
    public float Order;
    public Vector4 Colour;

    /// <summary>The part that a clip shows, empty for none; null leaves it as it is.</summary>
    public string? Part;

    public static TargetPose Mix(in TargetPose from, in TargetPose to, float share) => new()
    {
        Move = Vector2.Lerp(from.Move, to.Move, share),
        Scale = Vector2.Lerp(from.Scale, to.Scale, share),
        Turn = float.Lerp(from.Turn, to.Turn, share),
        Order = share < 0.5f ? from.Order : to.Order,
        Colour = Vector4.Lerp(from.Colour, to.Colour, share),
        Part = share < 0.5f ? from.Part : to.Part,
    };
}
