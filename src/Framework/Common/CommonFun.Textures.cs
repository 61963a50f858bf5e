using Vexa.Engine.Drawing;

namespace Common;

public static partial class CommonFun
{
    /// <summary>A copy of a picture in another size, with its pixels blended.</summary>
    public static Texture ScaleTexture(Texture source, int targetWidth, int targetHeight)
    {
        var from = source.Pixels;
        var pixels = new byte[targetWidth * targetHeight * 4];
        for (var top = 0; top < targetHeight; top++)
        {
            var (above, below, down) = Neighbours(top, targetHeight, source.Height);
            for (var left = 0; left < targetWidth; left++)
            {
                var (before, after, along) = Neighbours(left, targetWidth, source.Width);
                for (var part = 0; part < 4; part++)
                {
                    var upper = float.Lerp(At(from, before, above), At(from, after, above), along);
                    var lower = float.Lerp(At(from, before, below), At(from, after, below), along);
                    pixels[(top * targetWidth + left) * 4 + part] = (byte)MathF.Round(float.Lerp(upper, lower, down));

                    byte At(ReadOnlySpan<byte> bytes, int x, int y) => bytes[(y * source.Width + x) * 4 + part];
                }
            }
        }
        return new Texture(source.Name, targetWidth, targetHeight, pixels);
    }

    /// <summary>The same with the height that belongs to a width.</summary>
    public static Texture GetTexByTargetWidth(Texture source, int targetWidth) =>
        ScaleTexture(source, targetWidth, Math.Max(1, targetWidth * source.Height / source.Width));

    /// <summary>The two pixels between which the middle of a new one lies, and how far towards the second.</summary>
    private static (int First, int Second, float Share) Neighbours(int place, int size, int sourceSize)
    {
        var middle = Math.Clamp((place + 0.5f) * sourceSize / size - 0.5f, 0, sourceSize - 1);
        var first = (int)middle;
        return (first, Math.Min(first + 1, sourceSize - 1), middle - first);
    }
}
