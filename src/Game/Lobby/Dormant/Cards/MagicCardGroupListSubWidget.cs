namespace Vexa.Game.Lobby;

/// <summary>The cards of a combination; a tap shows one of them in the window.</summary>
public sealed partial class MagicCardGroupListSubWidget : UIWindowWidget
{
    public void OnEnter(int currSelectLinkGroupId)
    {
        var cards = MagicCards.Row(currSelectLinkGroupId).ActiveLimit;
        ShowRow<MagicCardSmall2Widget, int>(m_rect_Sub, Enumerable.Range(0, cards.Length), (cell, slot) => cell.OnEnter(cards[slot], slot, cards.Length, SelectOneCard));
    }

    public void SelectOneCard(int card) => (OwnerWindow as LandscapeMagicCardDescView)?.SelectOneCard(card);
}
