using Vexa.Engine;

namespace Common;

/// <summary>Short form for nodes that may not carry the component yet.</summary>
public static class ParticlesSizeExpand
{
    public static void SetParticleSystemScale(this Node obj, float scale) => obj.GetOrAdd<ParticlesSize>().SetParticleSystems(scale);
}
