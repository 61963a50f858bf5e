namespace Vexa.Game.Actors;

public static class BezierUtils
{
    /// <summary>So many points along a curve that is drawn towards its middle; the last one is the end, the start is left out.</summary>
    public static Vector2[] GetBeizerList(Vector2 start, Vector2 middle, Vector2 end, int count)
    {
        var points = new Vector2[count];
        for (var i = 0; i < count; i++)
        {
            var share = (i + 1) / (float)count;
            points[i] = (1 - share) * (1 - share) * start + 2 * (1 - share) * share * middle + share * share * end;
        }
        return points;
    }
}
