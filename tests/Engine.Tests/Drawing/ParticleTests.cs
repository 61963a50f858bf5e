/*
 * Steps a scene by given times and counts the living particles of a system, to check bursts,
 * steady rate, restart and end.
 */
using Vexa.Engine.Drawing;

namespace Vexa.Engine.Tests.Drawing;

public class ParticleTests
{
    [Fact]
    public void A_system_starts_afresh_when_shown_again_and_ends_after_its_last_particle()
    {
        using var scene = new Scene();
        var system = scene.Add("Effect").Add<Particles>();
        (system.Burst, system.Rate, system.Length, system.Life) = (3, 10, 0.5f, 0.25f);
        scene.StepSeconds(0.1);
        // The burst of 3 plus 0.1 s at 10 a second make 4.
        Assert.Equal(4, system.Count);

        system.Node.Active = false;
        system.Node.Active = true;
        Assert.Equal(0, system.Count);
        scene.StepSeconds(0.1);
        Assert.Equal(4, system.Count);

        scene.StepSeconds(0.5);
        // At 0.6 s emission is over, but particles born after 0.35 s still live.
        Assert.NotEqual(0, system.Count);
        scene.StepSeconds(0.2);
        // The last can live until 0.5 + 0.25 = 0.75 s, and 0.8 s have passed.
        Assert.Equal(0, system.Count);
    }

    [Fact]
    public void A_looping_system_bursts_at_the_start_of_each_round()
    {
        using var scene = new Scene();
        var system = scene.Add("Effect").Add<Particles>();
        (system.IsLooping, system.Burst, system.Length, system.Life) = (true, 5, 0.5f, 100);

        scene.StepSeconds(1.4);

        // Rounds begin at 0, 0.5 and 1 s, and the long life keeps all 3 * 5.
        Assert.Equal(15, system.Count);
    }
}
