using System.Numerics;

namespace Vexa.Engine.UI;

/// <summary>How scrolled content moves by itself: it glides on, follows the wheel and springs back from its ends.</summary>
internal sealed class ScrollMotion
{
    /// <summary>The share of its speed that is left after a second.</summary>
    private const float Friction = 0.1f;

    private const float SpringSeconds = 0.07f;
    private const float GlideSeconds = 0.06f;
    private const float Slowest = 4;

    private Vector2 velocity;
    private Vector2 ahead;
    private Vector2 former = new(float.NaN);

    public float Speed => velocity.Length();

    public bool IsGliding => ahead != Vector2.Zero;

    public void Stop() => velocity = ahead = Vector2.Zero;

    /// <summary>The content was moved by others, which is no speed of its own.</summary>
    public void Follow(Vector2 moved) => former += moved;

    /// <summary>Covers a distance smoothly.</summary>
    public void Glide(Vector2 distance)
    {
        velocity = Vector2.Zero;
        ahead += distance;
    }

    /// <summary>Replaces what is still to be covered.</summary>
    public void GlideTo(Vector2 distance)
    {
        velocity = Vector2.Zero;
        ahead = distance;
    }

    /// <summary>The more one pulls past the end, the less it gives.</summary>
    public static Vector2 Stretch(Vector2 over, Vector2 view) => new(Stretch(over.X, view.X), Stretch(over.Y, view.Y));

    public Vector2 Advance(Vector2 place, Vector2 least, Vector2 most, float seconds, bool isHeld, ScrollView view)
    {
        if (seconds <= 0)
            return place;
        if (isHeld)
        {
            if (!float.IsNaN(former.X))
                velocity = Vector2.Lerp(velocity, (place - former) / seconds, MathF.Min(1, seconds * 20));
            former = place;
            return place;
        }
        former = new Vector2(float.NaN);
        if (!view.HasInertia)
            velocity = Vector2.Zero;
        var next = place;
        for (var axis = 0; axis < 2; axis++)
            next[axis] = AdvanceOn(axis, place[axis], least[axis], most[axis], seconds, view.IsElastic);
        return next;
    }

    private static float Stretch(float over, float view) =>
        over == 0 || view <= 0 ? 0 : (1 - 1 / (MathF.Abs(over) * 0.55f / view + 1)) * view * MathF.Sign(over);

    private float AdvanceOn(int axis, float place, float least, float most, float seconds, bool isElastic)
    {
        var held = Math.Clamp(place, least, most);
        if (MathF.Abs(place - held) > 0.01f)
        {
            velocity[axis] = ahead[axis] = 0;
            var left = (place - held) * MathF.Exp(-seconds / SpringSeconds);
            return isElastic && MathF.Abs(left) > 0.5f ? held + left : held;
        }
        if (ahead[axis] != 0)
        {
            var part = MathF.Abs(ahead[axis]) < 0.5f ? ahead[axis] : ahead[axis] * (1 - MathF.Exp(-seconds / GlideSeconds));
            var reached = Math.Clamp(place + part, least, most);
            ahead[axis] = reached == place + part ? ahead[axis] - part : 0;
            return reached;
        }
        if (velocity[axis] == 0)
            return place;
        velocity[axis] *= MathF.Pow(Friction, seconds);
        if (MathF.Abs(velocity[axis]) < Slowest)
            velocity[axis] = 0;
        var next = place + velocity[axis] * seconds;
        return isElastic ? next : Math.Clamp(next, least, most);
    }
}
