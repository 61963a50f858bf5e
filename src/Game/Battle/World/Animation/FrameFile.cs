/*
 * Builds a Frame from the JSON of a baked set. Register ties this to the ending of frame files: a
 * load looks up the atlas at the same path without its last ending, then hands it to Read with the
 * bytes. Clips keep their order from the JSON, and their place there becomes the state number by
 * which entities ask for them.
 */
using System.Text.Json;
using Vexa.Engine.Drawing;

namespace Vexa.Game.Battle;

/// <summary>Reads a baked frame set; its sprites lie in the atlas of the same name.</summary>
public static class FrameFile
{
    /// <summary>Makes frame sets loadable as any other asset.</summary>
    public static void Register() => AssetDecoders.Register<Frame>(AssetEndings.Frames, static file => assets =>
        assets.Find(typeof(Atlas), Path.ChangeExtension(file.Path, null)) is Atlas atlas ? Read(file.Path, file.Bytes, atlas)
            : throw new FileNotFoundException($"{file.Path} has no atlas beside it."));

    public static Frame Read(string path, ReadOnlyMemory<byte> json, Atlas atlas)
    {
        using var file = JsonDocument.Parse(json);
        var layer = file.RootElement.GetProperty("layer").GetString();
        // The name must match in case; a layer that is null fails here as well.
        if (!Enum.TryParse<RenderLayer>(layer, out var rendererLayer))
            throw new InvalidDataException($"{path}: there is no render layer '{layer}'. There are: {string.Join(", ", Enum.GetNames<RenderLayer>())}.");
        // Everything is copied into arrays here, because the document is disposed on return and
        // its elements can't be read afterwards.
        return new Frame(rendererLayer, [.. file.RootElement.GetProperty("clips").EnumerateArray().Select(clip => new FrameClipInfo(
            clip.GetProperty("name").GetString()!, clip.GetProperty("loop").GetBoolean(), clip.GetProperty("during").GetSingle(),
            [.. clip.GetProperty("sprites").EnumerateArray().Select(sprite => Find(sprite.GetString()!))]))]);

        Sprite Find(string name) => atlas[name] ?? throw new InvalidDataException($"{path}: {atlas.Name} has no sprite '{name}'.");
    }
}
