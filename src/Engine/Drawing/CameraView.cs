using System.Numerics;

namespace Vexa.Engine.Drawing;

/// <summary>Where a camera stood when a picture was made.</summary>
internal readonly record struct CameraView(Camera? Camera, Matrix3x2 ToView = default)
{
    private static readonly List<CameraPass> None = [];

    /// <summary>What is done to the camera's picture.</summary>
    public List<CameraPass> Passes => Camera?.Passes ?? None;

    /// <summary>Scene cameras before interface cameras, then by order, then by age; the plain view comes first.</summary>
    public int CompareTo(CameraView other)
    {
        if (Camera is null || other.Camera is null)
            return (Camera is null ? 0 : 1) - (other.Camera is null ? 0 : 1);
        var byKind = Camera.IsForInterface.CompareTo(other.Camera.IsForInterface);
        if (byKind != 0)
            return byKind;
        var byOrder = Camera.Order.CompareTo(other.Camera.Order);
        return byOrder != 0 ? byOrder : Camera.Id.CompareTo(other.Camera.Id);
    }

    /// <summary>The same with the place where the camera stands now.</summary>
    public CameraView Fixed(float aspect) => this with
    {
        ToView = Camera?.ToView ?? Matrix3x2.CreateScale(1 / (Camera.UsualHalfHeight * aspect), 1 / Camera.UsualHalfHeight),
    };
}
