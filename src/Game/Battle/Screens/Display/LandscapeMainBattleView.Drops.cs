/*
 * Handles one dropped item at a time. OnBattleHandDropItem takes an item that comes within reach,
 * shows hand and card, and frees them when it is out of reach. OnHandGetItem marks the item as
 * wanted and frees the card as well; in automatic battle it is called at once. handDropEntity ties
 * the two together.
 */
namespace Vexa.Game.Battle.Screens;

/// <summary>What lies at the hero's feet and waits for his hand: what it is, and whether it is better than what he wears.</summary>
public partial class LandscapeMainBattleView
{
    /// <summary>Whoever fights on beside it has read the card; the hand stays.</summary>
    private const double SecondsToRead = 5;

    /// <summary>The item on the card; less than 1 while there is none.</summary>
    private int handDropEntity;

    /// <summary>
    /// Stopped for each new card, so that an earlier card's time does not hide the next one too
    /// soon.
    /// </summary>
    private Tween? reading;

    private static string Say(string text) => LocalizationMgr.Instance.GetText(text, TextSheet.UI);

    private void OnBattleHandDropItem(int entity, ItemComponent item, bool isInReach)
    {
        // While item 12 has the card, news of item 15 is passed over. So is news that would leave
        // the hand as it is.
        if (handDropEntity >= 1 && handDropEntity != entity || m_btn_handGetItem.Node.Active == isInReach)
            return;
        handDropEntity = isInReach ? entity : -1;
        m_btn_handGetItem.Node.Active = m_go_dropRewardContent.Active = isInReach;
        if (!isInReach)
            return;
        ShowDrop(item);
        reading?.Stop();
        reading = Tween.Of(m_go_dropRewardContent).Wait(SecondsToRead).Then(() => m_go_dropRewardContent.Active = false);
        if (GameBattleManager.AutoBattle)
            OnHandGetItem();
    }

    private void OnHandGetItem()
    {
        if (handDropEntity < 1)
            return;
        m_btn_handGetItem.Node.Active = m_go_dropRewardContent.Active = false;
        // The item may have left the field since the card was shown. Here it only gets its mark;
        // nothing is put in the bag.
        if (Battle.EcsCache.ItemCache.Has(handDropEntity))
            Battle.EcsCache.ItemCache.Get(handDropEntity).canHandPic = true;
        handDropEntity = -1;
    }

    private void ShowDrop(ItemComponent item)
    {
        var effect = Rows.InItem[item.id].Effect;
        // A finished piece brings its own id and quality. Anything else is named by its effect and
        // counts as green.
        var (id, quality) = item.equpmentGet is { } piece ? (piece.ID, piece.Quality) : (effect.ID, PropQuality.Green);
        var prop = Rows.TbExternalPropItem[id];
        // Relies on the order of the enum: all types up to Shose are gear, so a new type has to be
        // put on the proper side of it.
        var isGear = prop.BackpackType <= BackpackType.Shose;
        m_text_dropReward_name.SetLocalText(prop.Name);
        m_text_dropReward_name.Colour = UIComonFun.QualityToColor((int)quality);
        m_img_dropRewardIcon.Sprite = IconMgr.Instance.Equip.Get(EquipmentHelper.GetIconID(id, quality));
        m_text_dropRewardDesc.Node.Active = !isGear;
        m_go_dropReward.Active = isGear;
        m_text_dropRewardType.Text = Say(!isGear ? "道具" : prop.BackpackType == BackpackType.Weapons ? "武器" : "随身装备");
        m_text_dropRewardDesc.SetLocalText(prop.Desc);
        if (isGear)
            FoundGear.Show(prop, quality, (m_go_dropRewardattr1, m_text_dropRewardattr1Type, m_text_dropRewardattr1, m_go_dropRewardattr1arrow),
                (m_go_dropRewardattr2, m_text_dropRewardattr2Type, m_text_dropRewardattr2, m_go_dropRewardattr2arrow),
                (m_go_dropRewardattr3, m_text_dropRewardattr3Type, m_text_dropRewardattr3, m_go_dropRewardattr3arrow));
    }
}
