using System.Numerics;

namespace Vexa.Engine.Drawing;

/// <summary>Throws out small sprites that fly, turn, grow or shrink and fade. Starts afresh whenever its node is shown.</summary>
public sealed class Particles : Renderer
{
    private readonly List<Particle> flying = [];
    private Chance chance = new(0);
    private double time;
    private double owed;
    private int lastNumber;

    /// <summary>Without one, particles are plain squares.</summary>
    [Setting] public Sprite? Sprite { get; set; }

    /// <summary>Seconds in which particles are thrown out, or after which a looping system starts again.</summary>
    [Setting] public float Length { get; set; } = 1;

    [Setting("looping")] public bool IsLooping { get; set; }

    /// <summary>Seconds before the first one.</summary>
    [Setting] public float Delay { get; set; }

    /// <summary>How many start at once, at the beginning of each round.</summary>
    [Setting] public int Burst { get; set; }

    /// <summary>How many follow in a second.</summary>
    [Setting] public float Rate { get; set; }

    /// <summary>Seconds that each one lives.</summary>
    [Setting] public Spread Life { get; set; } = 0.5f;

    /// <summary>Height in world units at the start.</summary>
    [Setting] public Spread Size { get; set; } = 0.3f;

    /// <summary>World units a second at the start.</summary>
    [Setting] public Spread Speed { get; set; } = 2;

    /// <summary>Degrees at the start, counter-clockwise.</summary>
    [Setting] public Spread Angle { get; set; }

    /// <summary>Degrees a second.</summary>
    [Setting] public Spread Spin { get; set; }

    /// <summary>The middle of the directions, in degrees from the node's right, counter-clockwise.</summary>
    [Setting] public float Direction { get; set; } = 90;

    /// <summary>How many degrees the directions cover.</summary>
    [Setting] public float Cone { get; set; } = 360;

    /// <summary>Particles start anywhere in a disc of this size.</summary>
    [Setting] public float Radius { get; set; }

    /// <summary>World units a second by which the speed downwards grows each second.</summary>
    [Setting] public float Gravity { get; set; }

    /// <summary>The share of the speed that is lost in a second.</summary>
    [Setting] public float Drag { get; set; }

    /// <summary>The size at the end, measured by that at the start.</summary>
    [Setting] public float EndSize { get; set; } = 1;

    /// <summary>The colour at the end; the renderer's own is the one at the start.</summary>
    [Setting] public Colour EndColour { get; set; } = Colour.Clear;

    /// <summary>Particles keep to the node when it moves; otherwise they stay behind in the world.</summary>
    [Setting("local")] public bool IsLocal { get; set; }

    public int Count => flying.Count;

    /// <summary>Starts from the beginning, with all systems below.</summary>
    public void Restart()
    {
        foreach (var system in Node.GetAll<Particles>())
            system.Begin();
    }

    /// <summary>Makes everything that is thrown out from now on larger or smaller, and its way with it.</summary>
    public void Scale(float by)
    {
        Size *= by;
        Speed *= by;
        Gravity *= by;
        Radius *= by;
    }

    protected override void OnCreated() => chance = new Chance(Scene.System<ParticleRunner>().NextSeed());

    protected override void OnShown()
    {
        Begin();
        Scene.System<ParticleRunner>().Add(this);
    }

    protected override void OnHidden() => Scene.System<ParticleRunner>().Remove(this);

    protected internal override void OnReset()
    {
        base.OnReset();
        Begin();
    }

    protected override void Draw(in DrawContext context)
    {
        var start = Look(out var effects);
        var end = EndColour * start.WithAlpha(1);
        var quad = context.NewQuad();
        quad.Effects = effects;
        if (Sprite is not null)
            (quad.Texture, quad.Region) = (Sprite.Texture, Sprite.Region);
        var shape = Sprite is null ? Vector2.One : Sprite.Size / Sprite.Size.Y;
        foreach (var particle in flying)
        {
            var share = particle.Age / particle.Life;
            var size = shape * particle.Size * float.Lerp(1, EndSize, share);
            var matrix = Matrix3x2.CreateRotation(float.DegreesToRadians(particle.Angle));
            matrix.Translation = particle.Place;
            quad.Corners = new Corners(Rect.FromCentre(Vector2.Zero, size)).Transform(IsLocal ? matrix * context.World : matrix);
            quad.Colour = Colour.Lerp(start, end, share).Fade(context.Alpha);
            quad.Owner = context.Owner + ((long)particle.Number << 32);
            context.List.Add(quad);
        }
    }

    internal void Advance(float seconds)
    {
        if (seconds <= 0)
            return;
        Move(seconds);
        var from = time - Delay;
        time += seconds;
        var until = time - Delay;
        if (IsLooping)
        {
            if (until > 0)
                Emit(Bursts(from, until) * Burst, Math.Min(until, seconds));
            return;
        }
        if (until > 0 && from < Length)
            Emit(from <= 0 ? Burst : 0, Math.Min(until, Length) - Math.Max(from, 0));
    }

    private void Begin()
    {
        flying.Clear();
        (time, owed) = (0, 0);
    }

    /// <summary>How many rounds of a looping system begin in a stretch of time.</summary>
    private int Bursts(double from, double until)
    {
        var length = Math.Max(Length, 0.01f);
        return (int)Math.Ceiling(until / length) - (from <= 0 ? 0 : (int)Math.Ceiling(from / length));
    }

    private void Emit(int atOnce, double seconds)
    {
        owed += Rate * seconds;
        var count = atOnce + (int)owed;
        owed -= (int)owed;
        var world = Node.WorldMatrix;
        for (; count > 0; count--)
        {
            var (sine, cosine) = MathF.SinCos(float.DegreesToRadians(Direction + (chance.Share() - 0.5f) * Cone));
            var place = chance.InDisc() * Radius;
            var speed = new Vector2(cosine, sine) * Speed.Pick(chance);
            flying.Add(new Particle
            {
                Place = IsLocal ? place : Vector2.Transform(place, world),
                Speed = IsLocal ? speed : Vector2.TransformNormal(speed, world),
                Size = Size.Pick(chance) * (IsLocal ? 1 : new Vector2(world.M21, world.M22).Length()),
                Angle = Angle.Pick(chance),
                Spin = Spin.Pick(chance),
                Life = MathF.Max(Life.Pick(chance), 0.01f),
                Number = ++lastNumber,
            });
        }
    }

    private void Move(float seconds)
    {
        var kept = MathF.Pow(1 - Math.Clamp(Drag, 0, 0.999f), seconds);
        for (var i = flying.Count - 1; i >= 0; i--)
        {
            var particle = flying[i];
            particle.Age += seconds;
            if (particle.Age >= particle.Life)
            {
                flying.RemoveAt(i);
                continue;
            }
            particle.Speed = particle.Speed * kept - new Vector2(0, Gravity * seconds);
            particle.Place += particle.Speed * seconds;
            particle.Angle += particle.Spin * seconds;
            flying[i] = particle;
        }
    }
}
