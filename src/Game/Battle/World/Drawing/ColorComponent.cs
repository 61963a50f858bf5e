using System.Numerics;
using Vexa.Engine.Entities;

namespace Vexa.Game.Battle;

/// <summary>Tint, flash colour with its share, and two effect shares.</summary>
public struct ColorComponent : IAutoReset
{
    public Vector4 mainColor;
    public Vector4 lerpColor;
    public float _GhostBlend;
    public float _ChromAberrAmount;

    public void AutoReset() => this = new ColorComponent { mainColor = Vector4.One, lerpColor = new Vector4(1, 1, 1, 0) };
}
