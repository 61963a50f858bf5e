namespace Vexa.Engine;

/// <summary>Clips by name, as a template carries them for its own nodes.</summary>
public sealed class ClipSet(IEnumerable<Clip> clips) : IAsset
{
    public IReadOnlyList<Clip> Clips { get; } = [.. clips];

    public Clip? this[string name]
    {
        get
        {
            foreach (var clip in Clips)
            {
                if (clip.Name == name)
                    return clip;
            }
            return null;
        }
    }

    /// <summary>Reads lines such as "clip intro 0.3", each followed by its tracks and events.</summary>
    public static ClipSet Parse(string text) => new(ClipText.ReadAll(text));
}
