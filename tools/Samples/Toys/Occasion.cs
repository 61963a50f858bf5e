/*
 * Pairs a condition that effects wait for with an action that brings it about on a ToyField. A
 * caller takes an occasion from All, finds through Row the trigger that pays a coin for it, and
 * runs Cause on the field. The causes press keys, cast, send battle events, or go through the
 * private helpers, which write health or create effects. The field needs a hero and at least two
 * slimes.
 */
using GameConfig;
using GameConfig.Enum;
using GameConfig.Struct;
using Vexa.Engine;
using Vexa.Framework;
using Vexa.Game.Battle.Rules;
using Vexa.Game.Battle;
using Vexa.Game.Flow;

namespace Vexa.Samples;

/// <summary>Something that effects can wait for, and how it comes about. Who waits for it earns a coin.</summary>
internal sealed record Occasion(EffectConditionType Kind, Action<ToyField> Cause)
{
    /// <summary>
    /// These IDs belong to different tables and cannot be swapped: Bubble and Poison are for buff
    /// effects, Boomerang for Fire, Elite for CreateMonster, Blade for AddHeroSkill, and Whirl and
    /// Poke for Cast.
    /// </summary>
    private const int Bubble = 2300004;
    private const int Poison = 2300002;
    private const int Boomerang = 12;
    private const int Elite = 1201;
    private const int Blade = 1001;
    private const int Whirl = 1101;
    private const int Poke = 903;

    /// <summary>
    /// Conditions may share a cause. REMOVE_BUFF begins like GET_BUFF, since a buff must be there
    /// before it can go. KEEP_STAND does nothing, because a hero left alone stands still.
    /// </summary>
    public static IReadOnlyList<Occasion> All { get; } =
    [
        new(EffectConditionType.KILLS, static field => Fell(field.Slimes[0])),
        new(EffectConditionType.HURT, static field => Hurt(field, field.Slimes[0], field.Hero)),
        new(EffectConditionType.SPECIAL_KILLS, static field => Fell(ToyField.Battle.CreateMonster(ToyField.Battle.PlaceOf(field.Slimes[1]), Elite, null))),
        new(EffectConditionType.REVIVE, static field => Do(field, EffectType.REVIVE, 2400001)),
        new(EffectConditionType.TARGET_HP, static field => Hurt(field, field.Hero, field.Slimes[0])),
        new(EffectConditionType.SELF_HP, static field => ToyField.Battle.AttributesOf(field.Hero)!.SetValue(AttrType.HP, 9f)),
        new(EffectConditionType.REMOVE_BUFF, static field => Do(field, EffectType.BUFF, Bubble)),
        new(EffectConditionType.GET_BUFF, static field => Do(field, EffectType.BUFF, Bubble)),
        new(EffectConditionType.CURE, static field => Do(field, EffectType.CURE, 200003)),
        new(EffectConditionType.MOVE, static field => field.Press(Key.D)),
        new(EffectConditionType.WEAPON_ATTACK, static _ => ToyField.Battle.AddHeroSkill(Blade)),
        new(EffectConditionType.BULLET_KILLS, static field =>
        {
            // With one health left, the boomerang itself makes the kill. Fell would not do here,
            // as it takes the last health without a bullet.
            Weaken(field.Slimes[0]);
            field.Fire(Boomerang);
        }),
        new(EffectConditionType.WAVE_START, static _ => GameEventMgr.Instance.Send(BattleEvent.OnWaveStart)),
        new(EffectConditionType.WAVE_SETTLE, static _ => GameEventMgr.Instance.Send(BattleEvent.OnWaveSettle)),
        new(EffectConditionType.CAST_HERO_SKILL, static field => field.Cast(Whirl)),
        new(EffectConditionType.KEEP_STAND, static _ => { }),
        new(EffectConditionType.HIT_ENTITY, static field => field.Fire(Boomerang)),
        new(EffectConditionType.HIT_PRO_ENTITY, static field =>
        {
            // The critical rate is raised before the throw, so that a critical hit is not left to
            // luck.
            ToyField.Battle.AttributesOf(field.Hero)!.SetValue(GameConfig.Enum.Attribute.CRIT_RATE, 1);
            field.Fire(Boomerang);
        }),
        new(EffectConditionType.HIT_BUFF_ENTITY, static field => field.Fire(Boomerang)),
        new(EffectConditionType.CAST_DEF, static field => field.Cast(Poke)),
        new(EffectConditionType.CAST_SKILL, static field => field.Cast(Whirl)),
        new(EffectConditionType.ENEMY_ADD_BUFF, static field => Do(field, EffectType.BUFF, Poison)),
        new(EffectConditionType.MAGIC_CARD_ACTIVE, static _ => ToyField.Services.MagicCardService.ActiveOneCard([301], star: 0)),
        new(EffectConditionType.CALL_FRIEND, static field => Do(field, EffectType.SUMMON_FOLLOWER, 901)),
    ];

    /// <summary>The row that pays for it.</summary>
    public int Row => TableManager.Instance.Config.InEffectConditionTrigger.DataList.First(row => row.Condition.Type == Kind && row.CasterEffects is [{ Type: EffectType.COIN }]).ID;

    /// <summary>
    /// Writes the health directly, so no damage effect and no attacker take part.
    /// </summary>
    private static void Fell(int monster) => ToyField.Battle.AttributesOf(monster)!.SetValue(AttrType.HP, 0f);

    private static void Weaken(int monster) => ToyField.Battle.AttributesOf(monster)!.SetValue(AttrType.HP, 1f);

    /// <summary>
    /// The first entity strikes the second, so HURT passes the slime first and the hero last. The
    /// damage row follows the striker: 100001 for the hero and 100011 for a slime.
    /// </summary>
    private static void Hurt(ToyField field, int who, int whom) =>
        ToyField.Battle.CreateEffect(new EffetInfo(EffectType.DAMAGE, who == field.Hero ? 100001 : 100011, []), who, who, who, 1, [new EffectParmas.TargetInfo(whom, who)]);

    /// <summary>
    /// The hero is the source and the first slime the listed target, whatever the effect. The row
    /// must belong to the given effect type, as 200003 does to CURE.
    /// </summary>
    private static void Do(ToyField field, EffectType what, int row) =>
        ToyField.Battle.CreateEffect(new EffetInfo(what, row, []), field.Hero, field.Hero, field.Hero, 1, [new EffectParmas.TargetInfo(field.Slimes[0], field.Hero)]);
}
