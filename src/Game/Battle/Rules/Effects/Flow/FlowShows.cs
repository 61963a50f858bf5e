/*
 * Creates other effects from the lists in their rows, by timer, by chance or by choice of unit.
 * The timed classes count in OnUpdate and call Exit on themselves when their time or list is used
 * up; those built on ComposedShow may also end once the caster or the owner is dirty. The random
 * one decides in OnInit, and the selecting one does its whole work in a single update.
 */
namespace Vexa.Game.Battle.Rules;

/// <summary>Effects that go on for as long as their caster and owner are there.</summary>
public abstract class ComposedShow : BaseShow
{
    public override bool IsEnableExit() => base.IsEnableExit() || Battle.IsDirty(ownerEntity) || Battle.IsDirty(Caster);
}

/// <summary>Sets effects going again and again for a while, for the caster or for all his friends.</summary>
[Effect(EffectType.GROUP)]
public sealed class GroupShow : ComposedShow
{
    private readonly List<int> friends = [];
    private EffectGroupCfg config = null!;
    private float time;
    private float next;

    public override void OnInit()
    {
        config = Rows.InEffectGroup.Get(Id);
        (time, next) = (0, config.Interval);
    }

    public override void OnUpdate(float dt)
    {
        base.OnUpdate(dt);
        time += dt;
        // The mark moves on by whole intervals, so a late update does not shift the later ones. An
        // Interval of 1 and a Duration of 3 fire at 1, 2 and 3, the last just before Exit.
        if (time >= next)
        {
            next += config.Interval;
            Fire();
        }
        if (time >= config.Duration)
            Exit();
    }

    private void Fire()
    {
        CreateEffects(config.Effects);
        if (config.SelectType != EffectGroupSelectType.ALL_FRIEND)
            return;
        Battle.GetNearestMonster(Hero.HeroPosition, friends, sort: false, isFriend: true);
        foreach (var friend in friends)
            CreateEffects(config.Effects, friend, friend, friend, damagePercentage, userParams ?? []);
    }
}

/// <summary>Sets effects going one after another.</summary>
[Effect(EffectType.QUEUE)]
public sealed class EffectQueue : ComposedShow
{
    private EffectQueueCfg config = null!;
    private float interval;
    private int index;

    public override void OnInit() => (config, interval, index) = (Rows.InEffectQueue.Get(Id), 0, 0);

    public override void OnUpdate(float dt)
    {
        base.OnUpdate(dt);
        // It starts at 0, so the first effect goes in the first update, and the end comes one
        // Interval after the last. An empty list ends at once.
        interval -= dt;
        if (interval > 0)
            return;
        if (index >= config.Effects.Length)
        {
            Exit();
            return;
        }
        interval = config.Interval;
        CreateEffects([config.Effects[index++]]);
    }
}

/// <summary>Sets effects going at a steady pace.</summary>
[Effect(EffectType.LOOP_EXECUTE)]
public sealed class LoopExeShow : BaseShow
{
    private EffectLoopExecuteCfg config = null!;
    private int times;
    private float duration;

    /// <summary>
    /// For a hero's endless loop the first wait is cut to the next multiple of Duration: at Now 12
    /// with a Duration of 5 it is 5 - 2 = 3, so it fires at 15.
    /// </summary>
    public override void OnInit()
    {
        config = Rows.InEffectLoopExecute.Get(Id);
        (times, duration) = (config.LoopTimes, config.Duration);
        // What the hero does all the time keeps its beat, however often it is given to him anew.
        if (IsHeros && times <= 0 && duration > 0)
            duration -= GameState.Now % duration;
    }

    public override void OnUpdate(float dt)
    {
        base.OnUpdate(dt);
        duration -= dt;
        if (duration > 0)
            return;
        duration = config.Duration;
        CreateEffects(config.Effects, Caster, ownerEntity, parent, damagePercentage);
        // From a LoopTimes of 2 it goes to 1, 0 and -1, so the third run is the last. With 0 or
        // less the loop does not end itself.
        times--;
        if (times < 0 && config.LoopTimes > 0)
            Exit();
    }
}

/// <summary>Sets effects going, or not.</summary>
[Effect(EffectType.RANDOM)]
public sealed class RandomShow : BaseShow
{
    public override void OnInit()
    {
        var config = Rows.InEffectRandom.Get(Id);
        if (MathCommonFunction.General.Share() < config.Random)
            CreateEffects(config.Effects, Caster, Caster, Caster, 1);
    }
}

/// <summary>Sets effects going on units that it picks, nearest to the hero first.</summary>
[Effect(EffectType.SELECT_TARGET)]
public sealed class SelectShow : BaseShow
{
    private readonly List<int> candidates = [];

    public override void OnUpdate(float dt)
    {
        // The rest of the method still runs, so the picking is done in this very update.
        Exit();
        var config = Rows.InEffectSelect.Get(Id);
        Battle.GetNearestMonster(Hero.HeroPosition, candidates, sort: true, config.IsFriend);
        var excluded = config.ExcludeParamTarget && GetUserParmas(out EffectParmas.TargetInfo told) ? told.target : -1;
        // The list is sorted, so Take keeps the nearest that pass; a Count of 0 or less sets no
        // limit.
        var chosen = candidates.Where(unit => unit != excluded && HasBuff(unit, config) && !(config.CanBeHeld && IsFree(unit))).Take(config.Count > 0 ? config.Count : int.MaxValue);
        // Candidates that the filter drops count too: with 5 in the list, each chosen unit gets
        // the effects 5 times.
        var times = config.RealCountIsFor ? candidates.Count : 1;
        // The query is lazy; ToArray settles the choice before new effects can change the buffs
        // and attributes it reads.
        foreach (var unit in chosen.ToArray())
        {
            for (var i = 0; i < times; i++)
                CreateEffects(config.Effects, Caster, unit, unit, 1, new EffectParmas.TargetInfo(unit, Caster));
        }
    }

    /// <summary>
    /// True for a unit that is immune to control; one without attributes counts as not free.
    /// </summary>
    private static bool IsFree(int unit) => Battle.AttributesOf(unit)?.GetValue<bool>(AttrType.IMMUNE_CTRL) == true;

    /// <summary>
    /// A LimitBuffId below 1 lets everyone through; otherwise a unit without that buff fails.
    /// </summary>
    private static bool HasBuff(int unit, EffectSelectCfg config) =>
        config.LimitBuffId < 1 || Battle.StacksOf(unit, config.LimitBuffId) is { } stacks && stacks.Count >= config.LimitBuffLayer;
}
