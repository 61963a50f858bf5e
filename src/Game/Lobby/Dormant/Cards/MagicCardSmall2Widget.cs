/*
 * Adds a name in its quality's colour to the inherited card cell, and passes the card on when
 * tapped.
 */
namespace Vexa.Game.Lobby;

/// <summary>A card of a combination, with its name.</summary>
public sealed partial class MagicCardSmall2Widget : MagicCardSmall3Widget
{
    public void OnEnter(int card, int slot, int count, Action<int> select)
    {
        // Of three cards, slots 0 and 1 get a plus and slot 2 gets none.
        OnEnter(card, slot < count - 1 ? "+" : "", isAsleep: false, isChosen: false, () => select(card));
        m_text_Title.SetLocalText(MagicCards.Row(card).Name);
        m_text_Title.Colour = UIComonFun.QualityToColor((int)MagicCards.Row(card).Quality);
    }
}
