/*
 * Chooses what falls from monsters and from single table rows, and lays it on the map. LoadDrops
 * builds one DropUnit for each listed monster type; MonsterDrop asks that unit for a result and
 * passes it to DropPool. DropItems works from a drop row instead and keeps its units by row id.
 * Both ways of scattering pull each place back onto the map before the item is made.
 */
namespace Vexa.Game.Battle.Services;

public sealed partial class MapService
{
    private const int PoolSize = 32;

    private readonly Dictionary<MonsterType, DropUnit> drops = [];
    /// <summary>
    /// Kept because building a unit can add listeners to the global attributes; a row asked for
    /// again reuses its unit.
    /// </summary>
    private readonly Dictionary<int, DropUnit> customDrop = [];

    /// <summary>Scatters what a fallen monster leaves.</summary>
    public void MonsterDrop(float x, float y, MonsterType type, int monsterId)
    {
        if (Rows.InMonster[monsterId].CantDropItem || !drops.TryGetValue(type, out var unit))
            return;
        var result = unit.GetPool();
        // On a first clear the special drop replaces the usual result and is not added to it.
        DropPool(x, y, IsFirstClear(type) ? New(Config.FristDrop).Get() : result);
    }

    /// <summary>Scatters pick-ups round a place.</summary>
    public void DropPool(float x, float y, Drop[]? result)
    {
        var source = new Vector2(x, y);
        var place = source;
        var isFirst = true;
        foreach (var drop in result ?? [])
        {
            // Ids below 1 are blank draws and leave nothing.
            for (var i = 0; drop.id >= 1 && i < drop.count; i++)
            {
                // Steps add up across all drops: the first item lies at the source, and each later
                // one is a step from the one before, even when the kind changes.
                if (!isFirst)
                    place += Luck.InDisc();
                isFirst = false;
                PositionFix(ref place, 0.1f, 0.1f);
                Battle.DropItem(place, drop.id, source);
            }
        }
    }

    /// <summary>Scatters what a row of drops yields.</summary>
    public void DropItems(float x, float y, int dropId)
    {
        if (!customDrop.TryGetValue(dropId, out var unit))
            customDrop.Add(dropId, unit = New([dropId]));
        var source = new Vector2(x, y);
        foreach (var drop in unit.Get())
        {
            // Each kind starts at the source again, unlike in DropPool. With counts 2 and 1, the
            // first and third items both start there.
            var place = source;
            for (var i = 0; drop.id >= 1 && i < drop.count; i++)
            {
                if (i > 0)
                    place += Luck.InDisc() * 1.5f;
                PositionFix(ref place, 0.1f, 0.1f);
                Battle.DropItem(place, drop.id, source);
            }
        }
    }

    private static DropUnit New(int[] ids) => new(ids, Services.GlobalService.Attributes);

    /// <summary>The king of a chapter falls for the first time. Its first star tells: a run leaves out chapters, which then count as passed.</summary>
    private bool IsFirstClear(MonsterType type)
    {
        var (battle, chapters) = (Services.OutSideAttributeInfo.EchoInfo, GameDataManager.Instance.AreaChapterModule);
        // Only BOSS1 can count, and only if a first drop is configured; other war types give
        // false.
        return type == MonsterType.BOSS1 && Config.FristDrop.Length > 0 && battle.Type switch
        {
            WarType.AreaChapter => battle.Index > 0 && !chapters.CheckHaveStar(battle.Index, 1),
            WarType.Level => battle.Index == chapters.GetUnLockChapterId(),
            _ => false,
        };
    }

    private void LoadDrops()
    {
        // Add throws on a key that is already there, so loading again needs empty tables.
        ClearDrops();
        // These two types draw from a pool and so can bring talent extras; the types below draw
        // afresh at each fall.
        drops.Add(MonsterType.NORMAL, New(Config.DropNormal).MakePool(PoolSize));
        drops.Add(MonsterType.ADVANCED, New(Config.DropSenior).MakePool(PoolSize));
        drops.Add(MonsterType.ELITE, New(Config.DropElite));
        drops.Add(MonsterType.BOSS1, New(Config.DropBoss1));
        drops.Add(MonsterType.BOSS2, New(Config.DropBoss2));
        drops.Add(MonsterType.BOSS3, New(Config.DropBoss3));
        drops.Add(MonsterType.BOX, New(Config.DropItems));
    }

    private void ClearDrops()
    {
        drops.Clear();
        customDrop.Clear();
    }
}
