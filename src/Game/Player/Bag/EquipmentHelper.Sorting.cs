/*
 * Orders pieces by folding the sort keys of each into one number and sorting those numbers
 * downwards. The weights are worked out once and then move in step with the uids through the
 * quicksort below, whose handling of ties decides the order of equal pieces.
 */
namespace Vexa.Game.Player;

public static partial class EquipmentHelper
{
    public static readonly IReadOnlyList<SortType> DefaultSortList =
        [SortType.EquipmetnS, SortType.Quality, SortType.Level, SortType.BackPackType, SortType.ID];

    /// <summary>Sorts pieces in place, the best first; <paramref name="type"/> comes before everything else when it is asked for.</summary>
    public static int[] SortEquipmentItem(int[] arr, bool appoint = false, SortType type = SortType.EquipmetnS) =>
        SortEquipmentItem(arr, appoint ? [type, .. DefaultSortList.Where(key => key != type)] : DefaultSortList);

    public static int[] SortEquipmentItem(int[] arr, IReadOnlyList<SortType> SortList)
    {
        var weights = Array.ConvertAll(arr, uid => WeightOf(uid, SortList));
        Sort(weights, arr, 0, arr.Length - 1);
        return arr;
    }

    /// <summary>All keys in one number, each with its own digits.</summary>
    private static ulong WeightOf(int uid, IReadOnlyList<SortType> keys)
    {
        // Each uid must be a piece in the bag; an unknown one throws here.
        var piece = Module.EquipmentInfoDic[uid];
        var item = Rows.TbExternalPropItem[piece.ID];
        var weight = 0ul;
        foreach (var key in keys)
        {
            // A value must stay below its room, or it spills into the key before it. The place is
            // taken from 9 so that lower places come first.
            var (value, room) = key switch
            {
                SortType.EquipmetnS => ((int)item.PropType, 10ul),
                SortType.Quality => ((int)piece.Quality, 100ul),
                SortType.Level => (piece.Level, 1000ul),
                SortType.BackPackType => (9 - (int)item.BackpackType, 10ul),
                SortType.ID => (piece.ID % 1_000_000, 1_000_000ul),
                _ => (Module.SynableDic.GetValueOrDefault(uid) ? 1 : 0, 10ul),
            };
            // Quality 3 followed by level 12 gives 3 * 1000 + 12 = 3012, still below quality 4 at
            // level 0 with 4000.
            weight = weight * room + (ulong)value;
        }
        return weight;
    }

    /// <summary>Equal pieces may change places; those who look at the bag know them in this order.</summary>
    private static void Sort(ulong[] weights, int[] uids, int low, int high)
    {
        while (low < high)
        {
            var (i, j, pivot, uid) = (low, high, weights[low], uids[low]);
            while (i < j)
            {
                // With weights 5, 9, 3 the pivot 5 passes over 3, 9 moves to the front and 5 fills
                // the gap: 9, 5, 3.
                while (i < j && weights[j] <= pivot)
                    j--;
                if (i < j)
                    (weights[i], uids[i++]) = (weights[j], uids[j]);
                while (i < j && weights[i] > pivot)
                    i++;
                if (i < j)
                    (weights[j], uids[j--]) = (weights[i], uids[i]);
            }
            (weights[i], uids[i]) = (pivot, uid);
            // Recursion sorts the heavier part; the loop goes on with the rest.
            Sort(weights, uids, low, i - 1);
            low = i + 1;
        }
    }
}
