using Vexa.Engine.UI;

namespace Vexa.Game.Lobby;

/// <summary>Lies over a part of the lobby without being in the way: a tap goes on to all that is beneath, and closes the list of gifts.</summary>
public sealed class ClickCheck : Component, IPointerHandler
{
    private const string GiftButton = "m_btn_limitedTimeGift";

    public bool Handles(PointerKind kind) => kind == PointerKind.Click;

    public void Handle(PointerKind kind, PointerEvent news)
    {
        var pointers = Scene.System<Pointers>();
        foreach (var hit in pointers.FindAll(news.Place))
        {
            // Two of these would send each other's clicks round for ever.
            if (hit.Node.Get<ClickCheck>() is not null)
                continue;
            pointers.Send(PointerKind.Click, hit.Node, news.Place);
            if (hit.Node.Name.Contains(GiftButton, StringComparison.Ordinal))
                return;
        }
        GameEventMgr.Instance.Send(LobbyEventDefine.LimitedTimeGiftItemExpandCloseEvent);
    }
}
