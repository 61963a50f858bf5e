/*
 * Fills one quality group of a chest's contents: the name of the quality, its chance and a cell
 * for each item.
 */
namespace Vexa.Game.Lobby;

/// <summary>All that a chest holds of one quality.</summary>
public sealed partial class PoolProbabilityWidget : UIWindowWidget
{
    public void Init(PoolContentShowInfo group)
    {
        m_go_STag.Active = group.type == PropType.EquipmentS;
        m_text_Quality.Text = EquipmentHelper.GetColorStr(group.quality, super: false);
        m_text_Probability.Text = $"{group.probability:0.00%}";
        this.ShowRewards(m_go_Items, group.Ids.Select(id => new SettlePropInfo(id, 0, group.quality)));
        // The cells exist only once ShowRewards has run, so their wear tags are hidden after it.
        foreach (var cell in m_go_Items.Children)
            WidgetOn<EquipmentItemWidget>(cell).SetWearTag(false);
    }
}
