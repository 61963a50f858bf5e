using Vexa.Engine.Drawing;

namespace Vexa.Game.Battle.Screens;

/// <summary>The name over something that lies on the field, in the colour of its quality.</summary>
public sealed partial class DropNameSubWidget : UIWindowWidget
{
    private const float Gap = 8;
    private const float LineHeight = 26;

    private static readonly Colour Plain = Colour.Parse("#FFF6E0");

    private float width;

    /// <summary>How good a find it is.</summary>
    public int Quality { get; private set; }

    private static Tables Rows => TableManager.Instance.Config;

    /// <summary>What an item is called; empty for those that need no word.</summary>
    public static string NameOf(ItemComponent item) =>
        item.equpmentGet is { ID: > 0 } piece ? Rows.TbExternalPropItem[piece.ID].Name : Rows.InItem[item.id].Name;

    public void OnEnter(ItemComponent item)
    {
        Quality = item.equpmentGet is { ID: > 0 } piece ? Math.Max((int)piece.Quality, Rows.TbExternalPropItem[piece.ID].Quality) : 0;
        m_text_Title.SetLocalText(NameOf(item));
        m_text_Title.Colour = Quality > 0 ? UIComonFun.QualityToColor(Quality) : Plain;
        width = m_text_Title.PreferredWidth;
    }

    /// <summary>Whether one of two names would lie on the other.</summary>
    public bool Touches(DropNameSubWidget other)
    {
        var away = Node.LocalPosition - other.Node.LocalPosition;
        return MathF.Abs(away.X) < (width + other.width) / 2 + Gap && MathF.Abs(away.Y) < LineHeight;
    }
}
