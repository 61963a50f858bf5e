using System.Numerics;

namespace Vexa.Engine.Drawing;

/// <summary>A painted picture that can be read between its pixels; places run from the lower left.</summary>
internal sealed class PaintedPicture(Vector4[] light, int width, int height)
{
    public float Aspect => (float)width / height;

    public Vector3 Read(Vector2 place)
    {
        var (x, y) = (place.X * width - 0.5f, (1 - place.Y) * height - 0.5f);
        var (left, top) = ((int)MathF.Floor(x), (int)MathF.Floor(y));
        var above = Vector3.Lerp(At(left, top), At(left + 1, top), x - left);
        var below = Vector3.Lerp(At(left, top + 1), At(left + 1, top + 1), x - left);
        return Vector3.Lerp(above, below, y - top);
    }

    private Vector3 At(int x, int y) => light[Math.Clamp(y, 0, height - 1) * width + Math.Clamp(x, 0, width - 1)].AsVector3();
}
