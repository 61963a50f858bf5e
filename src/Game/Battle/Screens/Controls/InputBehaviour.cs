using Vexa.Engine.UI;

namespace Vexa.Game.Battle.Screens;

/// <summary>Hands what a stick does to whoever steers by it. The walking stick can be pushed with the keyboard too.</summary>
public sealed class InputBehaviour : Component
{
    /// <summary>After the last key the stick stays away for so long.</summary>
    private const double SecondsToReturn = 20;

    /// <summary>So soon after a step with a key, a press where the stick stood still aims.</summary>
    private const double SecondsToGrip = 3;

    private MobileJoystick? joystick;
    private bool isKeyHeld;
    private double lastKey = double.NegativeInfinity;
    private double lastStep = double.NegativeInfinity;

    /// <summary>Strength, direction and number of the stick.</summary>
    public static event Action<float, Vector2, int>? InputEvent;

    /// <summary>Arrows and letters push the stick as well.</summary>
    [Setting] public bool haveKeyBoardInput { get; set; } = true;

    /// <summary>Who walks with keys needs no stick, and has the mouse free for what lies below it.</summary>
    [Setting] public bool yieldsToKeys { get; set; }

    /// <summary>Where the stick stood. Who presses there, and has not just walked with keys, gets it back.</summary>
    [Setting] public Image? grip { get; set; }

    private bool PlaysWithKeys => Scene.Clocks.Real.Now - lastKey < SecondsToReturn;

    public void ResetState()
    {
        if (joystick.Exists())
            joystick.ResetState();
    }

    protected override void OnCreated()
    {
        joystick = Get<MobileJoystick>();
        if (joystick.Exists())
            joystick.JoystickEvent += InputExecute;
    }

    protected override void OnStarted()
    {
        if (InputEvent is null)
            Node.Active = false;
    }

    protected override void OnFrame()
    {
        if (!haveKeyBoardInput || !joystick.Exists() || joystick.jobStickIndex != 0)
            return;
        if (MobileJoystick.IsHeld(joystick.jobStickIndex))
            lastKey = double.NegativeInfinity;
        if (yieldsToKeys)
            ShowStick(!PlaysWithKeys);
        if (joystick.isTouch)
            return;
        var way = new Vector2(Push(Key.D, Key.Right) - Push(Key.A, Key.Left), Push(Key.W, Key.Up) - Push(Key.S, Key.Down));
        if (way != Vector2.Zero)
            InputExecute(1, Vector2.Normalize(way), 0);
        else if (isKeyHeld)
            InputExecute(-1, Vector2.Zero, 0);
        isKeyHeld = way != Vector2.Zero;
        if (isKeyHeld)
            lastStep = Scene.Clocks.Real.Now;
        // Who stands and aims would lose his aim to the stick.
        if (isKeyHeld || PlaysWithKeys && MobileJoystick.IsHeld(MobileJoystick.AimStick))
            lastKey = Scene.Clocks.Real.Now;
    }

    private void ShowStick(bool isShown)
    {
        if (joystick!.main.Exists())
            joystick.main.Active = isShown;
        if (Get<Image>() is { } area)
            area.TakesHits = isShown;
        if (grip.Exists())
            grip.TakesHits = Scene.Clocks.Real.Now - lastStep > SecondsToGrip;
    }

    protected override void OnDestroyed()
    {
        if (joystick.Exists())
            joystick.JoystickEvent -= InputExecute;
        InputEvent = null;
    }

    /// <summary>Whoever types a name does not walk.</summary>
    private int Push(Key letter, Key arrow) =>
        Scene.System<Pointers>().Selected is null && (Scene.Input.IsHeld(letter) || Scene.Input.IsHeld(arrow)) ? 1 : 0;

    private static void InputExecute(float normal, Vector2 direction, int index) => InputEvent?.Invoke(normal, direction, index);
}
