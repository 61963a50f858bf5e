/*
 * Paints one entry of LandscapeMagicCardGroupView, either a combination with its parts or the full
 * list of cards, and leaves sleep, choice, keys and taps to that window, which knows each cell by
 * index and place.
 */
namespace Vexa.Game.Lobby;

/// <summary>A combination as a sum of its cards, or all cards of the group.</summary>
public sealed partial class MagicCardGroupListWidget : UIWindowWidget
{
    private int index;

    private LandscapeMagicCardGroupView Window => (LandscapeMagicCardGroupView)OwnerWindow!;

    public void OnEnter(int entry, int index)
    {
        // Set before any painting, because Paint and its tap handlers read it.
        this.index = index;
        var (cards, isAll) = (Window.CardsOf(entry), entry == LandscapeMagicCardGroupView.AllCards);
        m_go_mainCarPos.Active = !isAll;
        m_go_allCard.Active = m_go_allTitle.Active = isAll;
        if (!isAll)
        {
            Paint(WidgetOn<MagicCardSmall3Widget>(m_go_Main), entry, LandscapeMagicCardGroupView.Whole, sign: "=");
            m_text_Title.SetLocalText(TableManager.Instance.Config.TbMagicCardList[entry].Name);
        }
        // Three parts get the signs "+", "+" and none; the full list gets no signs.
        ShowRow<MagicCardSmall3Widget, int>(isAll ? m_go_allCard : m_go_sub, Enumerable.Range(0, cards.Count),
            (cell, place) => Paint(cell, cards[place], place, isAll || place == cards.Count - 1 ? "" : "+"));
    }

    private void Paint(MagicCardSmall3Widget cell, int card, int place, string sign)
    {
        cell.OnEnter(card, sign, Window.IsAsleep(card), Window.IsSelectSameCurrSelectInfo(index, place), () => Window.OnTapOne(index, place));
        cell.Key = Window.KeyOf(index, place);
    }
}
