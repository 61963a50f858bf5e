using System.Numerics;

namespace Vexa.Engine.Drawing;

/// <summary>
/// Changes the picture of the camera on its node before the next camera draws. An effect that the engine does not have
/// changes nothing.
/// </summary>
public sealed class CameraPass : Component
{
    /// <summary>Darkness round a point: "_DrakRange" (0 is day, 15 leaves a small light), "_Position" in the view, "_Aspect".</summary>
    public const string Darkness = "Custom/Camera/DrakEffect";

    /// <summary>Bright places glow: "intensity" and "threshold".</summary>
    public const string Bloom = "Bloom";

    /// <summary>Red and blue drift apart: "amount".</summary>
    public const string ColourShift = "ColourShift";

    private readonly List<PassValue> values = [];

    /// <summary>The effect's name.</summary>
    [Setting] public string Effect { get; set; } = "";

    internal IReadOnlyList<PassValue> Values => values;

    public void Set(string name, float value) => Set(name, new Vector4(value));

    public void Set(string name, Vector4 value)
    {
        values.RemoveAll(known => known.Name == name);
        values.Add(new PassValue(name, value));
    }

    public float Get(string name) => GetVector(name).X;

    internal Vector4 GetVector(string name) => values.Find(known => known.Name == name).Value;
}
