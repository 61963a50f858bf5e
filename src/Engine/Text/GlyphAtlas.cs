using Vexa.Engine.Drawing;

namespace Vexa.Engine.Text;

/// <summary>A glyph in its page: the piece of texture, and the pixels it covers round the start of its baseline.</summary>
internal readonly record struct GlyphPicture(GlyphPage? Page, Corners Region, Rect Area);

/// <summary>The glyphs that a scene's texts show, painted at the size in which they are seen.</summary>
internal sealed class GlyphAtlas : SceneSystem
{
    private const int MostPages = 16;
    private const int StepsUnused = 5 * Clocks.StepsPerSecond;

    /// <summary>Painting more in one step would hold the picture up; the rest comes with the next ones.</summary>
    private const int MostNew = 96;

    private readonly GlyphBrush brush = new();
    private readonly Dictionary<GlyphKey, GlyphPicture> known = [];
    private readonly List<GlyphPage> pages = [];
    private readonly List<GlyphPage> leaving = [];
    private int pagesMade;
    private long step;
    private int added;

    /// <summary>The picture of a glyph, painted when it is new; false when that has to wait for the next step.</summary>
    public bool TryFind(in GlyphKey glyph, out GlyphPicture picture)
    {
        if (known.TryGetValue(glyph, out picture))
            return true;
        (step, added) = (Scene.StepNumber, step == Scene.StepNumber ? added + 1 : 1);
        if (added > MostNew)
            return false;
        known.Add(glyph, picture = brush.Paint(glyph) && brush.Width <= GlyphPage.Size ? Store() : default);
        return true;
    }

    protected internal override void Join() => Scene.At(StepPhase.EndOfFrame, DropPages);

    protected internal override void Close()
    {
        brush.Dispose();
        foreach (var page in pages.Concat(leaving))
            page.Texture.Dispose();
        pages.Clear();
        leaving.Clear();
        known.Clear();
    }

    private GlyphPicture Store()
    {
        if (pages.Count == 0 || !pages[^1].TryReserve(brush.Width, brush.Height, out var left, out var top))
        {
            pages.Add(new GlyphPage(++pagesMade) { LastUse = Scene.StepNumber });
            pages[^1].TryReserve(brush.Width, brush.Height, out left, out top);
        }
        var page = pages[^1];
        page.Texture.Write(left, top, brush.Width, brush.Height, brush.Pixels);
        return new GlyphPicture(page, page.Texture.Region(left, top, brush.Width, brush.Height),
            new Rect(brush.Left, brush.Top - brush.Height, brush.Width, brush.Height));
    }

    /// <summary>Retires what nobody shows any more, and the oldest page when there are too many; textures go two pictures later.</summary>
    private void DropPages()
    {
        foreach (var page in leaving)
        {
            if (page.LastUse + 2 < Scene.StepNumber)
                page.Texture.Dispose();
        }
        leaving.RemoveAll(static page => page.Texture.IsDisposed);
        var count = pages.Count;
        for (var i = pages.Count - 1; i >= 0; i--)
        {
            if (pages[i].LastUse + StepsUnused < Scene.StepNumber)
                Retire(i);
        }
        if (pages.Count > MostPages)
            Retire(0);
        if (pages.Count == count)
            return;
        foreach (var (key, picture) in known)
        {
            if (picture.Page is { IsRetired: true })
                known.Remove(key);
        }
    }

    private void Retire(int index)
    {
        pages[index].IsRetired = true;
        leaving.Add(pages[index]);
        pages.RemoveAt(index);
    }
}
