/*
 * Maps a share of time to a share of change, both running from 0 to 1. At picks the formula; Out
 * forms are In forms turned about, 1 - In(1 - t), and InOut forms join the two at the middle,
 * mostly through Power or Halves. Back and Elastic curves leave the range on their way, so a value
 * can pass its goal before it settles. The plain powers do not hold t in its range.
 */
namespace Vexa.Engine;

/// <summary>How a change spreads over its time.</summary>
public enum Ease
{
    /// <summary>
    /// Stands first, so it is also the default value of the enum.
    /// </summary>
    Linear,
    /// <summary>
    /// At half the time these three have done 0.25, 0.75 and 0.5 of the change.
    /// </summary>
    InQuad, OutQuad, InOutQuad,
    InCubic, OutCubic, InOutCubic,
    InQuart, OutQuart, InOutQuart,
    InQuint, OutQuint, InOutQuint,
    InSine, OutSine, InOutSine,
    InExpo, OutExpo, InOutExpo,
    InCirc, OutCirc, InOutCirc,
    InBack, OutBack, InOutBack,
    InElastic, OutElastic, InOutElastic,
    InBounce, OutBounce, InOutBounce,
}

public static class Easing
{
    private const float Overshoot = 1.70158f;
    /// <summary>
    /// InBack dips to about -0.2 with this and -0.1 with Overshoot; Halves cuts the dip in half, so
    /// InOutBack also reaches about -0.1.
    /// </summary>
    private const float WideOvershoot = Overshoot * 1.525f;

    /// <summary>The share of the change that is done at a share of the time; an unknown curve is linear.</summary>
    public static float At(this Ease ease, float t) => ease switch
    {
        Ease.InQuad => t * t,
        Ease.OutQuad => t * (2 - t),
        Ease.InOutQuad => Power(t, 2),
        Ease.InCubic => t * t * t,
        Ease.OutCubic => 1 - Raise(1 - t, 3),
        Ease.InOutCubic => Power(t, 3),
        Ease.InQuart => Raise(t, 4),
        Ease.OutQuart => 1 - Raise(1 - t, 4),
        Ease.InOutQuart => Power(t, 4),
        Ease.InQuint => Raise(t, 5),
        Ease.OutQuint => 1 - Raise(1 - t, 5),
        Ease.InOutQuint => Power(t, 5),
        Ease.InSine => 1 - MathF.Cos(t * MathF.PI / 2),
        Ease.OutSine => MathF.Sin(t * MathF.PI / 2),
        Ease.InOutSine => -0.5f * (MathF.Cos(MathF.PI * t) - 1),
        Ease.InExpo => InExpo(t),
        Ease.OutExpo => 1 - InExpo(1 - t),
        Ease.InOutExpo => Halves(t, InExpo),
        Ease.InCirc => InCirc(t),
        Ease.OutCirc => 1 - InCirc(1 - t),
        Ease.InOutCirc => Halves(t, InCirc),
        Ease.InBack => InBack(t, Overshoot),
        Ease.OutBack => 1 - InBack(1 - t, Overshoot),
        Ease.InOutBack => Halves(t, static half => InBack(half, WideOvershoot)),
        Ease.InElastic => InElastic(t, 0.3f),
        Ease.OutElastic => 1 - InElastic(1 - t, 0.3f),
        Ease.InOutElastic => Halves(t, static half => InElastic(half, 0.45f)),
        Ease.InBounce => 1 - OutBounce(1 - t),
        Ease.OutBounce => OutBounce(t),
        Ease.InOutBounce => Halves(t, static half => 1 - OutBounce(1 - half)),
        _ => t,
    };

    private static float Raise(float t, int power)
    {
        // Starts at t, so a power of 1 or less gives t itself.
        var result = t;
        for (; power > 1; power--)
            result *= t;
        return result;
    }

    /// <summary>
    /// Power 2 gives 0.125 at 0.25 and 0.875 at 0.75.
    /// </summary>
    private static float Power(float t, int power) =>
        t < 0.5f ? 0.5f * Raise(2 * t, power) : 1 - 0.5f * Raise(2 - 2 * t, power);

    /// <summary>The first half as given, the second half as its mirror image.</summary>
    private static float Halves(float t, Func<float, float> ease) =>
        t < 0.5f ? 0.5f * ease(2 * t) : 1 - 0.5f * ease(2 - 2 * t);

    /// <summary>
    /// The formula alone would give about 0.001 at 0, so the ends are set by hand.
    /// </summary>
    private static float InExpo(float t) => t <= 0 ? 0 : t >= 1 ? 1 : MathF.Pow(2, 10 * (t - 1));

    /// <summary>
    /// Max keeps the root from giving NaN when t is past 1.
    /// </summary>
    private static float InCirc(float t) => 1 - MathF.Sqrt(Math.Max(0, 1 - t * t));

    private static float InBack(float t, float overshoot) => t * t * ((overshoot + 1) * t - overshoot);

    private static float InElastic(float t, float period)
    {
        if (t <= 0 || t >= 1)
            return t <= 0 ? 0 : 1;
        // At 1 the sine is -1 whatever the period, so the swing meets the end value without a
        // leap.
        return -MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1 - period / 4) * MathF.Tau / period);
    }

    /// <summary>
    /// Four parabolas that meet at 1, with low points of 0, 0.75, 0.9375 and 0.984375.
    /// </summary>
    private static float OutBounce(float t) => t switch
    {
        < 1 / 2.75f => 7.5625f * t * t,
        < 2 / 2.75f => 7.5625f * (t - 1.5f / 2.75f) * (t - 1.5f / 2.75f) + 0.75f,
        < 2.5f / 2.75f => 7.5625f * (t - 2.25f / 2.75f) * (t - 2.25f / 2.75f) + 0.9375f,
        _ => 7.5625f * (t - 2.625f / 2.75f) * (t - 2.625f / 2.75f) + 0.984375f,
    };
}
