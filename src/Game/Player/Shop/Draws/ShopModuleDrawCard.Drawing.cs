/*
 * Draws one item from a pool by weight, bent by the pool's promises and limits. DrawCardNormal is
 * the way in: GetDrawCardResult picks a quality first and then an item that fits it, and Count
 * moves the counters afterwards. State lives in the NoramlDrawCardInfo passed in, which only Count
 * changes here; nothing in these methods saves it or hands out the item.
 */
using GameConfig.Shop;

namespace Vexa.Game.Player;

public sealed partial class ShopModuleDrawCard
{
    /// <summary>By how much a purple find grows likelier with each draw that its promise comes nearer.</summary>
    private const float PurpleStep = 0.1f;

    /// <summary>
    /// EquipmentID can also be the ID of a gem, a card or another prop, as Type tells.
    /// </summary>
    private readonly record struct DrawCardResult(PropQuality Quality, PropType Type, int EquipmentID);

    /// <summary>Draws once, and moves the pool's promises on.</summary>
    private static DrawCardResult DrawCardNormal(NoramlDrawCardInfo pool)
    {
        var constants = GetPoolConstant(pool.type)!;
        var find = GetDrawCardResult(pool, constants);
        // Must follow the draw, which reads the counters as they stood before it. Counting first
        // would turn a 1 into 0 and make a promise due one draw early.
        Count(pool, constants, find);
        return find;
    }

    private static DrawCardResult GetDrawCardResult(NoramlDrawCardInfo pool, PoolInfo constants)
    {
        var (qualities, items) = (GetQualityWeight(pool.type), GetEquipmentWeight(pool.type));
        // While the new player's find is pending, the ordinary promises don't narrow the draw,
        // even when one stands at 0.
        if (pool.GreenerHitTime[0] >= 0)
        {
            if (GreenerFind(pool, constants.GreenerHitInfo[0], qualities, items) is { } welcome)
                return welcome;
        }
        else if (constants.MustHitCfg.Where((_, place) => pool.MustHitLeftTime[place] == 0).LastOrDefault() is { } promise)
        {
            // When several promises are due, the last one in the configuration decides.
            qualities = OrAll([.. qualities.Where(quality => promise.Quality.Contains(quality.Quality) && promise.Type.Contains(quality.Type))], qualities);
        }
        var drawn = GetQuality(pool, constants, qualities);
        var fitting = ItemsOf(drawn, items);
        // For the first draws, equipment of the type that GetLeastEquipmentType names first is
        // preferred, as long as the pool has any that fits.
        if (pool.GreenerHitTime[1] >= 0 && EquipmentHelper.GetLeastEquipmentType(drawn.Quality) is [var place, ..])
            fitting = OrAll([.. fitting.Where(item => item.EquipmentType == place)], fitting);
        return new DrawCardResult(drawn.Quality, drawn.Type, GetEquipment(OrAll(fitting, items)).EquipmentID);
    }

    /// <summary>What a new player is promised, once it is due or a draw comes up to it by itself.</summary>
    private static DrawCardResult? GreenerFind(NoramlDrawCardInfo pool, GreenerHitInfo welcome, PoolQualityWeight[] qualities, PoolEquipmentWeight[] items)
    {
        var constants = GetPoolConstant(pool.type)!;
        // Before the find is due, a trial draw decides whether it comes early. Its quality is then
        // thrown away, and whichever way it goes on draws anew. At 0 the trial is skipped.
        if (pool.GreenerHitTime[0] > 0 && !welcome.Quality.Contains(GetQuality(pool, constants, qualities).Quality))
            return null;
        // A PropID other than -1 names the very item, so nothing is left to chance.
        if (welcome.PropID != -1)
            return new DrawCardResult(welcome.Quality[0], Rows.TbExternalPropItem[welcome.PropID].PropType, welcome.PropID);
        var drawn = GetQuality(pool, constants, OrAll([.. qualities.Where(quality => welcome.Quality.Contains(quality.Quality))], qualities));
        var fitting = ItemsOf(drawn, items);
        // Falls back in steps: items of the welcome types, then those that fit the drawn quality,
        // then all of the pool.
        var item = GetEquipment(OrAll([.. fitting.Where(item => welcome.Type.Contains(item.EquipmentType))], OrAll(fitting, items)));
        return new DrawCardResult(drawn.Quality, drawn.Type, item.EquipmentID);
    }

