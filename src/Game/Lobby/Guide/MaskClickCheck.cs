using Vexa.Engine.UI;

namespace Vexa.Game.Lobby;

/// <summary>Keeps fingers off the screen beneath a lesson, except from the one control that it points at.</summary>
public sealed class MaskClickCheck : Component, IPointerHandler
{
    /// <summary>None while there is nothing to tap yet.</summary>
    public Panel? Target { get; set; }

    /// <summary>Heard when somebody taps before there is a target. He may know already what to do.</summary>
    public Action? Impatient { get; set; }

    /// <summary>Comes after the control has had its click.</summary>
    public Action? CallBack { get; set; }

    public bool Handles(PointerKind kind) => kind == PointerKind.Click;

    public void Handle(PointerKind kind, PointerEvent news) => Take(target => target.Area.Contains(news.PlaceIn(target)));

    /// <summary>The key for whatever comes next.</summary>
    protected override void OnFrame()
    {
        if (Scene.Input.WasPressed(Key.Enter))
            Take(static _ => true);
    }

    private void Take(Func<Panel, bool> isMeant)
    {
        if (!Target.Exists())
            Impatient?.Invoke();
        if (!Target.Exists() || !isMeant(Target))
            return;
        var (target, done) = (Target, CallBack);
        Target = null;
        // What has been done already may have nothing to do now.
        if ((target.Get<Button>() ?? target.GetBelow<Button>()) is { Answers: true } button)
            button.Click();
        done?.Invoke();
    }
}
