/*
 * Turns rows of the drop table into lists of pick-ups. The constructor gathers sure drops and
 * draws, and listens to world attributes that open talent extras. Get draws afresh each time,
 * while MakePool deals results ahead and GetPool hands them out in turn, adding a chance of an
 * extra at every tenth call. Without a pool, GetPool falls back to Get and gives no extras.
 */
using Vexa.Game.Battle.Rules;

namespace Vexa.Game.Battle.Services;

/// <summary>Some pick-ups of one kind that fall.</summary>
public readonly record struct Drop(int id, int count);

/// <summary>Decides what falls: sure things, draws, and now and then an extra that talents have opened.</summary>
public sealed class DropUnit
{
    private const int TalentEvery = 10;

    private readonly List<DropInfo> mustDrop = [];
    private readonly List<DropInfo[]> randomDrops = [];
    /// <summary>
    /// Factor on each opened extra's weight. Keys count by reference, so two entries with equal
    /// fields stay apart.
    /// </summary>
    private readonly Dictionary<DropInfo, float> talent = new(ReferenceEqualityComparer.Instance);
    private Drop[][]? dropPool;
    private int poolIndex;

    public DropUnit(int[] ids, Attrs world)
    {
        foreach (var id in ids)
        {
            var row = TableManager.Instance.Config.InDrop[id];
            mustDrop.AddRange(row.MustProp);
            // The same array is repeated, one place for each draw: three times means three
            // independent results.
            randomDrops.AddRange(Enumerable.Repeat(row.DropRandoms, row.RandomTims));
            OpenWith(world, AttributeGlobal.PRE_DROP_DRAWING, row.TanlentDraw);
            OpenWith(world, AttributeGlobal.PRE_DROP_COIN, row.TanlentCoin);
            OpenWith(world, AttributeGlobal.PRE_DROP_EQUIP, row.TalentEquip);
            OpenWith(world, AttributeGlobal.PRE_BOX_DROP, row.TalentBox);
            // The blank outcome keeps its plain weight, against which the opened extras compete.
            if (row.TalentNull.Length > 0)
                talent.TryAdd(row.TalentNull[0], 1);
        }
    }

    /// <summary>Draws so many results ahead, which then come round and round. What is missing among them would be missing all through the fight.</summary>
    public DropUnit MakePool(int size)
    {
        // Each draw is dealt and shuffled by itself, so results of different draws do not line up.
        // The size must be above zero, since GetPool takes the remainder by the pool's length.
        Drop[][] dealt = [.. randomDrops.Where(static draw => draw.Length > 0).Select(draw => Deal(draw, size))];
        dropPool = [.. Enumerable.Range(0, size).Select(place => (Drop[])[.. mustDrop.Select(static drop => new Drop(drop.ID, drop.Count)), .. dealt.Select(draws => draws[place])])];
        return this;
    }

    public Drop[] Get() =>
    [
        .. mustDrop.Select(static drop => new Drop(drop.ID, drop.Count)),
        .. randomDrops.Where(static draw => draw.Length > 0).Select(static draw => Pick(draw, static drop => drop.Weight)),
    ];

    public Drop[] GetPool()
    {
        if (dropPool is null)
            return Get();
        // The index counts calls, not places: with 32 results, call 33 gets the first again. The
        // array belongs to the pool, so callers must not change it.
        var result = dropPool[poolIndex++ % dropPool.Length];
        if (poolIndex % TalentEvery != 0 || talent.Count == 0)
            return result;
        var extra = Pick([.. talent.Keys], drop => (int)(talent[drop] * drop.Weight));
        return extra.id >= 1 ? [.. result, extra] : result;
    }

    /// <summary>So many draws at once, each thing as often among them as its weight says.</summary>
    private static Drop[] Deal(DropInfo[] drops, int size)
    {
        // Walks the summed weights in even steps from a random start. Weights 30 and 70 over 32
        // places give a step of 3.125, so the first thing comes 9 or 10 times.
        var (step, from) = (drops.Sum(static drop => drop.Weight) / (float)size, MathCommonFunction.random.NextFloat());
        var dealt = new Drop[size];
        var (place, passed) = (0, drops[0].Weight);
        for (var i = 0; i < size; i++)
        {
            // The bound on place keeps rounding from running past the last thing.
            while ((i + from) * step >= passed && place < drops.Length - 1)
                passed += drops[++place].Weight;
            dealt[i] = new Drop(drops[place].ID, drops[place].Count);
        }
        // Until here equal things lie side by side.
        MathCommonFunction.ShuffleArray(dealt);
        return dealt;
    }

    private static Drop Pick(DropInfo[] drops, Func<DropInfo, int> weightOf)
    {
        var chosen = drops[MathCommonFunction.RandWeight(Array.ConvertAll(drops, drop => weightOf(drop)))];
        return new Drop(chosen.ID, chosen.Count);
    }

    private void OpenWith(Attrs world, AttributeGlobal talents, DropInfo[] extras)
    {
        if (extras.Length == 0)
            return;
        world.GetAttribute(talents)!.AddChangeListener((value, _, _) =>
        {
            foreach (var extra in extras)
            {
                // The first positive value stays: 0.5 gives factor 50, so weight 10 counts as 500.
                // Later changes neither alter nor close it.
                if (value > 0)
                    talent.TryAdd(extra, value * 100);
            }
        });
    }
}
