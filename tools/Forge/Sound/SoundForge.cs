/*
 * Bakes the texts below the content folder's Sound folder, each into an .ogg at the same relative
 * path, and lets Stamps skip those whose text is unchanged and whose output still exists.
 */
namespace Vexa.Forge;

/// <summary>Renders sound texts to Ogg files at the same paths.</summary>
public static class SoundForge
{
    public static void Bake(string contentFolder, string outputFolder)
    {
        var source = Path.Combine(contentFolder, "Sound");
        if (!Directory.Exists(source))
            return;
        using var stamps = new Stamps(outputFolder, "sound", version: 5);
        Workshop.MakeAll(Directory.GetFiles(source, "*.sound", SearchOption.AllDirectories), text =>
        {
            var name = Path.ChangeExtension(Path.GetRelativePath(contentFolder, text), ".ogg");
            stamps.Refresh(name, [text], () =>
            {
                var target = Path.Combine(outputFolder, name);
                var sound = new SoundText(text);
                OggFile.Write(target, Mixdown.Of(sound), sound.Stray);
                return [target];
            });
            return name;
        });
        // Must come after all Refresh calls, since Finish deletes the earlier outputs of targets
        // not refreshed by then. An exception skips it, so nothing is deleted.
        stamps.Finish();
    }
}
