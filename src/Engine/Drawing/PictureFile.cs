using System.Runtime.InteropServices;
using SkiaSharp;

namespace Vexa.Engine.Drawing;

/// <summary>Writes pixels as picture files.</summary>
public static class PictureFile
{
    /// <summary>Packs opaque pixels, rows from the top, four bytes each.</summary>
    public static byte[] ToPng(byte[] pixels, int width, int height) => Encode(pixels, width, height, SKAlphaType.Opaque);

    /// <summary>The same for pixels of which some let through what lies behind.</summary>
    public static byte[] ToClearPng(byte[] pixels, int width, int height) => Encode(pixels, width, height, SKAlphaType.Unpremul);

    private static byte[] Encode(byte[] pixels, int width, int height, SKAlphaType alpha)
    {
        var pin = GCHandle.Alloc(pixels, GCHandleType.Pinned);
        try
        {
            using var image = SKImage.FromPixelCopy(new SKImageInfo(width, height, SKColorType.Rgba8888, alpha), pin.AddrOfPinnedObject());
            using var data = image.Encode(SKEncodedImageFormat.Png, 100);
            return data.ToArray();
        }
        finally
        {
            pin.Free();
        }
    }
}
