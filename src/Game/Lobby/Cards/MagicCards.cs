using System.Globalization;

namespace Vexa.Game.Lobby;

/// <summary>What all screens want to know of magic cards.</summary>
internal static class MagicCards
{
    private static readonly char[] Comma = [','];

    public static Tables Rows => TableManager.Instance.Config;

    public static MagicCardModule Module => GameDataManager.Instance.MagicCardModule;

    public static MagicCardListCfg Row(int id) => Rows.TbMagicCardList[id];

    /// <summary>The card that an item of the bag stands for.</summary>
    public static MagicCardListCfg? OfItem(int item) =>
        EquipmentHelper.GetItemConfigByID(item) is { PropType: PropType.MagicCard } row ? Rows.TbMagicCardList.GetOrDefault(row.PropEffect) : null;

    /// <summary>The combinations that a group completes.</summary>
    public static IEnumerable<MagicCardListCfg> CombinationsOf(IReadOnlyCollection<int> group) =>
        Rows.TbMagicCardList.DataList.Where(card => card.IsCombination() && card.ActiveLimit.All(group.Contains));

    public static bool IsCombination(this MagicCardListCfg card) => card.ActiveLimit.Length > 0;

    /// <summary>What a card does with so many stars, in the player's language.</summary>
    public static string Describe(this MagicCardListCfg card, int stars) => LocalizationMgr.Instance.GetTextFormat(card.Desc, TextSheet.Common,
        [.. card.DescParams.Select(values => $"<color=#FFD982>{values.Split(Comma).Take(stars + 1).Last().ToString(CultureInfo.InvariantCulture)}</color>")]);
}
