/*
 * Runs a camera's full-picture effects on the painted light. Apply looks the effect up by name,
 * copies the picture and calls the effect for each pixel, which reads the copy through
 * PaintedPicture and returns the new colour. Results are held between 0 and 1 and made opaque.
 */
using System.Numerics;

namespace Vexa.Engine.Drawing;

/// <summary>Camera passes without a graphics card: the same steps as in the shaders of their names.</summary>
internal static class SoftwarePasses
{
    private delegate Vector3 Effect(PaintedPicture picture, Vector2 place, CameraPass pass);

    private static readonly Dictionary<string, Effect> Effects = new()
    {
        [CameraPass.Darkness] = Darken,
        [CameraPass.Bloom] = Bloom,
        [CameraPass.ColourShift] = ShiftColours,
    };

    /// <summary>Changes a painted picture; an unknown effect leaves it as it is.</summary>
    public static void Apply(CameraPass pass, Vector4[] light, int width, int height)
    {
        if (!Effects.TryGetValue(pass.Effect, out var effect))
            return;
        // Effects read neighbouring pixels while other rows are being written, so they need an
        // unchanged copy.
        var before = new PaintedPicture([.. light], width, height);
        Parallel.For(0, height, row =>
        {
            for (var x = 0; x < width; x++)
            {
                // The pixel's centre, with y turned upwards: row 0 of 2 gives 0.75, which
                // PaintedPicture.Read turns back into exactly row 0.
                var place = new Vector2((x + 0.5f) / width, 1 - (row + 0.5f) / height);
                light[row * width + x] = new Vector4(Vector3.Clamp(effect(before, place, pass), Vector3.Zero, Vector3.One), 1);
            }
        });
    }

    private static Vector3 Darken(PaintedPicture picture, Vector2 place, CameraPass pass)
    {
        var way = place - pass.GetVector("_Position").AsVector2();
        var away = new Vector2(way.X * pass.Get("_Aspect"), way.Y).Length();
        // Darkness begins where distance times range passes about 1.6 (0.35 / 0.22) and is full at
        // about 6.1.
        var dark = PixelEffects.SmoothStep(0, 1, away * pass.Get("_DrakRange") * 0.22f - 0.35f);
        return Vector3.Lerp(picture.Read(place), new Vector3(0.05f, 0.03f, 0.1f), dark * 0.94f);
    }

    private static Vector3 Bloom(PaintedPicture picture, Vector2 place, CameraPass pass)
    {
        const int samples = 64;
        var threshold = new Vector3(pass.Get("threshold"));
        var spill = Vector3.Zero;
        for (var i = 0; i < samples; i++)
        {
            // Turning by the golden angle, with the root of the share as radius, spreads the
            // samples evenly over a disc.
            var (sine, cosine) = MathF.SinCos(i * 2.39996f);
            var share = (i + 0.5f) / samples;
            var reach = 0.06f * MathF.Sqrt(share);
            spill += Vector3.Max(picture.Read(place + new Vector2(cosine / picture.Aspect, sine) * reach) - threshold, Vector3.Zero) * (1 - share);
        }
        // The weights average 0.5, so an even excess over the threshold is added four times over
        // at intensity 1.
        return picture.Read(place) + spill / samples * pass.Get("intensity") * 8;
    }

    private static Vector3 ShiftColours(PaintedPicture picture, Vector2 place, CameraPass pass)
    {
        // Nothing drifts at the centre; at amount 1 the side edges drift by 0.01 of the width, red
        // read further out and blue further in.
        var drift = (place - new Vector2(0.5f)) * pass.Get("amount") * 0.02f;
        return new Vector3(picture.Read(place + drift).X, picture.Read(place).Y, picture.Read(place - drift).Z);
    }
}
