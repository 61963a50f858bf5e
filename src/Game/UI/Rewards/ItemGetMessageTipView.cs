namespace Vexa.Game.UI;

/// <summary>Says in passing what the player got.</summary>
public sealed partial class ItemGetMessageTipView : RisingTip
{
    /// <summary>After so long one is clear of the place where the next begins.</summary>
    private const double SecondsApart = 0.75;

    private static ItemGetMessageTipView? last;

    private double begin;

    public void Init(SettlePropInfo itemInfo)
    {
        var name = LocalizationMgr.Instance.GetText(TableManager.Instance.Config.TbExternalPropItem[itemInfo.PropID].Name);
        m_text_Title.SetLocalTextFormat("你获得了 {0}", TextSheet.UI, name);
        var cell = WidgetOn<EquipmentItemWidget>(m_rect_ItemParent.Children[0]);
        cell.ShowItemDate(itemInfo);
        cell.ClearEvent();
        cell.Init((_, _, place) => GameDataManager.ShowInfoBubble(place, itemInfo.PropID));
        m_rect_ItemParent.Active = true;
        Paly();
    }

    /// <summary>Takes a text in the player's language.</summary>
    public void Init(string desc)
    {
        m_text_Title.Text = desc;
        m_rect_ItemParent.Active = false;
        Paly();
    }

    private void Paly()
    {
        var now = Node.Clock.Now;
        begin = last is { HasNode: true, Node.IsActiveInTree: true } ? Math.Max(now, last.begin + SecondsApart) : now;
        last = this;
        // Steadily, so that it stays ahead of the next one.
        Rise(m_tf_Plane, 210, 1.5, 0, Ease.Linear, wait: begin - now);
        Node.MoveToLast();
    }
}
