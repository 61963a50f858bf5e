/*
 * Turns rewards into what the player really gets: a pack is replaced by random draws from its
 * table row, anything else passes through. UnPackPropInfo sends each reward through Open, which
 * calls UnPackPropByID once for each pack in the stack, then sorts and merges what comes out.
 * Nothing is added to the bag here; the caller receives only the list.
 */
namespace Vexa.Game.Player;

public sealed partial class EquipmentModule
{
    public static bool IsPackProp(int ID) => TableManager.Instance.Config.TbExternalRandomProp.GetOrDefault(ID) is not null;

    /// <summary>Opens a pack: draws one of the things that fit the current hero.</summary>
    public static EquipmentGetParam UnPackPropByID(int ID)
    {
        if (TableManager.Instance.Config.TbExternalRandomProp.GetOrDefault(ID) is not { } pack)
            return new EquipmentGetParam(ID, 1, PropQuality.White);
        var job = GameDataManager.Instance.HeroModule.GetCurrentJob();
        var fitting = pack.PropWeight.Where(entry => entry.Job == Job.ALL || entry.Job == job).ToArray();
        // A pack for other heroes alone still holds something.
        if (fitting.Length == 0)
            fitting = pack.PropWeight;
        // The index comes from the weights of the filtered array, so it must be used on that same
        // array, not on the whole pack.
        var drawn = fitting[MathCommonFunction.RandWeight([.. fitting.Select(static entry => entry.Weight)])];
        return new EquipmentGetParam(drawn.PropID, 1, drawn.Quality);
    }

    /// <summary>Opens the packs among rewards and puts equal items together, pieces of equipment first and each by itself.</summary>
    public List<SettlePropInfo> UnPackPropInfo(IEnumerable<SettlePropInfo> rewards)
    {
        var (pieces, items) = (new List<SettlePropInfo>(), new OrderedDictionary<int, SettlePropInfo>());
        foreach (var reward in rewards.SelectMany(Open))
        {
            // Stacks merge by id alone: 2 and later 3 of one item become one entry of 5, with the
            // place and quality of the first.
            if (Items[reward.PropID].PropType is PropType.Equipment or PropType.EquipmentS)
                pieces.Add(reward);
            else if (items.TryGetValue(reward.PropID, out var known))
                items[reward.PropID] = known with { PropCount = known.PropCount + reward.PropCount };
            else
                items.Add(reward.PropID, reward);
        }
        return [.. pieces, .. items.Values];
    }

    private static IEnumerable<SettlePropInfo> Open(SettlePropInfo reward)
    {
        if (!IsPackProp(reward.PropID))
            return [reward with { Quality = PropQuality.White }];
        // A reward of 3 packs makes 3 separate draws of count 1. A pack drawn out of a pack stays
        // closed.
        return Enumerable.Range(0, reward.PropCount).Select(_ => UnPackPropByID(reward.PropID))
            .Select(static inside => new SettlePropInfo(inside.ID, 1, inside.Quality));
    }
}
