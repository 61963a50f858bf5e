namespace Vexa.Game.Battle.Screens;

/// <summary>Something that a battle has brought, and how much of it.</summary>
public sealed partial class ItemWidget : UIWindowWidget
{
    /// <summary>It came for the victory itself.</summary>
    public bool Pass
    {
        set => m_go_pass.Active = value;
    }

    public void Display(SettlePropInfo prop)
    {
        var row = TableManager.Instance.Config.TbExternalPropItem.GetOrDefault(prop.PropID);
        m_img_icon.Sprite = IconMgr.Instance.Equip.Get(row?.Icon ?? "");
        // Only equipment differs in quality; a coin is a coin wherever it comes from.
        var hasOwnLook = row is { BgSource.Length: > 0, PropType: not (PropType.Equipment or PropType.EquipmentS) };
        m_img_quality.Sprite = IconMgr.Instance.Equip.Get(hasOwnLook ? row!.BgSource : $"IconBg{(int)prop.Quality}");
        m_text_count.Text = GameUITool.GetSimpleNumber(prop.PropCount);
    }
}
