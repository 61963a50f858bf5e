/*
 * Fills one reward card from an offer: it opens a pack, keeps the result in Reward, and for
 * equipment lets FoundGear compare it with what is worn. LandscapeLevelRewardView sets Action and
 * Key, and reads Reward when the card is taken.
 */
namespace Vexa.Game.Battle.Screens;

/// <summary>A reward on offer. Equipment says how it compares with what the hero wears.</summary>
public sealed partial class LandscapeLevelRewardSubWidget : UIWindowWidget
{
    public Action? Action { get; set; }

    public Key Key { set => m_btn_select.Key = value; }

    /// <summary>What is in it; packs are open.</summary>
    public SettlePropInfo Reward { get; private set; }

    public void OnEnter(PropInfo offer)
    {
        var real = EquipmentModule.UnPackPropByID(offer.PropID);
        // An opened pack counts as one piece whatever the offer's Count says; anything else keeps
        // its count.
        Reward = new SettlePropInfo(real.ID, EquipmentModule.IsPackProp(offer.PropID) ? 1 : offer.Count, real.Quality);
        var item = EquipmentHelper.GetItemConfigByID(real.ID)!;
        // Relies on the order of BackpackType: each value up to and including Shose is treated as
        // equipment.
        var isEquipment = item.BackpackType <= BackpackType.Shose;
        // Equipment takes its colour from the quality of this piece, other items from their table
        // row.
        m_text_name.Text = EquipmentHelper.GetColorStr(isEquipment ? real.Quality : (PropQuality)item.Quality, LocalizationMgr.Instance.GetText(item.Name));
        m_text_equipType.SetLocalText(item.BackpackType == BackpackType.Weapons ? "武器" : isEquipment ? "随身装备" : "道具", TextSheet.UI);
        m_text_desc.SetLocalText(item.Desc);
        m_text_desc.Node.Active = !isEquipment;
        m_go_equipContent.Active = isEquipment;
        this.ShowRewards(m_go_itemParent, [Reward]);
        if (isEquipment)
            FoundGear.Show(item, real.Quality, (m_go_attr1, m_text_attr1Type, m_text_attr1, m_go_attr1arrow),
                (m_go_attr2, m_text_attr2Type, m_text_attr2, m_go_attr2arrow), (m_go_attr3, m_text_attr3Type, m_text_attr3, m_go_attr3arrow));
    }

    protected override void OnRegisterEvent() => m_btn_select.Clicked.Add(() => Action?.Invoke());
}
