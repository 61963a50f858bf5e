using System.Numerics;

namespace Vexa.Engine.UI;

/// <summary>
/// Shows any number of items with just enough cells to fill its window; cells that leave on one side come back on the other.
/// The samples of its cells lie below the content and are never shown themselves.
/// </summary>
[FrameOrder(1)]
public sealed partial class ListView : Component
{
    private readonly ListLines lines = new();
    private readonly List<ListCell> shown = [];
    private readonly List<ListCell> resting = [];
    private readonly Func<int, float> sizeOfLine;
    private ScrollView? view;
    private (float Scrolled, Vector2 Window) filled = (float.NaN, default);
    private int count;
    private bool isFilling;
    private bool isRefreshDue;
    private bool isRestartDue;

    public ListView() => sizeOfLine = line => SizeOf?.Invoke(line * Across) ?? SampleFor(line * Across).SizeDelta[Axis];

    private readonly record struct ListCell(int Index, Panel Sample, Panel Panel);

    /// <summary>The view that moves the cells; if not named, the one on this node.</summary>
    [Setting]
    public ScrollView View
    {
        get => view.Exists() ? view : view = Node.GetOrAdd<ScrollView>();
        set => view = value;
    }

    /// <summary>The cells to copy; if none are named, whatever lies below the content at first.</summary>
    [Setting] public List<Panel> Samples { get; private set; } = [];

    /// <summary>Room between neighbours, across and down.</summary>
    [Setting] public Vector2 Spacing { get; set; }

    /// <summary>Room before the first and after the last item.</summary>
    [Setting] public float Padding { get; set; }

    /// <summary>Cells side by side in one line.</summary>
    [Setting] public int Across { get; set; } = 1;

    /// <summary>Called for each index that comes into sight, and for all in sight at a refresh: index, cell, and whether the cell is a new one.</summary>
    public Action<int, Node, bool>? Fill { get; set; }

    /// <summary>The length of an item along the list; without it, that of its sample.</summary>
    public Func<int, float>? SizeOf { get; set; }

    /// <summary>The name of an item's sample; without it, all use the first.</summary>
    public Func<int, string>? SampleOf { get; set; }

    public int Count => count;

    /// <summary>The cells in sight with their indices, in order.</summary>
    public IEnumerable<(int Index, Node Cell)> Shown => shown.Select(static cell => (cell.Index, (Node)cell.Panel));

    private Panel Content => View.Content!;

    private int Axis => View.Vertical ? 1 : 0;

    /// <summary>How far the window's start lies behind the content's.</summary>
    private float Scrolled
    {
        get => Axis == 1
            ? View.ContentPlace.Y + Content.Height - View.Viewport.Area.Max.Y
            : View.Viewport.Area.Min.X - View.ContentPlace.X;
        set
        {
            var place = View.ContentPlace;
            if (Axis == 1)
                place.Y += value - Scrolled;
            else
                place.X -= value - Scrolled;
            var (least, most) = View.Range;
            View.ContentPlace = Vector2.Clamp(place, least, most);
        }
    }

    /// <summary>Sets the number of items and fills all cells in sight, from the first item on or where the list stands.</summary>
    public void Show(int items, bool fromStart = true)
    {
        count = Math.Max(0, items);
        Refresh(fromStart);
    }

    /// <summary>Fills all cells in sight anew, in place or from the first item on.</summary>
    public void Refresh(bool fromStart = false)
    {
        if (isFilling)
        {
            RefreshLater(fromStart);
            return;
        }
        isRefreshDue = isRestartDue = false;
        var place = Scrolled;
        Measure();
        if (fromStart)
            View.StopMoving();
        Scrolled = fromStart ? 0 : place;
        for (var i = shown.Count - 1; i >= 0; i--)
            Release(i);
        Update();
    }

    /// <summary>Refreshes in the next step, however often it is asked for until then.</summary>
    public void RefreshLater(bool fromStart = false)
    {
        isRefreshDue = true;
        isRestartDue |= fromStart;
    }

    /// <summary>Brings an item to the start of the window, or as close as the ends of the list allow.</summary>
    public void GoTo(int index, float offset = 0)
    {
        View.StopMoving();
        Scrolled = lines.Start(Math.Clamp(index, 0, Math.Max(0, count - 1)) / Across) - offset;
        Update();
    }

    /// <summary>The cell that shows an item now; none when it is out of sight.</summary>
    public Node? ShownCell(int index)
    {
        foreach (var cell in shown)
        {
            if (cell.Index == index)
                return cell.Panel;
        }
        return null;
    }

