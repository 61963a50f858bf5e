namespace Vexa.Engine.Drawing;

/// <summary>A look that many renderers share. Their own effect values win over the material's.</summary>
public sealed class Material : IAsset
{
    /// <summary>Takes the colour out of a picture: for what cannot be used now.</summary>
    public static readonly Material Grey = new("Grey", ("_HsvSaturation", 0));

    /// <summary>Adds light instead of painting over.</summary>
    public static readonly Material Glow = new("Glow") { IsAdditive = true };

    /// <summary>A band of light can run over the picture.</summary>
    public static readonly Material Shine = new("Shine", ("_ShineLocation", 0));

    /// <summary>Hue, saturation and brightness can be moved.</summary>
    public static readonly Material Hue = new("Hue", ("_HsvShift", 0), ("_HsvSaturation", 1), ("_HsvBright", 1));

    private static readonly Material[] All = [Grey, Glow, Shine, Hue];

    private static readonly EffectValues none;

    private readonly EffectValues values;

    public Material(string name, params ReadOnlySpan<(string Name, float Value)> values)
    {
        Name = name;
        foreach (var (key, value) in values)
            this.values.Set(key, value);
    }

    public string Name { get; }

    public bool IsAdditive { get; init; }

    public ref readonly EffectValues Values => ref values;

    /// <summary>The engine's own material of that name; none when there is none.</summary>
    public static Material? Find(string name) => Array.Find(All, material => material.Name == name);

    /// <summary>The tint and the effects of something that may have a material and values of its own.</summary>
    internal static Colour Look(Material? material, EffectValues[]? values, out Effects effects)
    {
        ref readonly var own = ref values is null ? ref none : ref values[0];
        if (material is null)
        {
            effects = own.Effects;
            return own.Tint;
        }
        if (own.AreNone)
        {
            effects = material.values.Effects with { IsAdditive = material.IsAdditive };
            return material.values.Tint;
        }
        var merged = own.Over(material.values);
        effects = merged.Effects with { IsAdditive = material.IsAdditive };
        return merged.Tint;
    }

    public override string ToString() => $"Material '{Name}'";
}