    private static PoolQualityWeight GetQuality(NoramlDrawCardInfo pool, PoolInfo constants, PoolQualityWeight[] qualities)
    {
        // Once the round has had its fill of purple finds, purple drops out, unless nothing else
        // is left, as when a promise has narrowed the choice to purple.
        if (constants.HitMaxTime > 0 && pool.HitTime >= constants.HitMaxTime)
            qualities = OrAll([.. qualities.Where(static quality => quality.Quality != PropQuality.Purple)], qualities);
        // The first promise's countdown steers purple, so the pool needs at least one. With 10 or
        // more draws left purple weighs nothing, with 5 left a weight of 100 counts as 50, and at
        // 0 it counts in full.
        var purple = Math.Clamp(1 - PurpleStep * pool.MustHitLeftTime[0], 0, 1);
        return qualities[MathCommonFunction.RandWeight(
            [.. qualities.Select(quality => quality.Quality == PropQuality.Purple ? (int)(purple * quality.Weight) : quality.Weight)])];
    }

    /// <summary>Each quality of a gem or card is an item of its own; equipment has all of them.</summary>
    private static PoolEquipmentWeight[] ItemsOf(PoolQualityWeight drawn, PoolEquipmentWeight[] items) =>
        [.. items.Where(item => item.Type == drawn.Type && (drawn.Type is not (PropType.Gem or PropType.MagicCard) || Rows.TbExternalPropItem[item.EquipmentID].Quality == (int)drawn.Quality))];

    /// <summary>
    /// The list must not be empty; callers see to that with OrAll.
    /// </summary>
    private static PoolEquipmentWeight GetEquipment(PoolEquipmentWeight[] items) => items[MathCommonFunction.RandWeight([.. items.Select(static item => item.Weight)])];

    /// <summary>A rule that leaves nothing to draw from does not hold.</summary>
    private static T[] OrAll<T>(T[] chosen, T[] all) => chosen.Length > 0 ? chosen : all;

    private static void Count(NoramlDrawCardInfo pool, PoolInfo constants, DrawCardResult find)
    {
        // With a HitCircleTime of 10 the counter runs from 1 to 9, and the tenth draw sets both
        // numbers to 0, so a purple find on that draw isn't counted.
        if (constants.HitCircleTime > 0)
        {
            (pool.HitCircleTime, pool.HitTime) = pool.HitCircleTime < constants.HitCircleTime - 1
                ? (pool.HitCircleTime + 1, pool.HitTime + (find.Quality == PropQuality.Purple ? 1 : 0)) : (0, 0);
        }
        // Stops at -1, so a start of 2 covers three draws.
        if (pool.GreenerHitTime[1] >= 0)
            pool.GreenerHitTime[1]--;
        // A find of a welcome quality ends the wait at once; so does the draw made at 0, which
        // goes to -1 either way.
        if (pool.GreenerHitTime[0] >= 0)
            pool.GreenerHitTime[0] = constants.GreenerHitInfo[0].Quality.Contains(find.Quality) ? -1 : pool.GreenerHitTime[0] - 1;
        for (var i = 0; i < constants.MustHitCfg.Length; i++)
        {
            var promise = constants.MustHitCfg[i];
            // With Times 10 a fitting find sets 9; nine misses bring it to 0, and the tenth draw
            // finds the promise due.
            pool.MustHitLeftTime[i] = promise.Quality.Contains(find.Quality) && promise.Type.Contains(find.Type) ? promise.Times - 1 : pool.MustHitLeftTime[i] - 1;
        }
        pool.AllDrawCardCount++;
    }
}
