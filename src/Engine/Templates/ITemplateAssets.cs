namespace Vexa.Engine;

/// <summary>Finds the sprites, sounds and other assets that templates name.</summary>
public interface ITemplateAssets
{
    /// <summary>The asset of that kind, or none when there is no such thing.</summary>
    IAsset? Find(Type kind, string path);
}
