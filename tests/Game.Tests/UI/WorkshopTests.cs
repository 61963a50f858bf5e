/*
 * Checks tools that work on a scene or on plain numbers: evenly spaced curves and the sheet that
 * sums them up, the cutting of a path into triangles, and two ways to write the screen to a file.
 * Each test has its own headless host, with a run of the game begun on it before the test and
 * ended before the host is disposed of.
 */
using System.Numerics;
using SkiaSharp;
using Vexa.Engine;
using Vexa.Engine.Drawing;
using Vexa.Engine.Hosts;
using Vexa.Framework;
using Vexa.Game.Lobby;

namespace Vexa.Game.Tests.UI;

/// <summary>What developers use in scenes of their own.</summary>
public sealed class WorkshopTests : IDisposable
{
    private readonly HeadlessHost host = new();

    public WorkshopTests() => GameRun.Begin(host);

    public void Dispose()
    {
        GameRun.End();
        host.Dispose();
    }

    /// <summary>
    /// `step` is the number of values, not the distance between them: five from 0 to 100 lie 25
    /// apart. Whole numbers are rounded from 0, 1.25, 2.5, 3.75 and 5, and the half goes down to 2.
    /// </summary>
    [Theory]
    [InlineData(100, false, "0 25 50 75 100")]
    [InlineData(5, true, "0 1 2 4 5")]
    public void A_curve_becomes_numbers(float most, bool isWhole, string expected)
    {
        var data = new NumberCalData { maxValue = most, step = 5, isIntType = isWhole };
        NumberCal.GenerateArray(data);
        Assert.Equal(expected, isWhole ? string.Join(' ', data.generatedIntArray) : string.Join(' ', data.generatedFloatArray));
        // Only one of the two arrays may be filled, so their lengths add up to five.
        Assert.Equal(5, data.generatedIntArray.Length + data.generatedFloatArray.Length);
    }

    [Fact]
    public void What_monsters_need_follows_from_what_players_have()
    {
        var sheet = new NumberCal();
        sheet.playerAttr.Add(new() { maxValue = 10, step = 3 });
        sheet.monsterAttr.AddRange([new() { attrType = 2, maxValue = 4, step = 3 }, new() { attrType = 3, minValue = 20, maxValue = 20, step = 3 }]);
        sheet.GenerateAllArrays();
        // The players' values are 0, 5, 10; the monsters' are 0, 2, 4 and a constant 20. Monsters'
        // sum less players' gives 20, then 20 + 2 - 5 = 17, then 20 + 4 - 10 = 14. Minimum and
        // maximum hold the first and last value, so here the minimum is the larger.
        Assert.Equal((20, 17, 14), (sheet.finishData!.curve.At(0), sheet.finishData.curve.At(1), sheet.finishData.curve.At(2)));
        Assert.Equal((20, 14, 3), (sheet.finishData.minValue, sheet.finishData.maxValue, sheet.finishData.step));
    }

    /// <summary>
    /// The first path is a 4 by 4 square with a notch of 4 * 3 / 2 = 6, which leaves 10. The second
    /// runs the other way round, and the last repeats its first point at the end; neither may
    /// change the result.
    /// </summary>
    [Theory]
    [InlineData("0 0, 4 0, 4 4, 2 1, 0 4", 10)]
    [InlineData("0 4, 2 1, 4 4, 4 0, 0 0", 10)]
    [InlineData("0 0, 2 0, 2 2, 0 2", 4)]
    [InlineData("0 0, 2 0, 2 2, 0 2, 0 0", 4)]
    public void Triangles_fill_exactly_the_area_inside_a_path(string path, float area)
    {
        var points = path.Split(", ").Select(static point => point.Split(' ')).Select(static point => new Vector2(int.Parse(point[0]), int.Parse(point[1]))).ToArray();
        var front = PathToMesh.Triangulate(points);
        // A path of n different corners makes n - 2 triangles: five corners give three, or nine
        // indices.
        Assert.Equal((points.Distinct().Count() - 2) * 3, front.Length);
        // The areas carry a sign, so a triangle wound the wrong way would be subtracted and spoil
        // the sum.
        Assert.Equal(area, front.Chunk(3).Sum(corners => Vector2.Cross(points[corners[1]] - points[corners[0]], points[corners[2]] - points[corners[0]]) / 2), 0.001f);
        Assert.Equal(front.Chunk(3).SelectMany(Enumerable.Reverse), PathToMesh.Triangulate(points, renderFront: false));
    }

    [Fact]
    public void A_picture_of_one_camera_is_clear_where_nothing_is_drawn()
    {
        var camera = host.Scene.Add("Camera").Add<Camera>();
        var view = host.Scene.Add("Square").Add<SpriteView>();
        view.Sprite = new Sprite(new Texture("red", 1, 1, [255, 0, 0, 255]), 1 / Sprite.UnitsPerWorldUnit);
        view.Colour = new Colour(255, 255, 255, 128);
        view.Node.Scale = new Vector2(4);
        host.Step();
        var file = FileSystem.PersistentDataPath + "/picture.png";
        CaptureScreenshot.CaptureTransparentScreenshot(camera, 40, 20, file);
        using var picture = SKBitmap.Decode(file);
        Assert.Equal((40, 20, new SKColor(0, 0, 0, 0)), (picture.Width, picture.Height, picture.GetPixel(0, 0)));
        // Red stays at 255 although the square is half transparent: the file keeps colour and
        // alpha apart instead of darkening one by the other.
        var middle = picture.GetPixel(20, 10);
        Assert.Equal((255f, 0f, 128f), (middle.Red, middle.Green, middle.Alpha));
    }

    [Fact]
    public void The_screen_is_kept_each_time_somebody_asks()
    {
        var trigger = host.Scene.Add("Trigger").Add<TriggerCapture>();
        host.Step(3);
        // Switching the node off and on asks for a second picture. Names are compared by their
        // first twelve characters, so the rest of them is free.
        trigger.Node.Active = false;
        trigger.Node.Active = true;
        host.Step(3);
        Assert.Equal(["screenshot_1", "screenshot_3"], Directory.GetFiles(FileSystem.PersistentDataPath + "/Screenshots").Order().Select(static file => Path.GetFileName(file)[..12]));
    }
}
