namespace Vexa.Game.UI;

/// <summary>A small icon on its way to a counter.</summary>
public sealed partial class UIEffectItem : UIWindowWidget
{
    public EffectMgr.EffectLayer effectLayer { get; set; } = EffectMgr.EffectLayer.MidLayer;

    public void SetItemData(int propId)
    {
        m_img_icon.Sprite = IconMgr.Instance.Equip.Get(EquipmentHelper.GetIconID(propId, PropQuality.White));
        m_text_desc.Node.Active = false;
    }
}
