using Vexa.Engine.Drawing;

namespace Vexa.Engine;

/// <summary>
/// A puppet in the scene or in a window. It sorts as one; child nodes named like its mounts draw among its parts. An
/// animator at or above it moves it; without one it plays its first clip by itself.
/// </summary>
public sealed partial class Figure : Renderer, IDrawable
{
    private const string WeaponSlot = "weapon", RightWeaponSlot = "right_weapon";

    /// <summary>No part of a figure moves further from its ground point, in world units.</summary>
    private const float LongestReach = 5;
    private const float WorldUnit = 1 / Sprite.UnitsPerWorldUnit;

    private FigureData? data;
    private string skin = "";
    [NotCopied] private ClipPlayer? driver;
    [NotCopied] private ClipPlayer? ownPlayer;

    /// <summary>Bones, parts and clips. Another one takes all foreign parts off and lets the running clips go on.</summary>
    [Setting]
    public FigureData? Data
    {
        get => data;
        set
        {
            if (ReferenceEquals(data, value) || Refuses())
                return;
            data = value;
            (worn, placed) = (null, null);
            driver?.ExchangeClips();
            ownPlayer?.ExchangeClips();
        }
    }

    /// <summary>Other looks for some of the parts; an unknown one changes nothing.</summary>
    [Setting]
    public string Skin
    {
        get => skin;
        set
        {
            skin = value;
            Array.Clear(shownNames);
        }
    }

    /// <summary>What it holds in its hand, from any atlas.</summary>
    [Setting(Order = 1)]
    public Sprite? Weapon
    {
        get => PartIn(WeaponSlot)?.Sprite;
        set => PutIn(WeaponSlot, value is null ? null : new FigurePart(value, FigurePart.WeaponScale));
    }

    /// <summary>What it holds in its other hand.</summary>
    [Setting(Order = 1)]
    public Sprite? RightWeapon
    {
        get => PartIn(RightWeaponSlot)?.Sprite;
        set => PutIn(RightWeaponSlot, value is null ? null : new FigurePart(value, FigurePart.WeaponScale));
    }

    /// <summary>What it plays from its activation on when no animator moves it.</summary>
    [Setting("clip")] public string FirstClip { get; set; } = "";

    [Setting] public bool Looping { get; set; } = true;

    /// <summary>What moves this figure: its animator's player, or its own.</summary>
    public ClipPlayer Player => driver ?? (ownPlayer ??= new ClipPlayer(this) { Figure = this });

    IEnumerable<Texture> IDrawable.Textures => data?.Sprites?.Textures ?? [];

    internal FigureRig? Rig => data?.Rig;

    /// <summary>An animator takes over, or lets go.</summary>
    internal void DriveBy(ClipPlayer? player)
    {
        driver = player;
        if (player is not null)
            ownPlayer?.Sleep(keepsPose: false);
    }

    protected override void OnShown()
    {
        if (driver is not null)
            return;
        if (FirstClip.Length > 0 && !Player.IsAwaited)
            Player.Play(FirstClip, 0, 0, Looping, 0);
        Player.Wake("");
    }

    protected override void OnHidden() => ownPlayer?.Sleep(keepsPose: Node.IsActiveInTree);

    protected internal override void OnReset()
    {
        base.OnReset();
        ownPlayer?.Reset();
        Array.Clear(shownNames);
        if (IsShown)
            OnShown();
    }
}
