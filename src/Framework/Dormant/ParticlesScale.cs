using System.Numerics;
using Vexa.Engine;
using Vexa.Engine.Drawing;

namespace Common;

/// <summary>Scales the node of each particle system below, whatever the nodes above do.</summary>
public sealed class ParticlesScale : Component
{
    [Setting] private float psScaleFloat = 0.5f;

    public void Set(float scale)
    {
        psScaleFloat = scale;
        Set();
    }

    public void Set()
    {
        foreach (var system in Node.GetAll<Particles>(includeHidden: false))
            system.Node.Scale = new Vector2(psScaleFloat);
    }
}
