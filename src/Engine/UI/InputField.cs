/*
 * Edits one line of text with a caret. Pointer events arrive in Answer, which places the caret or,
 * on UpdateSelected, reads the keys of the step, and then scrolls the label and redraws the caret.
 * Typing, pasting and deleting all go through the Value setter, which applies the limit, refreshes
 * the label and tells the listeners. The caret's index is shared by all of these and must stay
 * within the text.
 */
using System.Globalization;
using System.Numerics;
using Vexa.Engine.Drawing;
using Vexa.Engine.Hosts;
using Vexa.Engine.Text;

namespace Vexa.Engine.UI;

/// <summary>What a field takes.</summary>
public enum FieldKind { Text, Number, Password }

/// <summary>A line of text that people type.</summary>
public sealed class InputField : Control
{
    private const float CaretWidth = 3;
    private const double BlinkSeconds = 0.5;

    private string value = "";
    private int limit;
    private Image? caret;
    /// <summary>
    /// The caret's index into value, from 0 to its length, counted in chars and not in visible
    /// letters.
    /// </summary>
    [NotCopied] private int place;
    /// <summary>
    /// The real time of the last key or text taken; the blink counts from here, so the caret is on
    /// right after typing.
    /// </summary>
    [NotCopied] private double typedAt;

    /// <summary>What was typed, as it was typed. Every real change calls the listeners.</summary>
    [Setting]
    public string Value
    {
        get => value;
        set
        {
            if (Refuses())
                return;
            var allowed = Cut(value ?? "");
            // Needs the old text, so it comes before the change. A caret at the end stays at the
            // end: from "ab" to "abcd" it goes from 2 to 4, while one at 1 stays at 1.
            place = place == this.value.Length ? allowed.Length : Math.Min(place, allowed.Length);
            if (allowed == this.value)
                return;
            this.value = allowed;
            ShowValue();
            Changed.Raise(allowed);
        }
    }

    /// <summary>The most characters it takes; 0 for any number.</summary>
    [Setting]
    public int Limit
    {
        get => limit;
        set
        {
            limit = value;
            // Sends the present text through the setter again, so a lower limit cuts it at once
            // and listeners hear of it.
            Value = this.value;
        }
    }

    [Setting] public FieldKind Kind { get; set; }

    /// <summary>Shows the text.</summary>
    [Setting] public Label? Text { get; set; }

    /// <summary>Shown while nothing is typed.</summary>
    [Setting] public Node? Hint { get; set; }

    public Signal<string> Changed { get; } = new();

    /// <summary>Hears the text when the player is done with it.</summary>
    public Signal<string> Finished { get; } = new();

    public bool HasKeyboard => IsShown && ReferenceEquals(Scene.System<Pointers>().Selected, Node);

    /// <summary>
    /// One dot for each char keeps the indices of value valid here, which CaretAt needs when it
    /// slices.
    /// </summary>
    private string Visible => Kind == FieldKind.Password ? new string('•', value.Length) : value;

    /// <summary>
    /// Needs a label, so callers check for one first. Markup is off so that typed tags are measured
    /// as plain letters.
    /// </summary>
    private TextStyle Style => new(Text!.Size, Markup: false);

    public override bool Handles(PointerKind kind) =>
        kind is PointerKind.Click or PointerKind.Select or PointerKind.UpdateSelected or PointerKind.Deselect || base.Handles(kind);

    protected override void Answer(PointerKind kind, PointerEvent news)
    {
        switch (kind)
        {
            case PointerKind.Select:
                place = value.Length;
                break;
            case PointerKind.Click:
                place = PlaceAt(news);
                break;
            case PointerKind.UpdateSelected:
                TakeKeys();
                break;
            case PointerKind.Deselect:
                Finished.Raise(value);
                break;
        }
        KeepCaretInSight();
        ShowCaret();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (Text.Exists())
            Text.Markup = false;
        ShowValue();
    }

    private void TakeKeys()
    {
        foreach (var report in Scene.Input.Events)
        {
            if (report.Kind == InputKind.Text && report.Text is { } typed)
                Insert(typed);
            else if (report.Kind == InputKind.KeyDown)
                Press(report.Key);
            else
                continue;
            // A key such as Enter, or a listener to the change, may have moved the selection; the
            // remaining events are then not for this field.
            if (!HasKeyboard)
                return;
            typedAt = Scene.Clocks.Real.Now;
        }
    }

    private void Press(Key key)
    {
        var isCommand = Scene.Input.IsHeld(Key.Control);
        switch (key)
        {
            case Key.Backspace:
                // At the start of the text Before gives 0, so nothing is removed.
                Remove(Before(place), place);
                break;
            case Key.Delete:
                Remove(place, After(place));
                break;
            case Key.Left:
                place = Before(place);
                break;
            case Key.Right:
                place = After(place);
                break;
            case Key.Home:
                place = 0;
                break;
            case Key.End:
                place = value.Length;
                break;
            case Key.Enter or Key.Escape:
                Scene.System<Pointers>().Select(null);
                break;
            case Key.V when isCommand:
                Insert(Host.Current.Clipboard);
                break;
            // The condition covers both keys, so a password is not copied. There is no partial
            // selection: the whole text is taken.
            case Key.C or Key.X when isCommand && Kind != FieldKind.Password:
                Host.Current.Clipboard = value;
                if (key == Key.X)
                    Value = "";
                break;
        }
    }

