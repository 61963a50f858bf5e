/*
 * Looks at effects wherever they stand in the content, then at the tables that describe them. Run
 * walks through all records and sends each EffetInfo to Look, together with the row and path where
 * it stands, since the same effect can work in one place and do nothing in another. After that it
 * checks which triggers have a target and whether the ids of the effect tables are unique across
 * those tables.
 */
using GameConfig;
using GameConfig.Enum;
using GameConfig.External;
using GameConfig.Internal;
using GameConfig.Struct;

namespace Vexa.Forge;

/// <summary>Finds effects that cannot work where they stand.</summary>
internal static class EffectCheck
{
    // Nobody is hit where these rows run their effects, so damage finds no target.
    private static readonly Type[] WithoutTarget =
        [typeof(SkillCfg), typeof(SkillExtCfg), typeof(GameConfig.Internal.SkillTalentCfg), typeof(SkillBuffCfg), typeof(ItemCfg), typeof(MapEffectCfg), typeof(HeroCfg), typeof(PropItem)];

    private static readonly EffectConditionType[] NamingUnits =
    [
        EffectConditionType.HURT, EffectConditionType.BULLET_KILLS, EffectConditionType.HIT_ENTITY, EffectConditionType.HIT_PRO_ENTITY,
        EffectConditionType.HIT_BUFF_ENTITY, EffectConditionType.CAST_DEF, EffectConditionType.CAST_SKILL, EffectConditionType.MAGIC_CARD_ACTIVE, EffectConditionType.CALL_FRIEND,
    ];

    public static void Run(Inspection on)
    {
        foreach (var at in on.Records)
        {
            // The delegate ties row and path to each message, so that Look only needs to give a
            // condition and advice.
            if (at.Record is EffetInfo effect)
                Look(on, effect, at.Row, at.Path, (holds, advice) => on.Note(at.Row, holds, $"\"{at.Path}\": {advice}"));
        }

        on.Each<EffectConditionTriggerCfg>((trigger, must) =>
            must(trigger.TargetEffects.Length == 0 || NamingUnits.Contains(trigger.Condition.Type),
                $"{trigger.Condition.Type} names no target, so its \"TargetEffects\" reach nobody; wait for {string.Join(", ", NamingUnits)}"));
        foreach (var row in on.Content.Tables.Where(static table => table.Name.StartsWith("InEffectCond", StringComparison.Ordinal) || table.Name == "InEffectCallFriend").SelectMany(static table => table.Rows))
            on.Note(row, (int)row.Key < 10_000_000, "ids of conditions stay below 10000000");

        // Maps each id to the first table that used it; later tables with the same id are the ones
        // reported.
        var owners = new Dictionary<int, string>();
        foreach (var table in on.Content.Tables.Where(static table => table.Name.StartsWith("InEffect", StringComparison.Ordinal)))
        {
            // TryAdd is evaluated before the message, so the lookup in the message finds an entry
            // even for a new id. Tables of conditions begin with "InEffect" too and share this
            // range of ids.
            foreach (var row in table.Rows.Where(static row => (int)row.Key >= 10)) // code asks for the lower ones
                on.Note(row, owners.TryAdd((int)row.Key, table.Name), $"{owners[(int)row.Key]} has this id too, so nobody would notice a mix-up; take a free one");
        }
    }

    /// <summary>
    /// A VALUE of 0 counts as none.
    /// </summary>
    private static bool HasValue(EffetInfo effect) => effect.Params.Any(static number => number.Type == EffectParamType.VALUE && number.Value != 0);

    private static void Look(Inspection on, EffetInfo effect, AuthoredRow row, string list, Must must)
    {
        must(effect.Params.Select(static number => number.Type).Distinct().Count() == effect.Params.Length,
            $"{effect.Type} has two numbers of one kind, and only the first counts");
        must(effect.Type is not (EffectType.INCREASEEXP or EffectType.COIN) || HasValue(effect), $"{effect.Type} gives nothing without a VALUE");
        // Holds only for effects directly in the list "Effect" of a talent; those are excused from
        // having a value of their own.
        var talentBringsValue = row.Record is GameConfig.Internal.SkillTalentCfg && list == nameof(GameConfig.Internal.SkillTalentCfg.Effect);
        // One source of a value is enough: the effect, the talent or the row. If the row is
        // missing, null != 0 is true and the rule passes, so only an existing row with 0 is
        // reported.
        must(effect.Type != EffectType.MOD_ATTR || HasValue(effect) || talentBringsValue || on.Find<EffectModifyAttributeCfg>(effect.ID)?.Value != 0, $"MOD_ATTR {effect.ID} changes nothing: hand it a VALUE, or write one into its row");
        must(effect.Type != EffectType.DAMAGE || !WithoutTarget.Contains(row.Record.GetType()),
            "DAMAGE finds nobody here; let a bullet, a buff or a chain deal it");
        // Both the name of the list and the type of the row must fit, since other row types may
        // have a list of the same name.
        must(effect.Type != EffectType.BULLET_SPLIT || list is nameof(BulletCfg.HitEffects) or nameof(EffectModifyBulletCfg.ExtraHitEffects) && row.Record is BulletCfg or EffectModifyBulletCfg,
            "BULLET_SPLIT works only among what a bullet does when it hits");
        // Passes if the monster has no row; otherwise its template must be among the baked assets.
        must(effect.Type != EffectType.TRANSFORM || on.Find<MonsterCfg>(effect.ID) is not { } shape || on.Assets.Has($"Prefab/Monster/{shape.Res.ID}"),
            $"nobody can take the shape of InMonster {effect.ID}: it is drawn in frames and has no template");
    }
}
