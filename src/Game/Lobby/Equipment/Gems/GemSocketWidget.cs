/*
 * Shows one gem socket and reports taps on it by position. The click handler is added once and
 * reads the stored position and callback when tapped, so it serves whatever Show was given last.
 */
namespace Vexa.Game.Lobby;

/// <summary>One of the four sockets of a place on the body.</summary>
public sealed partial class GemSocketWidget : UIWindowWidget
{
    private int position;
    private Action<int>? tapped;

    public void Show(int position, EquipmentStructInfo? content, Action<int>? tapped)
    {
        (this.position, this.tapped) = (position, tapped);
        m_img_GemIcon.Node.Active = m_go_Gain.Active = content is not null;
        if (content is not { } gem)
            return;
        var rows = TableManager.Instance.Config;
        m_img_GemIcon.Sprite = IconMgr.Instance.Equip.Get(rows.TbExternalPropItem[gem.ID].Icon);
        // The attribute icon hangs on a chain of rows: the gem's Entry names a skill row, whose
        // effect id names the row with the attribute type.
        m_img_Attribute.Sprite = IconMgr.Instance.OfAttribute(rows.InEffectModifyAttribute[rows.InSkillExt[rows.TbEquipGem[gem.ID].Entry].Effect.ID].AttrType);
        m_text_Desc.Text = EquipmentHelper.GetGemValue(gem.ID);
    }

    protected override void OnRegisterEvent() => m_btn_Slot.Clicked.Add(() => tapped?.Invoke(position));
}
