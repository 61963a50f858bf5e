using Vexa.Engine.UI;

namespace Vexa.Game.Battle.Screens;

/// <summary>A button over the sticks that is only tapped: a drag that begins on it pushes the stick below.</summary>
public sealed class TapsOnly : Component, IPointerHandler
{
    private MobileJoystick? stick;

    public bool Handles(PointerKind kind) => kind is PointerKind.BeginDrag or PointerKind.Drag or PointerKind.EndDrag;

    public void Handle(PointerKind kind, PointerEvent news)
    {
        if (kind == PointerKind.BeginDrag)
            stick = Scene.System<Pointers>().FindAll(news.PressPlace).Select(static below => below.Node.Get<MobileJoystick>()).OfType<MobileJoystick>().FirstOrDefault();
        if (stick.Exists())
            stick.Handle(kind switch { PointerKind.BeginDrag => PointerKind.Down, PointerKind.Drag => PointerKind.Drag, _ => PointerKind.Up }, news);
    }
}
