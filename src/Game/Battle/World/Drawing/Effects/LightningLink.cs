/*
 * The caller passes the elapsed time and the points to UpdatePoints, which builds a new random way
 * once spreatDt has gone by and gives it to all lines. Jump adds the steps between two
 * neighbouring points. Until the next shape is due, the lines stay as they are, even if the points
 * have moved.
 */
using System.Runtime.InteropServices;
using Vexa.Engine.Drawing;

namespace Vexa.Game.Battle;

/// <summary>Draws lightning that jumps from point to point, and takes another shape every moment.</summary>
public sealed class LightningLink : Component
{
    private const int MostSteps = 5;

    private readonly List<Vector2> way = [];
    [NotCopied] private Line[] lines = [];
    private float mSpreat;

    /// <summary>Length of its steps and of what they stray, as a share of each way.</summary>
    [Setting] public float amplitude { get; set; } = 0.12f;

    /// <summary>Seconds from one shape to the next.</summary>
    [Setting] public float spreatDt { get; set; } = 0.2f;

    private static Chance Luck => Chance.Shared;

    public void Clear()
    {
        way.Clear();
        // A full timer lets the next UpdatePoints draw at once instead of after a whole interval.
        mSpreat = spreatDt;
        foreach (var line in lines)
            line.Clear();
    }

    public void UpdatePoints(float dt, IReadOnlyList<Vector2> points)
    {
        mSpreat += dt;
        if (mSpreat < spreatDt)
            return;
        mSpreat = 0;
        way.Clear();
        for (var i = 1; i < points.Count; i++)
            Jump(points[i - 1], points[i]);
        foreach (var line in lines)
            line.SetPoints(CollectionsMarshal.AsSpan(way));
    }

    protected override void OnCreated() => lines = [.. Node.GetAll<Line>()];

    protected override void OnShown() => Clear();

    private void Jump(Vector2 from, Vector2 to)
    {
        var distance = Vector2.Distance(from, to);
        // With no distance the stride would be 0, and the loop below would run through all its
        // steps on the spot.
        if (distance <= 0)
            return;
        // For a distance of 10 and an amplitude of 0.12 the stride lies between 0.6 and 3, and the
        // jitter on each axis goes up to two thirds of it.
        var stride = Luck.Between(0.5f, 2.5f) * distance * amplitude;
        var jitter = 2 * stride / 3;
        way.Add(from);
        var place = from;
        // Ends within one stride of the target or after MostSteps. The target is added in either
        // case, so the last piece may be longer than a stride.
        for (var i = 0; i < MostSteps && Vector2.Distance(place, to) >= stride; i++)
        {
            place += MathCommonFunction.Direction(to, place) * stride + new Vector2(Luck.Between(-jitter, jitter), Luck.Between(-jitter, jitter));
            way.Add(place);
        }
        way.Add(to);
    }
}
