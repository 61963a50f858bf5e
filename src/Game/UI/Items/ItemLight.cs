using Vexa.Engine.Drawing;

namespace Vexa.Game.UI;

/// <summary>The light in which an item stands: that of its quality.</summary>
public static class ItemLight
{
    private const string Fallback = "#4C9BFF";

    /// <summary>Pieces of equipment differ in quality, everything else has always the same.</summary>
    public static PropQuality QualityOf(int item, PropQuality quality) =>
        ItemMarks.IsEquipment(item) || EquipmentHelper.GetItemConfigByID(item) is not { } row ? quality : (PropQuality)row.Quality;

    public static Colour Of(int item, PropQuality quality) =>
        Colour.Parse(EquipmentHelper.GetQualityShowInfo(QualityOf(item, quality))?.TextColor is { Length: > 0 } colour ? colour : Fallback);
}
