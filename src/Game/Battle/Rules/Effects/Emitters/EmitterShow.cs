namespace Vexa.Game.Battle.Rules;

/// <summary>Makes bullets one after another: waits, then shoots at its pace until it has done its number.</summary>
public abstract class EmitterShow : BaseShow
{
    private float delay;

    protected int count { get; set; }

    protected float interval { get; set; }

    protected abstract (float Delay, float Interval, int Count) Pace { get; }

    protected static float Draw => MathCommonFunction.random.NextFloat();

    public override void OnInit() => (delay, count, interval) = (0, 0, 0);

    public override void OnUpdate(float dt)
    {
        base.OnUpdate(dt);
        var pace = Pace;
        if (pace.Delay > 0 && delay < pace.Delay)
        {
            delay += dt;
            return;
        }
        if (IsResting(dt))
            return;
        interval += dt;
        while (count < pace.Count && interval >= pace.Interval)
        {
            Emit();
            count++;
            if (pace.Interval <= 0)
                continue;
            interval = 0;
            break;
        }
        if (count >= pace.Count && !BeginAgain())
            Exit();
    }

    protected abstract void Emit();

    /// <summary>A pause between two rounds.</summary>
    protected virtual bool IsResting(float dt) => false;

    /// <summary>Another round follows the one that is done.</summary>
    protected virtual bool BeginAgain() => false;

    /// <summary>More than the row says, when the effect was told a number.</summary>
    protected int More => TryGetValue(out var more, 0) && more > 0 ? (int)more : 0;
}

/// <summary>One whose row names a single kind of bullet.</summary>
public abstract class EmitterShow<TRow> : EmitterShow where TRow : BulletEmitter
{
    protected TRow config { get; private set; } = null!;

    protected sealed override (float Delay, float Interval, int Count) Pace => (config.Delay, config.Interval, config.Count);

    public sealed override void OnInit()
    {
        base.OnInit();
        config = ReadRow();
    }

    protected abstract TRow ReadRow();
}