    protected override void OnCreated() => TakeSamples();

    protected override void OnFrame()
    {
        if (isRefreshDue)
            Refresh(isRestartDue);
    }

    protected override void OnLate()
    {
        if (!View.Content.Exists() || Samples.Count == 0)
            return;
        if (filled != (Scrolled, View.Viewport.Size))
            Update();
        if (Snaps && count > 0)
            Snap();
    }

    private void TakeSamples()
    {
        if (Samples.Count == 0 && View.Content.Exists())
            Samples.AddRange(Content.Children.OfType<Panel>());
        foreach (var sample in Samples)
            sample.Active = false;
    }

    private Panel SampleFor(int index)
    {
        if (SampleOf is null)
            return Samples[0];
        var name = SampleOf(index);
        foreach (var sample in Samples)
        {
            if (sample.Name == name)
                return sample;
        }
        throw new ArgumentException($"{this} has no cell '{name}'. It has {string.Join(", ", Samples.Select(static sample => sample.Name))}.");
    }

    private void Measure()
    {
        if (Samples.Count == 0)
            TakeSamples();
        if (Samples.Count == 0)
            throw new InvalidOperationException($"{this} has no sample of a cell below its content.");
        lines.Measure((count + Across - 1) / Across, Padding, Spacing[Axis], sizeOfLine);
        if (Snaps && count > 0)
            View.WheelStep = lines.Size(0) + Spacing[Axis];
        if (Axis == 1)
            Content.Height = lines.Whole;
        else
            Content.Width = lines.Whole;
    }

    /// <summary>Lets go of cells that left the window and fills those that came into it.</summary>
    private void Update()
    {
        if (isFilling)
            return;
        isFilling = true;
        var (from, window) = filled = (Scrolled, View.Viewport.Size);
        var first = lines.At(from) * Across;
        var end = Math.Min(count, first);
        while (end < count && lines.Start(end / Across) < from + window[Axis])
            end = Math.Min(count, end + Across);
        for (var i = shown.Count - 1; i >= 0; i--)
        {
            if (shown[i].Index < first || shown[i].Index >= end)
                Release(i);
        }
        for (var index = first; index < end; index++)
        {
            if (index - first >= shown.Count || shown[index - first].Index != index)
                Place(index, index - first);
        }
        foreach (var cell in resting)
        {
            if (cell.Panel.Exists())
                cell.Panel.Active = false;
        }
        isFilling = false;
    }

    private void Release(int place)
    {
        resting.Add(shown[place]);
        shown.RemoveAt(place);
    }

    private void Place(int index, int place)
    {
        var sample = SampleFor(index);
        var former = TakeResting(sample, index);
        var panel = former is { } cell ? cell.Panel : (Panel)sample.Copy(Content);
        if (former is { } other && other.Index != index)
            panel.StartAfresh();
        shown.Insert(place, new ListCell(index, sample, panel));
        PlaceCell(panel, sample, index);
        panel.Active = true;
        try
        {
            Fill?.Invoke(index, panel, former is null);
        }
        catch (Exception error)
        {
            EngineLog.Exception(error);
        }
    }

    /// <summary>Takes a resting cell of that sample, the one that showed this very item if it is there.</summary>
    private ListCell? TakeResting(Panel sample, int index)
    {
        resting.RemoveAll(static cell => !cell.Panel.Exists());
        var chosen = -1;
        for (var i = 0; i < resting.Count; i++)
        {
            if (ReferenceEquals(resting[i].Sample, sample) && (chosen < 0 || resting[i].Index == index))
                chosen = i;
        }
        if (chosen < 0)
            return null;
        var taken = resting[chosen];
        resting.RemoveAt(chosen);
        return taken;
    }

    private void PlaceCell(Panel panel, Panel sample, int index)
    {
        var (along, across) = (Axis, 1 - Axis);
        var (min, max) = (sample.AnchorMin, sample.AnchorMax);
        var (size, place) = (sample.SizeDelta, sample.AnchoredPosition);
        size[along] = lines.Size(index / Across);
        Hold(along, lines.Start(index / Across));
        if (Across > 1)
            Hold(across, index % Across * (size[across] + Spacing[across]));
        panel.Place(min, max, size, place);

        void Hold(int axis, float start)
        {
            min[axis] = max[axis] = axis == 1 ? 1 : 0;
            place[axis] = axis == 1 ? -start - size.Y * (1 - sample.Pivot.Y) : start + size.X * sample.Pivot.X;
        }
    }
}
