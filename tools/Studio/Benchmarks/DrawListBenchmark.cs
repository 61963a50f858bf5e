/*
 * Fills an array with sprites from a fixed seed, then times two kinds of frame over it. Both kinds
 * move every sprite and rebuild the draw list through Build, sort the list and hand it to the same
 * Picture. The blended kind first swaps the two lists, so that the quads of the frame before can
 * be compared with the new ones. Array and lists carry over between frames, so the second
 * measurement goes on from where the first one ended.
 */
using System.Numerics;
using Vexa.Engine.Drawing;

namespace Vexa.Studio;

/// <summary>
/// 10,000 moving, turning, tinted sprites from 20 textures in mixed layers: from their places to vertices that lie ready for
/// the graphics card.
/// </summary>
internal sealed class DrawListBenchmark : IBenchmark
{
    private const int Sprites = 10_000;
    private const int Textures = 20;

    private readonly Moving[] moving = new Moving[Sprites];
    private readonly Picture picture = new();
    private readonly Blending blending = new();
    private DrawList list = new();
    private DrawList former = new();

    public string Name => "drawlist";

    public void Run(BenchmarkReport report)
    {
        var random = new Random(1);
        var sprites = Enumerable.Range(0, Textures).Select(static number => new Sprite(new Texture($"Sheet {number}", 64, 64))).ToArray();
        for (var i = 0; i < Sprites; i++)
        {
            // Places reach from -9 to 9 across and from -4.5 to 4.5 upwards, layers from 0 to 14.
            // Turn lies between -0.5 and 0.5, so sprites go both ways.
            moving[i] = new Moving(
                sprites[random.Next(Textures)], new Vector2(random.NextSingle() * 18 - 9, random.NextSingle() * 9 - 4.5f),
                random.NextSingle() * 6, random.NextSingle() - 0.5f, random.Next(15), Colour.FromParts(random.NextSingle(), 1, random.NextSingle()));
        }
        report.Measure(MakeFrame);
        report.Measure(MakeBlendedFrame, variant: "blended");
        foreach (var sprite in sprites)
            sprite.Texture.Dispose();
    }

    private void MakeFrame()
    {
        Build();
        list.Sort();
        picture.Fill(list);
    }

    /// <summary>The same for a picture between two steps.</summary>
    private void MakeBlendedFrame()
    {
        (list, former) = (former, list);
        // Build clears only the list that the swap has just brought forward; the last frame's
        // quads stay whole in the other one until Compare has read them.
        Build();
        list.Sort();
        blending.Compare(list, former);
        picture.Fill(list, former, blending, 0.5f);
    }

    private void Build()
    {
        list.Clear();
        for (var i = 0; i < moving.Length; i++)
        {
            // By reference, because Moving is a struct: changes to a copy would be lost and the
            // sprites would stand still.
            ref var one = ref moving[i];
            one.Angle += one.Turn * 0.02f;
            one.Place += new Vector2(one.Turn * 0.01f, 0);
            var matrix = Matrix3x2.CreateRotation(one.Angle);
            matrix.Translation = one.Place;
            // Owner runs from -1 to -10,000, one number for each sprite and the same in every
            // frame. Layer 14 gives a depth of -7.
            list.Add(new Quad
            {
                Corners = new Corners(new Rect(-0.32f, -0.32f, 0.64f, 0.64f)).Transform(matrix),
                Region = one.Sprite.Region,
                Texture = one.Sprite.Texture,
                Colour = one.Colour,
                Depth = -0.5f * one.Layer,
                Owner = -1 - i,
            });
        }
    }

    private record struct Moving(Sprite Sprite, Vector2 Place, float Angle, float Turn, int Layer, Colour Colour);
}
