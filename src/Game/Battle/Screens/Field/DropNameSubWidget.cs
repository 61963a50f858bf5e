using Vexa.Game.Battle.Services;

namespace Vexa.Game.Battle.Screens;

/// <summary>The name over a rare find on the field, in the colour of its quality, for a hero who is near.</summary>
public sealed partial class DropNameSubWidget : UIWindowWidget
{
    private const float Gap = 8;
    private const float LineHeight = 26;
    private const float Reach = 4 * LandscapeMainBattleDownWidget.Step;

    private float width;

    /// <summary>How good a find it is.</summary>
    public int Quality { get; private set; }

    public bool IsNear { get; private set; }

    private static Tables Rows => TableManager.Instance.Config;

    /// <summary>What every fight has needs no word.</summary>
    public static bool IsRare(ItemComponent item) => Find(item).Quality >= (int)PropQuality.Blue;

    public void OnEnter(ItemComponent item)
    {
        (var name, Quality) = Find(item);
        m_text_Title.SetLocalText(name);
        m_text_Title.Colour = UIComonFun.QualityToColor(Quality);
        width = m_text_Title.PreferredWidth;
        IsNear = false;
    }

    /// <summary>Returns whether the hero has come near or has left.</summary>
    public bool Watch(Node hero)
    {
        var was = IsNear;
        IsNear = (hero.LocalPosition - Node.LocalPosition).LengthSquared() < Reach * Reach;
        return IsNear != was;
    }

    /// <summary>Whether one of two names would lie on the other.</summary>
    public bool Touches(DropNameSubWidget other)
    {
        var away = Node.LocalPosition - other.Node.LocalPosition;
        return MathF.Abs(away.X) < (width + other.width) / 2 + Gap && MathF.Abs(away.Y) < LineHeight;
    }

    private static (string Name, int Quality) Find(ItemComponent item)
    {
        var effect = Rows.InItem[item.id].Effect;
        var piece = item.equpmentGet is { ID: > 0 } found ? found : null;
        if (piece is null && (effect.Type != EffectType.ITEM || StatisticsService.IsCounted(effect.ID)))
            return ("", 0);
        var row = Rows.TbExternalPropItem[piece?.ID ?? effect.ID];
        return (row.Name, Math.Max((int)(piece?.Quality ?? 0), row.Quality));
    }
}
