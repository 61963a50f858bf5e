/*
 * Looks at whether tables have rows, not at what the rows say. Run first tells of filled tables
 * whose row type is marked as unused, then of tables named in Needed that are empty. Both go
 * straight to Found, as text that begins with a file and a line.
 */
using System.Reflection;
using GameConfig;
using GameConfig.Declaring;

namespace Vexa.Forge;

/// <summary>Finds tables without which the game does not start, no battle begins or the lobby stays empty, and rows that nothing reads.</summary>
internal static class StartCheck
{
    /// <summary>
    /// The names serve as keys into the content and as file names in the message; nameof ties them
    /// to Tables, so a renamed table stops the build.
    /// </summary>
    private static readonly string[] Needed =
    [
        nameof(Tables.InHero), nameof(Tables.InWeapon), nameof(Tables.InSkillExt), nameof(Tables.InHeroUpgrade), nameof(Tables.InMap), nameof(Tables.InMonster), nameof(Tables.InItem),
        nameof(Tables.InSkillGroup), nameof(Tables.InSkillRules), nameof(Tables.InEffectCure), nameof(Tables.InEffectTeleport), nameof(Tables.InEffectCamera), nameof(Tables.InEffectResource),
        nameof(Tables.LocalzationCommon), nameof(Tables.TbMessageTip), nameof(Tables.TbOthers), nameof(Tables.TbNewPlayer), nameof(Tables.TbPlayerUpgrade),
        nameof(Tables.TbHeroInfo), nameof(Tables.TbHeroStar), nameof(Tables.TbHeroSkin), nameof(Tables.TbHeroLevel),
        nameof(Tables.TbTalentQuality), nameof(Tables.TbTalentBaseLevel), nameof(Tables.TbCumulativeRewards), nameof(Tables.TbEndlessTreasure),
        nameof(Tables.TbRoadCfg), nameof(Tables.TbTitleCfg), nameof(Tables.TbUserFrame), nameof(Tables.TbUserHead), nameof(Tables.TbAreaWorld),
        nameof(Tables.TbAreaChapter), nameof(Tables.TbAreaChapterInSwitch), nameof(Tables.TbChapterMain), nameof(Tables.TbDailyChallenge), nameof(Tables.TbRobot), nameof(Tables.TbGuide), nameof(Tables.TbRedot), nameof(Tables.TbExternalPropItem),
    ];

    public static void Run(Inspection on)
    {
        // An unused table without rows passes; the row count is also what allows Rows[0] to be
        // read for the file.
        foreach (var table in on.Content.Tables.Where(static table => table.Rows.Count > 0 && table.RowType.IsDefined(typeof(UnusedAttribute))))
            on.Found.Add($"{table.Rows[0].File}:1: nothing in the game reads {table.Name}; delete this file.");
        // An empty table has no row to take a file from, so the path is built from the name.
        foreach (var table in Needed.Where(table => on.Content[table].Rows.Count == 0))
            on.Found.Add($"Tables/{table}.json:1: {table} needs rows, or the game cannot be played.");
    }
}
