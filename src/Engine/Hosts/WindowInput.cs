using System.Numerics;
using Raylib_cs;

namespace Vexa.Engine.Hosts;

/// <summary>Tells the game's input what mouse, keys and focus did since the last look.</summary>
internal sealed class WindowInput : IDisposable
{
    private static readonly (KeyboardKey Window, Key Key)[] Keys = [.. KeyPairs()];

    private readonly HashSet<KeyboardKey> held = [];
    private readonly TapWatch taps = new();
    private Vector2 place;
    private bool isDown;
    private int unseen;
    private bool hasFocus = true;

    /// <summary>macOS measures windows and the mouse in points, the others in pixels.</summary>
    public static Vector2 PixelsPerUnit => OperatingSystem.IsMacOS() ? Raylib.GetWindowScaleDPI() : Vector2.One;

    /// <summary>Linux only: nothing answers where a window would open.</summary>
    public bool HasNoScreen => taps.HasNoScreen;

    public void Dispose() => taps.Dispose();

    public void Read(Input input, Vector2 screenSize)
    {
        ReadFocus(input);
        ReadMouse(input, screenSize);
        ReadKeys(input);
        for (var letter = Raylib.GetCharPressed(); letter != 0; letter = Raylib.GetCharPressed())
            input.Feed(new InputEvent(InputKind.Text, Text: char.ConvertFromUtf32(letter)));
    }

    private static IEnumerable<(KeyboardKey, Key)> KeyPairs()
    {
        var names = new Dictionary<Key, KeyboardKey[]>
        {
            [Key.Shift] = [KeyboardKey.LeftShift, KeyboardKey.RightShift],
            [Key.Control] = [KeyboardKey.LeftControl, KeyboardKey.RightControl, KeyboardKey.LeftSuper, KeyboardKey.RightSuper],
            [Key.Enter] = [KeyboardKey.Enter, KeyboardKey.KpEnter],
        };
        foreach (var key in Enum.GetValues<Key>())
        {
            if (key is >= Key.Digit0 and <= Key.Digit9)
            {
                yield return (KeyboardKey.Zero + (key - Key.Digit0), key);
                yield return (KeyboardKey.Kp0 + (key - Key.Digit0), key);
            }
            else if (names.TryGetValue(key, out var several))
            {
                foreach (var name in several)
                    yield return (name, key);
            }
            else if (Enum.TryParse<KeyboardKey>(key.ToString(), out var same))
            {
                yield return (same, key);
            }
        }
    }

    private void ReadFocus(Input input)
    {
        bool now = Raylib.IsWindowFocused();
        if (now == hasFocus)
            return;
        hasFocus = now;
        held.Clear();
        isDown = false;
        input.Feed(new InputEvent(now ? InputKind.FocusGained : InputKind.FocusLost));
    }

    private void ReadMouse(Input input, Vector2 screenSize)
    {
        var pixel = Raylib.GetMousePosition() * PixelsPerUnit;
        var now = new Vector2(pixel.X, screenSize.Y - pixel.Y);
        if (now != place)
            input.Feed(new InputEvent(InputKind.PointerMove, Pointer.Mouse, place = now));
        bool down = Raylib.IsMouseButtonDown(MouseButton.Left);
        var wasTapped = HasMissedTap(down) && Raylib.IsCursorOnScreen();
        if (down != isDown || wasTapped)
            input.Feed(new InputEvent(down || wasTapped ? InputKind.PointerDown : InputKind.PointerUp, Pointer.Mouse, place));
        if (wasTapped)
            input.Feed(new InputEvent(InputKind.PointerUp, Pointer.Mouse, place));
        isDown = down;
        var wheel = Raylib.GetMouseWheelMoveV();
        if (wheel != Vector2.Zero)
            input.Feed(new InputEvent(InputKind.Wheel, Pointer.Mouse, wheel));
    }

    /// <summary>A press that the window has not shown by the next look was over before it could.</summary>
    private bool HasMissedTap(bool down)
    {
        var due = unseen;
        unseen = taps.Take();
        if (!down && !isDown)
            return due > 0;
        unseen = 0;
        return false;
    }

    /// <summary>
    /// A key that was pressed and let go between two looks shows only in the window's queue of presses. With Alt, it is meant for the
    /// window: who wants it to fill the screen would press the game's buttons.
    /// </summary>
    private void ReadKeys(Input input)
    {
        bool isWithAlt = Raylib.IsKeyDown(KeyboardKey.LeftAlt);
        for (var pressed = Raylib.GetKeyPressed(); pressed != 0; pressed = Raylib.GetKeyPressed())
        {
            isWithAlt |= (KeyboardKey)pressed == KeyboardKey.LeftAlt;
            if (!isWithAlt && held.Add((KeyboardKey)pressed))
                Feed(input, InputKind.KeyDown, (KeyboardKey)pressed);
        }
        foreach (var (window, key) in Keys)
        {
            if (held.Contains(window) && Raylib.IsKeyPressedRepeat(window))
                input.Feed(new InputEvent(InputKind.KeyDown, Key: key));
            if (!Raylib.IsKeyDown(window) && held.Remove(window))
                input.Feed(new InputEvent(InputKind.KeyUp, Key: key));
        }
    }

    private static void Feed(Input input, InputKind kind, KeyboardKey window)
    {
        var found = Array.Find(Keys, pair => pair.Window == window);
        if (found.Key != Key.None)
            input.Feed(new InputEvent(kind, Key: found.Key));
    }
}
