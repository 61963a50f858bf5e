using System.Runtime.InteropServices;
using SkiaSharp;

namespace Vexa.Engine.Drawing;

/// <summary>Writes pixels as picture files.</summary>
public static class PictureFile
{
    /// <summary>Packs opaque pixels, rows from the top, four bytes each.</summary>
    public static byte[] ToPng(byte[] pixels, int width, int height)
    {
        var pin = GCHandle.Alloc(pixels, GCHandleType.Pinned);
        try
        {
            using var image = SKImage.FromPixelCopy(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque), pin.AddrOfPinnedObject());
            using var data = image.Encode(SKEncodedImageFormat.Png, 100);
            return data.ToArray();
        }
        finally
        {
            pin.Free();
        }
    }
}
