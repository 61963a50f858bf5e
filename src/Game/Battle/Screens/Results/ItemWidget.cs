using GameConfig;
using GameConfig.Enum;
using Vexa.Game.Flow;
using Vexa.Game.UI;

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
        m_img_quality.Sprite = IconMgr.Instance.Equip.Get(
            prop.Quality == PropQuality.White && row is { BgSource.Length: > 0 } ? row.BgSource : $"IconBg{(int)prop.Quality}");
        m_text_count.Text = GameUITool.GetSimpleNumber(prop.PropCount);
    }
}
