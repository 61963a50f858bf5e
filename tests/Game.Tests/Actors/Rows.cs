/*
 * Writes directly into the tables of the current configuration, filed under the row's own ID, so
 * game code that looks a row up finds the test's row.
 */
using GameConfig;
using GameConfig.Internal;

namespace Vexa.Game.Tests.Actors;

/// <summary>Puts rows of a test into the tables that the game has loaded.</summary>
internal static class Rows
{
    private static Tables Tables => TableManager.Instance.Config;

    public static void Add(BuffCfg row) => Add(Tables.InBuffCfg, row.ID, row);

    public static void Add(PassiveSkillCfgoupSkillCfg row) => Add(Tables.InPassiveSkill, row.ID, row);

    public static void Add(PassiveGroupSkillCfg row) => Add(Tables.InPassiveGroupSkill, row.ID, row);

    public static void Add(BattleSkillCfg row) => Add(Tables.InBattleSkill, row.ID, row);

    public static void Add(MonsterCfg row) => Add(Tables.InMonster, row.ID, row);

    /// <summary>
    /// The cast reaches the settable indexer of the map. A row with the same ID is replaced without
    /// an error.
    /// </summary>
    private static void Add<TRow>(Table<int, TRow> table, int id, TRow row) where TRow : BeanBase =>
        ((IDictionary<int, TRow>)table.DataMap)[id] = row;
}