    private void Insert(string typed)
    {
        // Dropping control characters keeps pasted text on one line. A number keeps only digits,
        // so "1.5" becomes "15".
        var allowed = string.Concat(typed.Where(letter => Kind == FieldKind.Number ? char.IsAsciiDigit(letter) : !char.IsControl(letter)));
        var before = value.Length;
        var at = place;
        // Cuts the new letters, not the tail of the old text as the setter would. With limit 5,
        // typing "xy" at 1 in "abcd" gives "axbcd".
        if (limit > 0 && before + allowed.Length > limit)
            allowed = CutTo(allowed, Math.Max(0, limit - before));
        Value = value.Insert(at, allowed);
        // Set after the change because the setter moves the caret too, and bounded because a
        // listener may have shortened the text.
        place = Math.Min(at + allowed.Length, value.Length);
    }

    private void Remove(int from, int to)
    {
        // The caret moves first, as the setter would otherwise keep its old index: Backspace at 2
        // in "abc" must leave it at 1.
        place = from;
        Value = value.Remove(from, to - from);
    }

    private string Cut(string text) => limit > 0 && text.Length > limit ? CutTo(text, limit) : text;

    /// <summary>Never leaves half a character.</summary>
    private static string CutTo(string text, int length) =>
        text[..(length > 0 && length < text.Length && char.IsHighSurrogate(text[length - 1]) ? length - 1 : length)];

    /// <summary>
    /// Steps over a whole text element, so a surrogate pair or a letter with combining marks counts
    /// as one.
    /// </summary>
    private int After(int from) => from >= value.Length ? from : from + StringInfo.GetNextTextElementLength(value, from);

    private int Before(int from)
    {
        // Elements are measured forwards only, so this walks from the start and keeps the last
        // beginning before the given index.
        var last = 0;
        for (var at = 0; at < from; at = After(at))
            last = at;
        return last;
    }

    private int PlaceAt(PointerEvent news)
    {
        if (!Text.Exists())
            return value.Length;
        var x = news.PlaceIn(Text.Panel).X;
        var at = 0;
        // Passes each letter whose middle lies left of the pointer. With letters 10 wide from 0, a
        // click at 4 gives 0 and one at 6 gives 1.
        while (at < value.Length && (CaretAt(at) + CaretAt(After(at))) / 2 < x)
            at = After(at);
        return at;
    }

    /// <summary>Where a letter begins, in the label's axes.</summary>
    private float CaretAt(int letter)
    {
        var room = Text!.Panel.Area;
        // Negative when the text is wider than the label, which moves a centred or right-aligned
        // start to the left of it.
        var spare = room.Width - TextLayout.Measure(Visible, Style).X;
        var start = Text.Align switch { TextAlign.Centre => spare / 2, TextAlign.Right => spare, _ => 0 };
        return room.Min.X + start + TextLayout.Measure(Visible[..letter], Style).X;
    }

    private void ShowValue()
    {
        if (Text.Exists())
            Text.Text = Visible;
        if (Hint.Exists())
            Hint.Active = value.Length == 0;
    }

    private void ShowCaret()
    {
        if (!Text.Exists())
            return;
        if (!caret.Exists())
        {
            // Lies below the label's panel, so it moves along when the text scrolls. The pivot
            // puts its left edge at the letter's start.
            caret = new Panel("Caret", Text.Panel) { Pivot = new Vector2(0, 0.5f) }.Add<Image>();
            caret.TakesHits = false;
        }
        // On for the first half second of each full second: on at 0.3, off at 0.7, on again at
        // 1.1.
        var isOn = HasKeyboard && (Scene.Clocks.Real.Now - typedAt) % (2 * BlinkSeconds) < BlinkSeconds;
        caret.Node.Active = isOn;
        if (!isOn)
            return;
        // An image without a sprite hides while it is plain white.
        caret.Colour = Text.Colour == Colour.White ? Text.Colour with { B = 254 } : Text.Colour;
        caret.Panel.Size = new Vector2(CaretWidth, Text.Size * 1.1f);
        caret.Node.LocalPosition = new Vector3(CaretAt(place), Text.Panel.Area.Centre.Y, 0);
    }

    /// <summary>Moves a text that is longer than its window so that the caret shows, and back when it is done.</summary>
    private void KeepCaretInSight()
    {
        // Only a label directly inside a masked panel is scrolled.
        if (!Text.Exists() || Text.Node.Parent is not Panel window || !window.Get<Mask>().Exists())
            return;
        var panel = Text.Panel;
        var (area, at) = (window.Area, panel.AnchoredPosition);
        // Where the text would begin in the window if the label were not shifted.
        var first = panel.LocalPosition.X - at.X + CaretAt(0);
        // Without the keyboard, or when the whole text fits, the shift goes back to 0. Otherwise
        // the label moves just as far as the caret lies outside: in a window from 0 to 100, a
        // caret at 120 is held to 97, a move of -23.
        if (!HasKeyboard || first >= area.Min.X && first + TextLayout.Measure(Visible, Style).X < area.Max.X)
            at.X = 0;
        else
            at.X += Math.Clamp(panel.LocalPosition.X + CaretAt(place), area.Min.X, area.Max.X - CaretWidth) - panel.LocalPosition.X - CaretAt(place);
        panel.AnchoredPosition = at;
    }
}
