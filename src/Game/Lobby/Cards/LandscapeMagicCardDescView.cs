/*
 * SetId sets the card, the group and whether the card may join it, and RefreshUI paints card,
 * preview, price and group buttons from these fields and the card module. The buttons change the
 * module or a field and then repaint by the same way. The star being previewed is kept apart from
 * the star that the card has, which is asked from the module each time.
 */
namespace Vexa.Game.Lobby;

/// <summary>One magic card: what it does with each star, and the price of the next. While a group is filled, the card joins and leaves it here.</summary>
public sealed partial class LandscapeMagicCardDescView : DialogView
{
    private int configId;
    private bool joinState;
    private int groupIndex;
    /// <summary>
    /// The star whose effect is described. It begins at the card's own, and taps move it between 0
    /// and MostStars without changing the card.
    /// </summary>
    private int previewStar;
    private int selectLinkGroupIndex;

    private static MagicCardModule Module => MagicCards.Module;

    public void SetId(int card, bool join, int group)
    {
        (configId, joinState, groupIndex) = (card, join, group);
        previewStar = Module.GetMagicCardStar(card);
        RefreshUI();
    }

    /// <summary>
    /// Keeps group and join state, so that going to another card does not lose what the view was
    /// opened for.
    /// </summary>
    public void SelectOneCard(int card) => SetId(card, joinState, groupIndex);

    /// <summary>Chooses one of the combinations that need this card.</summary>
    public void SelectGoupCard(int index)
    {
        selectLinkGroupIndex = index;
        RefreshUI();
    }

    /// <summary>
    /// The stored index may stem from another card with more combinations. If this card has two,
    /// index 2 is answered with 0.
    /// </summary>
    public int GetSelectLinkGroupIndex() =>
        selectLinkGroupIndex < MagicCards.Rows.TbMagicCardList.DataList.Count(row => row.ActiveLimit.Contains(configId)) ? selectLinkGroupIndex : 0;

    protected override void OnRegisterEvent()
    {
        m_btn_close.Clicked.Add(Close);
        m_btn_LeftBtn.Clicked.Add(() => Turn(-1));
        m_btn_RightBtn.Clicked.Add(() => Turn(1));
        m_btn_UpStar.Clicked.Add(OnUpStar);
        m_btn_JoinCardGroup.Clicked.Add(() =>
        {
            Module.EnterToCardGroup(groupIndex, configId);
            RefreshUI();
        });
        m_btn_RemoveCardGroup.Clicked.Add(() =>
        {
            Module.RemoveByCardGroup(groupIndex, configId);
            RefreshUI();
        });
    }

    /// <summary>Goes on to the next card that is no combination.</summary>
    private void Turn(int step)
    {
        List<MagicCardListCfg> cards = [.. MagicCards.Rows.TbMagicCardList.DataList.Where(static card => !card.IsCombination())];
        // The index belongs to the card being left, so it goes back to 0 before the next one is
        // painted.
        selectLinkGroupIndex = 0;
        // Adding the count keeps the remainder from being negative: with 10 cards, a step back
        // from the first gives (0 - 1 + 10) % 10 = 9, the last.
        SelectOneCard(cards[(cards.FindIndex(card => card.ID == configId) + step + cards.Count) % cards.Count].ID);
    }

    private void RefreshUI()
    {
        var (card, stars, isOwned) = (MagicCards.Row(configId), Module.GetMagicCardStar(configId), Module.CheckCardIsUnlock(configId));
        var shown = WidgetOn<MagicCardItemWidget>(m_go_Card);
        shown.ShowCard(card, stars);
        shown.ShowFewWords(card);
        shown.Sleep(!isOwned);
        ShowPreview(card);
        var isFull = stars >= MagicCardModule.MostStars;
        m_text_cardType_1.SetLocalText(!isOwned ? "未获得此卡" : isFull ? "已满星" : "同样的卡可以换一颗星", TextSheet.UI);
        m_go_Price.Active = m_btn_UpStar.Node.Active = !isFull && isOwned;
        // The entry at the present star is the price of the next: at 2 stars, entry 2 pays for the
        // third. A full card has no next star, so the list is not asked.
        if (!isFull)
            ShowPrice(card.UpStarMaterial[stars]);
        // A group that does not exist yields null, and the comparison with true turns that into
        // not being a member.
        var isInGroup = Module.Groups.GetValueOrDefault(groupIndex)?.group.Contains(configId) == true;
        m_btn_JoinCardGroup.Node.Active = joinState && isOwned && !isInGroup;
        m_btn_RemoveCardGroup.Node.Active = joinState && isOwned && isInGroup;
    }

    /// <summary>A star that is tapped lights up, and a lit last one goes out.</summary>
    private void ShowPreview(MagicCardListCfg card)
    {
        for (var i = 0; i < MagicCardModule.MostStars; i++)
        {
            var (star, button) = (i + 1, m_go_SkillstarRight.Children[i].Get<Engine.UI.Button>()!);
            button.Node.Children[0].Active = i < previewStar;
            // Each repaint comes through here, so the former handler must go first; otherwise one
            // tap would toggle the star several times.
            button.Clicked.Clear();
            button.Clicked.Add(() =>
            {
                // With 3 stars lit, a tap on the third leaves 2, a tap on the fifth lights 5, and
                // a tap on the first leaves 1.
                previewStar = previewStar == star ? star - 1 : star;
                RefreshUI();
            });
        }
        m_text_start1Tag.SetLocalTextFormat("{0}星效果：", TextSheet.UI, previewStar);
        m_text_desc.Text = card.Describe(previewStar);
    }

    private void ShowPrice(GameConfig.Struct.PropInfo price)
    {
        var have = GameDataManager.Instance.GetPropCount(price.PropID);
        m_img_CastIcon.Sprite = IconMgr.Instance.Equip.Get(MagicCards.Rows.TbExternalPropItem[price.PropID].Icon);
        // The cast keeps the fraction, so 3 of 4 fills 0.75; owning more than the price stops at a
        // full bar.
        m_img_Slider.FillAmount = Math.Min(1, (float)have / price.Count);
        m_text_Cast.Text = $"{GameUITool.GetColorTagStr(have < price.Count ? Tints.TooLittle : Tints.Good, $"{have}")}/{price.Count}";
        m_btn_UpStar.SetButtonWithChildGray(have >= price.Count);
    }

    private void OnUpStar()
    {
        if (!Module.MagicCardUpStar(configId))
            return;
        PlaySound("Lobby/Sound_HeroStarLv");
        // The preview moves to the star just won, so that the text describes the card as it now
        // is.
        previewStar = Module.GetMagicCardStar(configId);
        RefreshUI();
    }
}
