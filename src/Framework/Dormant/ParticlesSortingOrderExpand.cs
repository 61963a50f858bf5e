using Vexa.Engine;

namespace Common;

/// <summary>Short form for nodes that may not carry the component yet.</summary>
public static class ParticlesSortingOrderExpand
{
    public static void SetParticleSystemOrder(this Node obj, int order) => obj.GetOrAdd<ParticlesSortingOrder>().SetOrder(order);
}
