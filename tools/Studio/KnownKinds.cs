/*
 * Collects, once and by reflection, the enum values that KindAttribute marks name on the types of
 * the game's assembly.
 */
using System.Collections;
using GameConfig.Enum;
using Vexa.Framework;
using Vexa.Game.Battle;

namespace Vexa.Studio;

/// <summary>The kinds of effect, skill, condition … for which the game has a class.</summary>
internal static class KnownKinds
{
    public static IReadOnlySet<Enum> All { get; } = typeof(GameBattleManager).Assembly.GetTypes()
        .SelectMany(static type => type.GetCustomAttributes(inherit: false)).SelectMany(Kinds).ToHashSet();

    /// <summary>
    /// Takes only marks whose direct base is KindAttribute of some enum; others give nothing.
    /// EffectType merely lets nameof compile.
    /// </summary>
    private static IEnumerable<Enum> Kinds(object mark) =>
        mark.GetType().BaseType is { IsGenericType: true } family && family.GetGenericTypeDefinition() == typeof(KindAttribute<>)
            ? ((IEnumerable)family.GetProperty(nameof(KindAttribute<EffectType>.Kinds))!.GetValue(mark)!).Cast<Enum>() : [];
}
