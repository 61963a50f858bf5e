namespace Vexa.Game.Lobby;

/// <summary>A combination as a sum, first itself and then its cards; the window tells of the one that is tapped.</summary>
public sealed class MagicCardGroupListSub2Widget : UIWindowWidget
{
    private int card;
    private int currSelectCardIndex;

    public void OnEnter(int combination)
    {
        (card, currSelectCardIndex) = (combination, 0);
        RefreshUI();
    }

    public void SetCurrSelectCardIndex(int slot)
    {
        currSelectCardIndex = slot;
        RefreshUI();
        (OwnerWindow as LandscapeMagicCardPreviewView)?.SetCurrSubSelectCardIndex(slot - 1);
    }

    private void RefreshUI()
    {
        int[] cards = [card, .. MagicCards.Row(card).ActiveLimit];
        ShowRow<MagicCardSmall5Widget, int>(Node, Enumerable.Range(0, cards.Length),
            (cell, slot) => cell.OnEnter(cards[slot], slot, cards.Length, slot == currSelectCardIndex, SetCurrSelectCardIndex));
    }
}
