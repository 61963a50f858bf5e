namespace Vexa.Engine.Drawing;

/// <summary>A component that shows something: it adds quads whenever a picture is made.</summary>
public interface IDrawable
{
    void Draw(in DrawContext context);

    /// <summary>The pictures that it shows as it stands.</summary>
    IEnumerable<Texture> Textures => [];
}
