using System.Numerics;
using System.Runtime.CompilerServices;

namespace Vexa.Engine.Drawing;

/// <summary>The named values that change the look of a material or of one renderer. An unknown name does nothing.</summary>
public struct EffectValues
{
    private static readonly (string Name, Vector4 Neutral)[] Known =
    [
        ("_Color", Vector4.One),
        ("_MainColor", Vector4.One),
        ("_Alpha", Vector4.One),
        ("_Black", Vector4.UnitW),
        ("_LerpColor", new Vector4(1, 1, 1, 0)),
        ("_GhostBlend", default),
        ("_ChromAberrAmount", default),
        ("_HitEffectBlend", default),
        ("_ColorRampBlend", default),
        ("_ColorChangeTolerance", Vector4.One),
        ("_ColorChangeNewCol", Vector4.One),
        ("_ShineLocation", default),
        ("_HsvShift", default),
        ("_HsvSaturation", Vector4.One),
        ("_HsvBright", Vector4.One),
    ];

    private static readonly Dictionary<string, int> Indices =
        Enumerable.Range(0, Known.Length).ToDictionary(static index => Known[index].Name, StringComparer.Ordinal);

    private Slots slots;
    private int given;
    private Effects effects;
    private Colour tint;

    private enum Value
    {
        Color, MainColor, Alpha, Black, LerpColor, GhostBlend, ChromAberrAmount, HitEffectBlend, ColorRampBlend,
        ColorChangeTolerance, ColorChangeNewCol, ShineLocation, HsvShift, HsvSaturation, HsvBright,
    }

    /// <summary>No name was given a value.</summary>
    public readonly bool AreNone => given == 0;

    /// <summary>The colour to multiply a quad's own colour with.</summary>
    public readonly Colour Tint => given == 0 ? Colour.White : tint;

    /// <summary>The effects for a quad.</summary>
    public readonly Effects Effects => effects;

    /// <summary>Whether this name was given a value.</summary>
    public readonly bool Has(string name) => Find(name) is >= 0 and var index && (given & 1 << index) != 0;

    public void Set(string name, float value) => Set(name, new Vector4(value));

    public void Set(string name, Colour colour) => Set(name, colour.ToParts());

    public void Set(string name, Vector4 value)
    {
        var index = Find(name);
        if (index < 0)
            return;
        slots[index] = value;
        given |= 1 << index;
        Pack();
    }

    /// <summary>The first number of a value; what changes nothing when it was never set, 0 for an unknown name.</summary>
    public readonly float Get(string name) => GetVector(name).X;

    public readonly Vector4 GetVector(string name) => Find(name) is >= 0 and var index ? Read((Value)index) : default;

    /// <summary>Takes all values back.</summary>
    public void Clear() => this = default;

    /// <summary>These values, and for names without one those of a material.</summary>
    public readonly EffectValues Over(in EffectValues material)
    {
        if (given == 0)
            return material;
        if (material.given == 0)
            return this;
        var merged = this;
        for (var i = 0; i < Known.Length; i++)
        {
            if ((given & 1 << i) == 0)
                merged.slots[i] = material.slots[i];
        }
        merged.given |= material.given;
        merged.Pack();
        return merged;
    }

    private static int Find(string name) => Indices.GetValueOrDefault(name, -1);

    /// <summary>Without a share in the picture the colour does not matter: all zeros mean "no effect".</summary>
    private static Colour ToLayer(Vector4 value) => value.W <= 0 ? default : Colour.FromParts(value);

    private static byte ToSigned(float value) => (byte)(sbyte)MathF.Round(Math.Clamp(value, -1, 1) * 127);

    private readonly Vector4 Read(Value value) => (given & 1 << (int)value) != 0 ? slots[(int)value] : Known[(int)value].Neutral;

    private void Pack()
    {
        var colour = Read(Value.Color) * Read(Value.MainColor);
        colour.W *= Read(Value.Alpha).X;
        tint = Colour.FromParts(colour);
        var swap = Read(Value.ColorChangeNewCol);
        swap.W = 1 - Read(Value.ColorChangeTolerance).X;
        var turn = Read(Value.HsvShift).X / 360;
        effects = new Effects
        {
            Dark = Colour.FromParts(Read(Value.Black)) with { A = 0 },
            Cover = ToLayer(Read(Value.LerpColor)),
            Swap = ToLayer(swap),
            Marks = Colour.FromParts(
                Read(Value.GhostBlend).X, Read(Value.ChromAberrAmount).X, Read(Value.HitEffectBlend).X, Read(Value.ColorRampBlend).X),
            Shift = new Colour(
                ToSigned((turn - MathF.Round(turn)) * 2), ToSigned(Read(Value.HsvSaturation).X - 1),
                ToSigned(Read(Value.HsvBright).X - 1), ToSigned(Read(Value.ShineLocation).X)),
        };
    }

    [InlineArray(15)]
    private struct Slots
    {
        private Vector4 first;
    }
}
