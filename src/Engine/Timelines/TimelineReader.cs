/*
 * Turns the XML text of a timeline into a Timeline with its tracks and clips. Read hands each
 * child element to ReadTrack, which hands its own children to ReadClip. What they find wrong goes
 * into one shared list, so that a single exception can name several mistakes. Read clears that
 * list first, so an instance can serve only one call at a time.
 */
using System.Globalization;
using System.Xml.Linq;

namespace Vexa.Engine;

/// <summary>
/// Reads timelines from their text: <c>&lt;Timeline duration="60"&gt;</c> holds <c>&lt;Track name="…"&gt;</c>, and a track
/// its clips, each written by the name of its class with <c>start</c>, <c>end</c> and its own settings.
/// </summary>
public sealed class TimelineReader(ITemplateAssets assets)
{
    private readonly TemplateReader settings = new(assets);
    private readonly List<string> mistakes = [];

    public Timeline Read(string path, string text)
    {
        mistakes.Clear();
        var element = TemplateText.Parse(text, path);
        // ToArray makes the clips here, once; left lazy, they would be read again at each pass and
        // their mistakes would come after the check below.
        var tracks = element.Elements().Select(ReadTrack).ToArray();
        // Clips ending at 2 and 5 give 5, and no clips give 0. A duration attribute replaces this,
        // even with a shorter time.
        var end = tracks.SelectMany(static track => track.Clips).Select(static clip => clip.End).DefaultIfEmpty().Max();
        if (element.Attribute("duration") is { } duration
            && !double.TryParse(duration.Value, NumberStyles.Float, CultureInfo.InvariantCulture, out end))
            mistakes.Add($"{TemplateText.PlaceOf(element)}: duration=\"{duration.Value}\" is no number of seconds.");
        if (mistakes.Count > 0)
            throw new TemplateException([.. mistakes]);
        return new Timeline(path, end, tracks);
    }

    private TimelineTrack ReadTrack(XElement element)
    {
        if (element.Name.LocalName != "Track")
            mistakes.Add($"{TemplateText.PlaceOf(element)}: a timeline holds tracks, no '{element.Name.LocalName}'.");
        return new TimelineTrack(element.Attribute("name")?.Value ?? "", [.. element.Elements().Select(ReadClip).OfType<TimelineClipAsset>()]);
    }

    private TimelineClipAsset? ReadClip(XElement element)
    {
        var kind = element.Name.LocalName;
        if (SceneTypes.Find(kind) is not { } type || !typeof(TimelineClipAsset).IsAssignableFrom(type))
        {
            mistakes.Add($"{TemplateText.PlaceOf(element)}: there is no clip '{kind}'.{SceneTypes.Alike(kind)}");
            return null;
        }
        var clip = (TimelineClipAsset)Activator.CreateInstance(type)!;
        try
        {
            settings.Fill(clip, element);
        }
        catch (TemplateException error)
        {
            // Kept rather than passed on, so the clips that follow are still read.
            mistakes.AddRange(error.Mistakes);
        }
        // Needs the start that Fill has set: start 3 without an end gives a moment at 3.
        if (element.Attribute("end") is null)
            clip.End = clip.Start;
        else if (clip.End < clip.Start)
            mistakes.Add($"{TemplateText.PlaceOf(element)}: the clip ends before it starts.");
        return clip;
    }
}
