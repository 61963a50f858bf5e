using System.Numerics;
using Vexa.Engine;
using Vexa.Engine.Drawing;

namespace Common;

/// <summary>Makes all particles of a node larger or smaller, counted from how they were authored.</summary>
public sealed class ParticlesSize : Component
{
    [Setting] private float mGlowSize = 1;
    [NotCopied] private (Particles System, Spread Size, Spread Speed, float Gravity)[] particles = [];

    public void Set() => SetParticleSystems(mGlowSize);

    public void ScaleParticleSystem(float scale) => SetParticleSystems(scale);

    public void InitParticleSystems() =>
        particles = [.. Node.GetAll<Particles>().Select(static system => (system, system.Size, system.Speed, system.Gravity))];

    /// <summary>Systems that keep to the node grow with it, the others by themselves; all start again.</summary>
    public void SetParticleSystems(float scale)
    {
        if (particles.All(static entry => entry.System.IsLocal))
        {
            Node.Scale = new Vector2(scale);
            return;
        }
        foreach (var (system, size, speed, gravity) in particles)
        {
            if (system.Exists())
                (system.Size, system.Speed, system.Gravity) = (size * scale, speed * scale, gravity * scale);
        }
        Node.Active = false;
        Node.Active = true;
    }

    protected override void OnCreated() => InitParticleSystems();
}
