/*
 * Sets up four emitters that differ only in their values. Add places each one and makes it loop;
 * what a block does not set afterwards keeps the default of Particles.
 */
using Vexa.Engine;
using Vexa.Engine.Drawing;

namespace Vexa.Studio;

/// <summary>A fire, a fountain, a burst that comes again, and snow.</summary>
internal sealed class ParticleScene : IGalleryScene
{
    public string Name => "particles";

    public void Build(Scene scene)
    {
        Stage.AddCamera(scene);
        // Shrinks to a size of 0.15 and changes colour over each particle's life, and the glow
        // material goes with the soft sprite.
        var fire = Add(scene, -7, -2);
        fire.Sprite = Samples.Glow();
        fire.Material = Material.Glow;
        (fire.Colour, fire.EndColour) = (Colour.Parse("#FF7A2C70"), Colour.Parse("#FF3A1C20"));
        (fire.Rate, fire.Life, fire.Size, fire.EndSize) = (70, new Spread(0.3f, 1.1f), new Spread(0.8f, 1.3f), 0.15f);
        (fire.Cone, fire.Speed, fire.Radius) = (16, new Spread(2, 3.5f), 0.35f);

        // Gravity of 9 pulls the stars back down, and the spin runs both ways.
        var fountain = Add(scene, -2, -3);
        fountain.Sprite = Samples.Star();
        (fountain.Rate, fountain.Life, fountain.Speed, fountain.Gravity) = (30, 1.5f, new Spread(6, 8), 9);
        (fountain.Cone, fountain.Spin, fountain.Size) = (40, new Spread(-360, 360), new Spread(0.2f, 0.5f));

        // Sets a burst of 40 instead of a rate. It comes again because Add makes it loop, and a
        // life of 0.6 within a length of 0.7 lets one burst vanish before the next.
        var burst = Add(scene, 3, 0);
        (burst.Burst, burst.Length, burst.Speed, burst.Drag, burst.Life) = (40, 0.7f, new Spread(3, 5), 0.95f, 0.6f);
        (burst.Colour, burst.Size, burst.Angle) = (Colour.Parse("#46D9FF"), 0.15f, new Spread(0, 90));

        // The only one with a direction of its own: -90 sends the flakes down.
        var snow = Add(scene, 7, 4);
        snow.Sprite = Samples.Glow();
        (snow.Rate, snow.Life, snow.Speed, snow.Direction, snow.Cone) = (20, 5, new Spread(1, 2), -90, 20);
        (snow.Radius, snow.Size, snow.EndColour) = (1.5f, new Spread(0.1f, 0.3f), Colour.White);
    }

    private static Particles Add(Scene scene, float x, float y)
    {
        var particles = scene.Add("Particles").Add<Particles>();
        particles.Node.LocalPosition = new(x, y, 0);
        particles.IsLooping = true;
        return particles;
    }
}
