using GameConfig;
using Vexa.Engine.Drawing;
using Vexa.Game.UI;

namespace Vexa.Game.Battle.Screens;

/// <summary>The name over something that lies on the field, in the colour of its quality.</summary>
public sealed partial class DropNameSubWidget : UIWindowWidget
{
    private static readonly Colour Plain = Colour.Parse("#FFF6E0");

    public void OnEnter(ItemComponent item)
    {
        var rows = TableManager.Instance.Config;
        var name = item.equpmentGet is { ID: > 0 } piece ? rows.TbExternalPropItem[piece.ID].Name : rows.InItem[item.id].Name;
        var quality = (int)(item.equpmentGet?.Quality ?? 0);
        m_text_Title.SetLocalText(name);
        m_text_Title.Colour = quality > 0 ? UIComonFun.QualityToColor(quality) : Plain;
    }
}
