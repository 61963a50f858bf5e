using GameConfig;
using GameConfig.Enum;
using GameConfig.Struct;
using Vexa.Engine;
using Vexa.Game.Player;

namespace Vexa.Samples;

/// <summary>Gear as it piles up in a year: of all kinds and qualities, some of it raised.</summary>
internal static class FullBag
{
    public const int Pieces = 1200;
    private const int Gems = 60;

    /// <summary>How many of a hundred pieces have each quality, from grey to the finest.</summary>
    private static readonly int[] Shares = [14, 22, 22, 16, 10, 6, 4, 2, 2, 1, 1];

    public static void Fill(int pieces = Pieces)
    {
        var chance = new Chance(1);
        var (rows, bag) = (TableManager.Instance.Config, GameDataManager.Instance.EquipmentAndBagModule);
        var items = rows.TbExternalPropItem.DataList.ToLookup(static item => item.PropType);
        PropQuality[] qualities = [.. Shares.SelectMany(static (share, quality) => Enumerable.Repeat((PropQuality)quality, share))];
        bag.GetEquipment(Enumerable.Range(0, pieces).Select(place =>
        {
            // S grade begins at purple.
            var quality = Draw(qualities);
            var item = Draw([.. items[quality >= PropQuality.Purple && place % 4 == 0 ? PropType.EquipmentS : PropType.Equipment]]);
            return new EquipmentGetParam(item.ID, place % 8 == 0 ? 2 + chance.Below(30) : 1, quality);
        }));
        for (var i = 0; i < Gems; i++)
            bag.AddEquipmentProp(Draw([.. rows.TbEquipGem.DataList]).ID, 1, PropQuality.White, 1, ChangeReason.Normal);

        T Draw<T>(T[] all) => all[chance.Below(all.Length)];
    }
}
