/*
 * Keeps copies of a renderer's quads and draws them again, paler with age. Each draw first drops
 * the images that are too old, then takes a new one from the former list if it is due, then adds a
 * ghost for every quad still kept. The quads of all images lie in one list, oldest first, and the
 * queue tells how many belong to each, so both must change together.
 */
namespace Vexa.Engine.Drawing;

/// <summary>Leaves fading copies of the renderer on its node, or on the nearest above, wherever it has just been.</summary>
public sealed class AfterImages : Component, IDrawable
{
    private readonly List<Quad> quads = [];
    private readonly Queue<(double Time, int Quads)> images = new();
    private double lastTime = double.NegativeInfinity;

    /// <summary>Whether new ones appear; those already there fade out either way.</summary>
    [Setting("leaving")] public bool IsLeaving { get; set; } = true;

    /// <summary>Seconds from one to the next.</summary>
    [Setting] public float Interval { get; set; } = 0.06f;

    /// <summary>Seconds until one has faded.</summary>
    [Setting] public float Life { get; set; } = 0.3f;

    [Setting] public Colour Colour { get; set; } = Colour.Parse("#46D9FF99");

    public void Clear()
    {
        quads.Clear();
        images.Clear();
        lastTime = double.NegativeInfinity;
    }

    void IDrawable.Draw(in DrawContext context)
    {
        var now = Clock.Now;
        // Dropping these first also keeps the share left, worked out below, above zero for the
        // older images that remain.
        while (images.TryPeek(out var oldest) && now - oldest.Time >= Life)
            quads.RemoveRange(0, images.Dequeue().Quads);
        if (IsLeaving && now - lastTime >= Interval)
            Take(context.Former, now);
        var next = 0;
        foreach (var (time, count) in images)
        {
            var rest = 1 - (float)((now - time) / Life);
            for (var end = next + count; next < end; next++)
                context.List.Add(Ghost(quads[next], rest, context));
        }
    }

    protected override void OnShown() => Clear();

    protected internal override void OnReset() => Clear();

    /// <summary>
    /// Without a renderer nothing is stored and lastTime stays, so the next draw tries again.
    /// </summary>
    private void Take(DrawList former, double now)
    {
        if (Node.GetAbove<Renderer>() is not { } source)
            return;
        var before = quads.Count;
        foreach (ref readonly var quad in former.Quads)
        {
            if ((int)quad.Owner == source.Id)
                quads.Add(quad);
        }
        images.Enqueue((now, quads.Count - before));
        lastTime = now;
    }

    /// <summary>
    /// Works on a copy, so the stored quad keeps its own colour for the next draw. Owner 0 keeps
    /// Blending from seeking a former place for the ghost.
    /// </summary>
    private Quad Ghost(Quad quad, float rest, in DrawContext context)
    {
        // With A at 153, half of Life gone and a context Alpha of 1, this fades by 0.5 * 1 * 0.6 =
        // 0.3. The Cover keeps its fixed A of 200, so the A of Colour acts only here.
        quad.Colour = quad.Colour.Fade(rest * context.Alpha * Colour.A / 255f);
        quad.Effects.Cover = Colour with { A = 200 };
        (quad.Clip, quad.Round) = (context.Clip, context.Round);
        (quad.Layer, quad.Order, quad.Place, quad.Owner) = (context.Layer, context.Order, context.Place, 0);
        quad.Depth = context.IsInCanvas ? 0 : context.Depth + 0.01f;
        return quad;
    }
}
