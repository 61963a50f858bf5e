/*
 * Typed holders over ResExpandBase: each casts the loaded asset to its own kind and hands the base
 * two actions, one that puts it on a component and one that empties the component again. SetRes
 * goes through Show, which returns false when there is no asset or the component is gone, and
 * otherwise keeps the emptying action under the caller until RecoverRes runs it.
 */
using System.Numerics;
using Vexa.Engine;
using Vexa.Engine.Drawing;
using Vexa.Engine.Sound;
using Vexa.Engine.UI;

namespace CManager;

/// <summary>Holds a sound.</summary>
public sealed class ResAudioExpand : ResExpandBase
{
    public SoundClip? audioClip => obj as SoundClip;

    public string? GetClipName() => audioClip?.Name;
    public float GetClipLength() => (float)(audioClip?.Length ?? 0);

    public bool SetRes(Base refObj, SoundSource audioSource) =>
        Show(refObj, audioSource, source => source.Clip = audioClip, static source => source.Clip = null);
}

/// <summary>Holds a sprite.</summary>
public sealed class ResSpriteExpand : ResExpandBase
{
    /// <summary>
    /// Goes through the obj below, which looks in the record for the name up to its first dot:
    /// "icon.a.png" gives "icon".
    /// </summary>
    public Sprite? sprite => obj as Sprite;

    /// <summary>The sprite that bears the name of its file.</summary>
    public override IAsset? obj => Record?[Record.Name.Split('.')[0]];

    /// <summary>
    /// Size of the whole texture, which can be larger than the sprite's own rectangle from
    /// GetSpriteWH; zero without a sprite.
    /// </summary>
    public Vector2 GetSpriteMainTextureWH() => sprite?.Texture.Size ?? default;
    public Rect GetSpriteWH() => sprite?.Pixels ?? default;

    public bool SetRes(Base refObj, SpriteView view) => Show(refObj, view, view => view.Sprite = sprite, static view => view.Sprite = null);

    /// <summary>
    /// Showing sets Sprite alone, but clearing empties OverrideSprite as well, since an override
    /// set elsewhere would otherwise stay on the image.
    /// </summary>
    public bool SetRes(Base refObj, Image image) =>
        Show(refObj, image, image => image.Sprite = sprite, static image => (image.Sprite, image.OverrideSprite) = (null, null));
}

/// <summary>Holds a picture.</summary>
public sealed class ResTexture2DExpand : ResExpandBase
{
    public Texture? tex => obj as Texture;

    public Vector2 GetTextureWH() => tex?.Size ?? default;

    public bool SetRes(Base refObj, Image image) => Show(refObj, image, image => image.Texture = tex, static image => image.Texture = null);
}

/// <summary>Holds the parts of a figure.</summary>
public sealed class ResMeshExpand : ResExpandBase
{
    public FigureData? mesh => obj as FigureData;

    public bool SetRes(Base refObj, Figure figure) => Show(refObj, figure, figure => figure.Data = mesh, static figure => figure.Data = null);
}

/// <summary>Holds a look.</summary>
public sealed class ResShaderExpand : ResExpandBase
{
    public Material? shader => obj as Material;

    public bool SetRes(Base refObj, Renderer renderer) =>
        Show(refObj, renderer, renderer => renderer.Material = shader, static renderer => renderer.Material = null);
}

/// <summary>Holds a film.</summary>
public sealed class ResVideoExpand : ResExpandBase
{
    public Movie? videoClip => obj as Movie;

    public bool SetRes(Base refObj, MoviePlayer player) => Show(refObj, player, player => player.Movie = videoClip, static player => player.Movie = null);
}
