using System.Numerics;

namespace Vexa.Engine;

/// <summary>What the machine reports of fingers, mouse and keyboard.</summary>
public enum InputKind { PointerDown, PointerMove, PointerUp, Wheel, KeyDown, KeyUp, Text, FocusLost, FocusGained }

/// <summary>
/// One report, in the order in which things happened. Places are screen pixels from the lower left; for the wheel, how many
/// notches it turned to the right and up.
/// </summary>
public readonly record struct InputEvent(
    InputKind Kind, int Finger = 0, Vector2 Place = default, Key Key = Key.None, string? Text = null);

/// <summary>One finger, or the mouse while its button is held.</summary>
public sealed class Pointer(int finger)
{
    public const int Mouse = -1;

    public int Finger { get; } = finger;
    public Vector2 Place { get; internal set; }
    public bool IsDown { get; internal set; }
    public bool WasPressed { get; internal set; }
    public bool WasReleased { get; internal set; }
}

/// <summary>What is held, pressed and typed in the present step.</summary>
public sealed class Input
{
    private readonly Lock gate = new();
    private readonly List<InputEvent> events = [];
    private readonly List<Pointer> pointers = [];
    private readonly HashSet<Key> held = [];
    private readonly HashSet<Key> pressed = [];
    private List<InputEvent> arriving = [];

    /// <summary>All that happened since the last step, in order: a quick tap has both its press and its release.</summary>
    public IReadOnlyList<InputEvent> Events => events;

    /// <summary>Fingers on the glass; the mouse counts as one while its button is held, and in the step of its release.</summary>
    public IReadOnlyList<Pointer> Pointers => pointers;

    /// <summary>Where the mouse is, pressed or not.</summary>
    public Vector2 MousePlace { get; private set; }

    public bool HasFocus { get; private set; } = true;

    /// <summary>Whether a finger was the last to press anything, instead of the mouse or a key.</summary>
    public bool IsTouched { get; private set; }

    public bool IsHeld(Key key) => held.Contains(key);

    public bool WasPressed(Key key) => pressed.Contains(key);

    /// <summary>Called by the host, and by tests that play.</summary>
    public void Feed(in InputEvent report)
    {
        lock (gate)
            arriving.Add(report);
    }

    internal void BeginStep()
    {
        events.Clear();
        pressed.Clear();
        pointers.RemoveAll(static pointer => !pointer.IsDown);
        foreach (var pointer in pointers)
            pointer.WasPressed = false;
        lock (gate)
        {
            events.AddRange(arriving);
            arriving.Clear();
        }
        foreach (var report in events)
            Take(report);
    }

    private void Take(in InputEvent report)
    {
        switch (report.Kind)
        {
            case InputKind.PointerDown or InputKind.PointerMove or InputKind.PointerUp:
                TakePointer(report);
                break;
            case InputKind.KeyDown:
                IsTouched = false;
                if (held.Add(report.Key))
                    pressed.Add(report.Key);
                break;
            case InputKind.KeyUp:
                held.Remove(report.Key);
                break;
            case InputKind.FocusLost:
                HasFocus = false;
                held.Clear();
                foreach (var pointer in pointers)
                    (pointer.IsDown, pointer.WasReleased) = (false, true);
                break;
            case InputKind.FocusGained:
                HasFocus = true;
                break;
        }
    }

    private void TakePointer(in InputEvent report)
    {
        if (report.Finger == Pointer.Mouse)
            MousePlace = report.Place;
        var finger = report.Finger;
        var pointer = pointers.Find(known => known.Finger == finger);
        if (report.Kind == InputKind.PointerDown)
        {
            IsTouched = finger != Pointer.Mouse;
            if (pointer is null)
                pointers.Add(pointer = new Pointer(finger));
            pointer.IsDown = pointer.WasPressed = true;
            pointer.WasReleased = false;
        }
        if (pointer is null)
            return;
        pointer.Place = report.Place;
        if (report.Kind == InputKind.PointerUp)
        {
            pointer.IsDown = false;
            pointer.WasReleased = true;
        }
    }
}

/// <summary>The keys that the game knows.</summary>
public enum Key
{
    None, Left, Right, Up, Down, W, A, S, D, E, Q, R, F, Space, Enter, Escape, Tab, Backspace, Delete, Home, End, Shift, Control,
    C, V, X, Z, F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
    Digit0, Digit1, Digit2, Digit3, Digit4, Digit5, Digit6, Digit7, Digit8, Digit9,
}
