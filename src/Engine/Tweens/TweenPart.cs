namespace Vexa.Engine;

/// <summary>One thing that happens within a tween, at its own time.</summary>
internal abstract class TweenPart(SceneObject target, double start, double length)
{
    public SceneObject Target { get; } = target;
    public double Start { get; } = start;
    public double Length { get; } = length;
    public bool IsDone { get; set; }

    /// <summary>Its target left the tween; the others go on in time.</summary>
    public bool IsDropped { get; set; }

    public void Show(double time)
    {
        var share = Length <= 0 ? 1 : (float)Math.Min(1, (time - Start + Clock.Grain) / Length);
        IsDone = share >= 1;
        if (!IsDropped && !Target.Gone)
            Apply(share);
    }

    protected abstract void Apply(float share);
}

/// <summary>A call at a time.</summary>
internal sealed class TweenCall(SceneObject owner, double start, Action action) : TweenPart(owner, start, 0)
{
    protected override void Apply(float share) => action();
}

/// <summary>A value that travels from where it is at the part's start.</summary>
internal sealed class TweenValue<TTarget, TValue>(
    TTarget target, double start, double length, Ease ease,
    Func<TTarget, TValue> get, Action<TTarget, TValue> set, TValue to, Func<TValue, TValue, float, TValue> mix)
    : TweenPart(target, start, length) where TTarget : SceneObject
{
    private readonly TTarget target = target;
    private TValue? from;
    private bool hasBegun;

    protected override void Apply(float share)
    {
        if (!hasBegun)
        {
            from = get(target);
            hasBegun = true;
        }
        set(target, share >= 1 ? to : mix(from!, to, ease.At(share)));
    }
}
