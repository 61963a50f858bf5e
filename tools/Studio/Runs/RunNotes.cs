using System.Globalization;
using System.Numerics;
using GameConfig;
using GameConfig.Enum;
using GameConfig.Internal;
using GameConfig.Struct;
using Vexa.Game.Battle;
using Vexa.Game.Battle.Rules;
using Vexa.Game.Battle.Services;
using Vexa.Game.UI;

namespace Vexa.Studio;

/// <summary>Watches a fight and says how it went: what a player would remember of it.</summary>
internal sealed class RunNotes
{
    /// <summary>People read for that long before they take a skill.</summary>
    private const float ReadingSeconds = 4;

    /// <summary>Half of what one sees, and a little more.</summary>
    private static readonly Vector2 view = new(11, 6);

    private readonly List<float> picks = [];
    private float clock;
    private float time;
    private float firstKill;
    private float lowestHealth = 1;
    private float boss;
    private float idle;
    private float longestIdle;
    private float idleNow;
    private float taken;
    private float healthBefore;
    private int level = 1;
    private int kills;
    private int itemsBefore;
    private readonly Dictionary<string, float> wounds = [];

    private static GameBattleManager Battle => GameBattleManager.Instance;

    private static Tables Rows => TableManager.Instance.Config;

    /// <summary>Battle seconds so far, with those before an interruption.</summary>
    public float Time => time;

    public float TimeWithReading => time + picks.Count * ReadingSeconds;

    public float LowestHealth => lowestHealth;

    /// <summary>All that he has lost, in shares of his health.</summary>
    public float Lost => taken;

    /// <summary>Who has hurt him most.</summary>
    public string Wounds => $"hurt by {string.Join(", ", wounds.OrderByDescending(static wound => wound.Value).Take(3).Select(wound => $"{wound.Key} {wound.Value / wounds.Values.Sum() * 100:0} %"))}";

    /// <summary>Seconds with a boss.</summary>
    public float Boss => boss;

    public int Picks => picks.Count;

    /// <summary>The share of his health that he has lost at once.</summary>
    public float HardestBlow { get; private set; }

    /// <summary>Skills and cards that were in the fight.</summary>
    public IReadOnlyList<string> Held { get; private set; } = [];

    /// <summary>The battle was interrupted, and its clock begins anew.</summary>
    public void GoOn() => clock = 0;

    public void Look()
    {
        var services = Battle.SceService;
        var step = GameState.Now - clock;
        if (step <= 0)
            return;
        if (clock == 0)
            services.EffectService.RegisterCondition(new EffectCondition { Type = EffectConditionType.HURT, ID = Rows.InEffectCondHurt.DataList[0].ID }, CountWound);
        (clock, time) = (GameState.Now, time + step);
        (level, kills) = (services.HeroService.Level, services.StatisticsService.MonsterKills);
        if (kills > 0 && firstKill == 0)
            firstKill = time;
        while (picks.Count < services.SkillGroupService.LearnTimes)
            picks.Add(time);
        boss += services.MonsterService.BossCount > 0 ? step : 0;
        LookAtHealth(services.HeroService);
        CountIdle(services.HeroService, step);
    }

    public string Tell(string ending)
    {
        var services = Battle.SceService;
        Held =
        [
            .. services.SkillGroupService.Store.Select(static unit => English(unit.Config().Name)),
            .. services.MagicCardService.ActiveCardList.Keys.Select(static card => $"card {English(Rows.TbMagicCardList[card].Name)}"),
        ];
        var waits = picks.Zip(picks.Skip(1), static (before, after) => after - before).DefaultIfEmpty().ToArray();
        return string.Create(CultureInfo.InvariantCulture,
            $"{ending} {Clock(time)} ({Clock(time + picks.Count * ReadingSeconds)} with reading)  level {level}  picks {picks.Count} (first {picks.FirstOrDefault():0} s, then every {waits.Average():0}, at most {waits.Max():0})  "
            + $"kills {kills} (first {firstKill:0.0} s)  lowest health {lowestHealth * 100:0} %, lost {taken * 100:0} %, {HardestBlow * 100:0} % at once  boss {boss:0} s  nothing to do {idle:0} s, at most {longestIdle:0} at once  gold {services.StatisticsService.Coin}  "
            + $"stars {string.Join(" ", services.TaskService.TaskList.Select(static task => task.IsFinish ? "done" : $"{task.Progress}/{task.ProgressTarget}"))}  "
            + $"{Wounds}");
    }

    private static string Clock(float seconds) => string.Create(CultureInfo.InvariantCulture, $"{(int)seconds / 60}:{(int)seconds % 60:00}");

    private static string English(string text) => LocalizationMgr.Instance.GetText(text);

    private void CountWound(object? data, float bonus, int target, EffectModifyConditionParamCfg? change)
    {
        if (data is not EffectParmas.DamageDonditionInfo hit)
            return;
        var who = Battle.EcsCache.MonsterCache.TryGet(hit.casterEntity, out var monster) ? Rows.InMonster[monster.id].Res.ID : "what the fallen leave";
        var how = hit.bulletId > 0 ? $"{who}'s shots" : who;
        wounds[how] = wounds.GetValueOrDefault(how) + hit.value;
    }

    private void LookAtHealth(HeroService hero)
    {
        var whole = hero.DefenceAttributes ?? hero.HeroAttributes;
        var (health, most) = (whole.GetValue(AttrType.HP), whole.GetValue(AttrType.MAX_HP));
        // What he wears may raise the limit before it fills him up: only wounds count.
        if (health < healthBefore)
            lowestHealth = MathF.Min(lowestHealth, MathF.Max(0, health / most));
        var wound = MathF.Max(0, healthBefore - health) / most;
        (taken, HardestBlow) = (taken + wound, MathF.Max(HardestBlow, wound));
        healthBefore = health;
    }

    /// <summary>Nobody comes, nothing lies there to be picked up, and no chest or crystal waits in sight.</summary>
    private void CountIdle(HeroService hero, float step)
    {
        var items = Battle.EcsCache.ItemCache.Count;
        var isBusy = items < itemsBefore || IsAnyNear(hero.HeroPosition);
        itemsBefore = items;
        idleNow = isBusy ? 0 : idleNow + step;
        idle += isBusy ? 0 : step;
        longestIdle = MathF.Max(longestIdle, idleNow);
    }

    private static bool IsAnyNear(Vector2 hero)
    {
        foreach (var monster in Battle.EcsCache.MonsterCache.All)
        {
            var away = Vector2.Abs(Battle.PlaceOf(monster) - hero);
            if (away.X < view.X && away.Y < view.Y && !Battle.EcsCache.MonsterCache.Get(monster).IsBox)
                return true;
        }
        return ScriptedPlayer.NearestPlace(hero) is { } place && Vector2.Abs(place - hero) is var way && way.X < view.X && way.Y < view.Y;
    }
}
