using System.Numerics;
using Vexa.Engine.Drawing;

namespace Vexa.Engine.UI;

/// <summary>Base of what people operate: whether it answers, and how it looks meanwhile.</summary>
public abstract class Control : Component, IPointerHandler
{
    private static readonly Colour PressedShade = new(200, 196, 212);
    /// <summary>Leaves the colours as they are: what a group shows in grey stays grey.</summary>
    private static readonly Material UnderMouse = new("UnderMouse", ("_HitEffectBlend", 0.1f));

    private bool interactable = true;
    private Graphic? target;
    [NotCopied] private bool isPressed;
    [NotCopied] private bool isUnderMouse;
    [NotCopied] private float sunk;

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

    /// <summary>
    /// Pressed or idle controls look different: by their sprites for that, or else by a darker shade. Those with a pressed sprite
    /// also light up under the mouse.
    /// </summary>
    [Setting] public bool ShowsState { get; set; } = true;

    /// <summary>The graphic that shows the state; if not named, the one on this node.</summary>
    [Setting]
    public Graphic? Target
    {
        get => target.Exists() ? target : Get<Graphic>();
        set => target = value;
    }

    [Setting] public Sprite? PressedSprite { get; set; }

    [Setting] public Sprite? IdleSprite { get; set; }

    /// <summary>How far a press moves down what lies on the control.</summary>
    [Setting] public float Sink { get; set; }

    /// <summary>
    /// It only closes, leads on or hands out a gift. So it also hears clicks of a series that began on something else
    /// (<see cref="ClickSeries"/>); anything else could spend, choose or end something that nobody has looked at yet.
    /// </summary>
    [Setting("harmless")] public bool IsHarmless { get; set; }

    /// <summary>The control itself and all groups above let it work.</summary>
    public bool Answers => interactable && PanelGroup.LetsWork(Node);

    public virtual bool Handles(PointerKind kind) =>
        kind is PointerKind.Down or PointerKind.Up || kind is PointerKind.Enter or PointerKind.Exit && PressedSprite is not null;

    void IPointerHandler.Handle(PointerKind kind, PointerEvent news)
    {
        if (kind is PointerKind.Enter or PointerKind.Exit)
        {
            isUnderMouse = kind == PointerKind.Enter && news.Finger == Pointer.Mouse && Answers;
            ShowState();
            return;
        }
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
        (isPressed, isUnderMouse) = (false, false);
        ShowState();
    }

    protected internal override void OnReset() => OnHidden();

    private void ShowState()
    {
        SinkTo(isPressed ? Sink : 0);
        if (!ShowsState || Target is not { } graphic)
            return;
        var sprite = !interactable ? IdleSprite : isPressed ? PressedSprite : null;
        if (graphic is Image image && (PressedSprite ?? IdleSprite) is not null)
            image.OverrideSprite = sprite;
        graphic.Shade = isPressed && sprite is null ? PressedShade : Colour.White;
        graphic.StateMaterial = !interactable && sprite is null ? Material.Grey : isUnderMouse && interactable && !isPressed ? UnderMouse : null;
    }

    private void SinkTo(float depth)
    {
        if (depth == sunk)
            return;
        // An arrangement may have placed them anew meanwhile, so it puts them back itself.
        var isArranged = depth == 0 && Get<Arrange>() is { PlacesChildren: true };
        foreach (var child in Node.Children)
        {
            if (child is Panel panel && (panel.IsFree || !isArranged))
                panel.AnchoredPosition += new Vector2(0, sunk - depth);
        }
        if (isArranged && Node is Panel own)
            own.LayoutChanged();
        sunk = depth;
    }
}
