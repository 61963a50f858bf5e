using System.Collections.Immutable;
using System.Numerics;

namespace Vexa.Engine;

/// <summary>A puppet: bones that carry slots, slots that show parts, and the clips that move them.</summary>
/// <remarks>Lengths are canvas units, 100 to a world unit, y upward, from the point between the feet.</remarks>
public sealed record FigureData : IAsset
{
    private FigureRig? rig;

    public required string Name { get; init; }

    /// <summary>Asset path of the atlas that holds the parts.</summary>
    public required string Atlas { get; init; }

    /// <summary>Parents stand before their children.</summary>
    public ImmutableArray<FigureBone> Bones { get; init; } = [];

    /// <summary>In drawing order, the rearmost first.</summary>
    public ImmutableArray<FigureSlot> Slots { get; init; } = [];

    public ImmutableArray<FigureSkin> Skins { get; init; } = [];
    public ImmutableArray<FigureMount> Mounts { get; init; } = [];
    public ImmutableArray<Clip> Clips { get; init; } = [];

    /// <summary>The weapons that it usually holds; whoever shows it puts them into its hands.</summary>
    public ImmutableArray<FigureHeld> Held { get; init; } = [];

    /// <summary>The atlas itself; whoever loads the figure puts it in.</summary>
    public Drawing.Atlas? Sprites { get; init; }

    /// <summary>Bones, slots and clips by name.</summary>
    internal FigureRig Rig => rig ??= new FigureRig(this);

    /// <summary>The clip of that name; none when there is none.</summary>
    public Clip? FindClip(string name) => Rig.FindClip(name);

    /// <summary>The sprite that shows a part under a skin; an unknown skin changes nothing.</summary>
    public string SpriteOf(string part, string? skin)
    {
        foreach (var worn in Skins)
            if (worn.Name == skin && worn.Sprites.TryGetValue(part, out var sprite))
                return sprite;
        return part;
    }
}

/// <summary>A joint at its place from the parent bone; at rest it is neither turned nor scaled.</summary>
/// <param name="Parent">Index of the parent bone, -1 for the root.</param>
public sealed record FigureBone(string Name, int Parent, Vector2 Position);

/// <summary>A place in the drawing order that shows one part, the sprite's pivot on the bone.</summary>
/// <param name="Part">What it shows at rest; none leaves it empty.</param>
public sealed record FigureSlot(string Name, int Bone, string? Part);

/// <summary>Other sprites for some of the parts.</summary>
public sealed record FigureSkin(string Name, ImmutableDictionary<string, string> Sprites);

/// <summary>A named node on a bone that other objects can be hung on.</summary>
/// <param name="Order">How many slots lie behind what hangs here.</param>
public sealed record FigureMount(string Name, int Bone, int Order);

/// <summary>A weapon's sprite and the slot that it belongs into.</summary>
public sealed record FigureHeld(string Slot, string Sprite);
