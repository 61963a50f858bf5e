/*
 * Of works in two passes. It first walks the battle maps for groups with a monster of the card and
 * notes, for each drop ID, a map that uses it; then it opens those drops and gathers their items
 * by PropID. A card whose monsters stand on no map gives an empty list.
 */
namespace Vexa.Game.Lobby;

/// <summary>An item that a kind of monster may leave behind, how often compared with the others, and on which battle maps.</summary>
internal sealed record MonsterDrop(int PropID, int Weight, List<int> Maps)
{
    private static Tables Rows => TableManager.Instance.Config;

    /// <summary>All of a card's monsters together.</summary>
    public static List<MonsterDrop> Of(int card)
    {
        var monsters = Rows.InMonster.DataList.Where(monster => monster.CardId == card).ToDictionary(static monster => monster.ID, static monster => monster.Type);
        Dictionary<int, int> firstMaps = [];
        foreach (var map in Rows.InMap.DataList)
        {
            foreach (var group in map.MonsterGroups)
            {
                if (!monsters.TryGetValue(group.ID, out var type))
                    continue;
                // TryAdd keeps the first map: if maps 3 and 5 both use drop 7, only 3 is noted.
                foreach (var drop in DropsOf(map, type))
                    firstMaps.TryAdd(drop, map.ID);
            }
        }
        List<MonsterDrop> found = [];
        foreach (var (drop, map) in firstMaps)
        {
            foreach (var item in Rows.InDrop[drop].DropRandoms)
            {
                // IDs below 1 are skipped before the item table is asked, and so are items whose
                // effect is not to give another item.
                if (item.ID < 1 || Rows.InItem[item.ID].Effect is not { Type: EffectType.ITEM or EffectType.RANDOM_ITEM, ID: var prop })
                    continue;
                // An item met again adds its map but keeps its first weight.
                if (found.Find(known => known.PropID == prop) is { } known)
                    known.Maps.Add(map);
                else
                    found.Add(new(prop, item.Weight, [map]));
            }
        }
        return found;
    }

    /// <summary>
    /// A type without a case of its own drops nothing.
    /// </summary>
    private static int[] DropsOf(MapCfg map, MonsterType type) => type switch
    {
        MonsterType.NORMAL or MonsterType.REMOTELY => map.DropNormal,
        MonsterType.ADVANCED => map.DropSenior,
        MonsterType.ELITE => map.DropElite,
        MonsterType.BOSS1 => map.DropBoss1,
        MonsterType.BOSS2 => map.DropBoss2,
        MonsterType.BOSS3 => map.DropBoss3,
        _ => [],
    };
}
