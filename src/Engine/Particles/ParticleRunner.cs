namespace Vexa.Engine.Drawing;

/// <summary>Moves all particles of a scene on, each by its own node's clock.</summary>
internal sealed class ParticleRunner : SceneSystem
{
    private readonly List<Particles> shown = [];
    private int lastSeed;

    /// <summary>Systems differ from each other, and yet each run of a scene repeats.</summary>
    public int NextSeed() => ++lastSeed;

    public void Add(Particles system) => shown.Add(system);

    public void Remove(Particles system) => shown.Remove(system);

    protected internal override void Join() => Scene.At(StepPhase.Particles, () =>
    {
        foreach (var system in shown)
            system.Advance(system.Clock.Step);
    });
}
