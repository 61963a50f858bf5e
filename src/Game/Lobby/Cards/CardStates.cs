/*
 * Each text takes one state, follows its buff row to the damage or attribute row that its effects
 * name, and puts the numbers into a localized sentence. The static fields hold IDs only, so the
 * tables are read when a text is asked for and not when the class is first used.
 */
using Vexa.Game.Battle.Rules;

namespace Vexa.Game.Lobby;

/// <summary>What the states do that magic cards bring, told with the numbers of their rows.</summary>
public static class CardStates
{
    private static readonly State burn = new(2300001), poison = new(2300002), frostbite = new(2300003), paralysis = new(2300005), holyLight = new(2300006);

    /// <summary>
    /// The damage of one hit is spread over the interval: a ratio of 0.3 every 2 seconds reads 15%
    /// a second.
    /// </summary>
    public static string Burn => Tell("每秒{0}%伤害，持续{1}秒，最多{2}层。", Percent(burn.Hit.DamageRatio / burn.Row.Interval), burn.Seconds, burn.Row.Overlays);

    public static string Poison => Tell("每秒{0}点伤害，持续{1}秒，最多{2}层。", poison.Points / poison.Row.Interval, poison.Seconds, poison.Row.Overlays);

    /// <summary>
    /// The attribute is changed by a factor, so 0.7 is told as 30% slower.
    /// </summary>
    public static string Frostbite => Tell("每秒{0}点伤害，走慢{1}%，持续{2}秒，最多{3}层。",
        frostbite.Points / frostbite.Row.Interval, Percent(1 - frostbite.Change.Value), frostbite.Seconds, frostbite.Row.Overlays);

    public static string Paralysis => Tell("每{0}秒{1}%伤害，持续{2}秒。", paralysis.Row.Interval, Percent(paralysis.Hit.DamageRatio), paralysis.Seconds);

    public static string HolyLight => Tell("你的神圣伤害+{0}%，持续{1}秒，最多{2}层。", Percent(holyLight.ValueOf(EffectType.MOD_ATTR)), holyLight.Seconds, holyLight.Row.Overlays);

    private static Tables Rows => TableManager.Instance.Config;

    private static string Tell(string text, params object[] numbers) => LocalizationMgr.Instance.GetTextFormat(text, TextSheet.UI, numbers);

    /// <summary>
    /// Keeps one decimal: 0.1234 becomes 12.3.
    /// </summary>
    private static float Percent(float share) => MathF.Round(100 * share, 1);

    /// <summary>
    /// Looks up the rows behind an ID anew at each use. Seconds counts whole intervals only: a
    /// duration of 5 with an interval of 2 gives 4.
    /// </summary>
    private readonly record struct State(int Id)
    {
        public EffectBuffCfg Row => Rows.InEffectBuff[Id];

        public EffectDamageCfg Hit => Rows.InEffectDamage[EffectOf(EffectType.DAMAGE).ID];

        public EffectModifyAttributeCfg Change => Rows.InEffectModifyAttribute[EffectOf(EffectType.MOD_ATTR).ID];

        public float Points => CharAttrFormula.LeastDamage + ValueOf(EffectType.DAMAGE);

        /// <summary>Until it works for the last time.</summary>
        public float Seconds => Row.Interval > 0 ? MathF.Floor(Row.Duration / Row.Interval) * Row.Interval : Row.Duration;

        /// <summary>
        /// An effect without a VALUE number counts as 0, but the effect itself must be in the row,
        /// as First throws when it finds none.
        /// </summary>
        public float ValueOf(EffectType type) => EffectOf(type).Params.FirstOrDefault(static number => number.Type == EffectParamType.VALUE)?.Value ?? 0;

        private EffetInfo EffectOf(EffectType type) => Row.Effects.First(effect => effect.Type == type);
    }
}
