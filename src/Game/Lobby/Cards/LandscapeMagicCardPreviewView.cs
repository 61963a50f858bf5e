/*
 * Presents one kind of magic at a time, with its texts, star ratings and cards. Turn moves to a
 * kind and picks its first card, then RefreshUI redraws everything from currSelectFactionsId and
 * chosenCard. ShowChosen repaints just the large card, so a part of a combination can be shown
 * without changing the choice.
 */
namespace Vexa.Game.Lobby;

/// <summary>Introduces the kinds of magic, one at a time, with all their cards.</summary>
public sealed partial class LandscapeMagicCardPreviewView : DialogView
{
    private int currSelectFactionsId = (int)MagicGroup.PHYS;
    private int chosenCard;

    /// <summary>Tells of a part of the chosen combination, or with -1 of the combination itself.</summary>
    public void SetCurrSubSelectCardIndex(int part) => ShowChosen(part < 0 ? chosenCard : MagicCards.Row(chosenCard).ActiveLimit[part]);

    protected override void OnRegisterEvent()
    {
        m_btn_close.Clicked.Add(Close);
        m_btn_LeftBtn.Clicked.Add(() => Turn(-1));
        m_btn_RightBtn.Clicked.Add(() => Turn(1));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // A step of 0 keeps the starting kind but sets chosenCard, which RefreshUI needs.
        Turn(0);
    }

    private void Turn(int step)
    {
        var count = MagicCards.Rows.TbMagicCardFactions.DataList.Count;
        // Ids run from 1 to count and wrap at both ends: with 5 kinds, id 1 and step -1 give (0 -
        // 1 + 5) % 5 + 1 = 5.
        currSelectFactionsId = (currSelectFactionsId - 1 + step + count) % count + 1;
        // First throws on an empty sequence, so a kind needs at least one card.
        chosenCard = Cards().First().ID;
        RefreshUI();
    }

    private IEnumerable<MagicCardListCfg> Cards() => MagicCards.Rows.TbMagicCardList.DataList.Where(card => (int)card.Type == currSelectFactionsId);

    private void RefreshUI()
    {
        var kind = MagicCards.Rows.TbMagicCardFactions[currSelectFactionsId];
        m_img_factionImage1.Sprite = IconMgr.Instance.Common.Get(kind.Icon);
        m_text_Title.SetLocalText(kind.Name);
        m_text_Title_2.SetLocalText(kind.Desc);
        m_text_Title_3.SetLocalText(kind.Recommend);
        m_text_Title_4.SetLocalText(kind.RecommendDesc);
        foreach (var (row, stars) in new[] { m_go_star, m_go_star_1, m_go_star_2 }.Zip(kind.Star))
            WidgetOn<StarWidget>(row).Level = stars;
        ShowRow<MagicCardSmall3Widget, MagicCardListCfg>(m_go_Cards, Cards(), (cell, card) => cell.OnEnter(card.ID, "", isAsleep: false, card.ID == chosenCard, () =>
        {
            chosenCard = card.ID;
            RefreshUI();
        }));
        ShowChosen(chosenCard);
    }

    private void ShowChosen(int card)
    {
        var chosen = WidgetOn<MagicCardItemWidget>(m_go_Card);
        chosen.ShowCard(MagicCards.Row(card), 0);
        chosen.Sleep(false);
    }
}
