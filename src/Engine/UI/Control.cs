using Vexa.Engine.Drawing;

namespace Vexa.Engine.UI;

/// <summary>How a control shows that it is pressed or cannot be used.</summary>
public enum ControlLook { Tint, Swap, Still }

/// <summary>Base of what people operate: whether it answers, and how it looks meanwhile.</summary>
public abstract class Control : Component, IPointerHandler
{
    private static readonly Colour PressedShade = new(200, 196, 212);
    private static readonly Colour IdleShade = new(176, 172, 190, 200);

    private bool interactable = true;
    private Graphic? target;
    [NotCopied] private bool isPressed;

    /// <summary>Otherwise fingers get no answer; code still does.</summary>
    [Setting]
    public bool Interactable
    {
        get => interactable;
        set
        {
            if (interactable == value || Refuses())
                return;
            interactable = value;
            ShowState();
        }
    }

    [Setting] public ControlLook Look { get; set; }

    /// <summary>The graphic that shows the state; if not named, the one on this node.</summary>
    [Setting]
    public Graphic? Target
    {
        get => target.Exists() ? target : Get<Graphic>();
        set => target = value;
    }

    [Setting] public Sprite? PressedSprite { get; set; }

    [Setting] public Sprite? IdleSprite { get; set; }

    /// <summary>The control itself and all groups above let it work.</summary>
    public bool Answers => interactable && PanelGroup.LetsWork(Node);

    protected bool IsPressed => isPressed;

    public virtual bool Handles(PointerKind kind) => kind is PointerKind.Down or PointerKind.Up;

    void IPointerHandler.Handle(PointerKind kind, PointerEvent news)
    {
        if (kind is PointerKind.Down or PointerKind.Up)
        {
            isPressed = kind == PointerKind.Down && Answers;
            ShowState();
        }
        if (Answers)
            Answer(kind, news);
    }

    /// <summary>Called for events while the control answers.</summary>
    protected virtual void Answer(PointerKind kind, PointerEvent news) { }

    protected override void OnCreated() => ShowState();

    protected override void OnHidden()
    {
        isPressed = false;
        ShowState();
    }

    protected internal override void OnReset() => OnHidden();

    private void ShowState()
    {
        if (Look == ControlLook.Still || Target is not { } graphic)
            return;
        if (Look == ControlLook.Tint)
            graphic.Shade = !interactable ? IdleShade : isPressed ? PressedShade : Colour.White;
        else if (graphic is Image image)
            image.OverrideSprite = !interactable ? IdleSprite : isPressed ? PressedSprite : null;
    }
}
