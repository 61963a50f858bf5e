using Vexa.Engine.UI;

namespace Vexa.Game.UI;

/// <summary>Moves a slider, or the filled part of an image, to a new value.</summary>
public sealed class UISliderChange : Component
{
    private bool hasValue;
    [NotCopied] private Tween? change;

    /// <summary>The curves of <see cref="Ease"/>, in its order.</summary>
    public enum EaseType
    {
        Linear,
        EaseInQuad, EaseOutQuad, EaseInOutQuad,
        EaseInCubic, EaseOutCubic, EaseInOutCubic,
        EaseInQuart, EaseOutQuart, EaseInOutQuart,
        EaseInQuint, EaseOutQuint, EaseInOutQuint,
        EaseInSine, EaseOutSine, EaseInOutSine,
        EaseInExpo, EaseOutExpo, EaseInOutExpo,
        EaseInCirc, EaseOutCirc, EaseInOutCirc,
        EaseInBack, EaseOutBack, EaseInOutBack,
        EaseInElastic, EaseOutElastic, EaseInOutElastic,
        EaseInBounce, EaseOutBounce, EaseInOutBounce,
    }

    [Setting] public EaseType easeType { get; set; }

    private float Shown
    {
        get => Get<Slider>() is { } slider ? slider.Value : Get<Image>() is { } image ? image.FillAmount : 0;
        set
        {
            if (Get<Slider>() is { } slider)
                slider.Value = value;
            else if (Get<Image>() is { } image)
                image.FillAmount = value;
        }
    }

    /// <summary>The share of the change that is done at a share of the time.</summary>
    public static float ApplyEase(float t, EaseType easeType) => ((Ease)easeType).At(t);

    public static float EaseOutBounce(float t) => Ease.OutBounce.At(t);

    public static float EaseInBounce(float t) => Ease.InBounce.At(t);

    public void NumberChangeToTarget(float target, float time) => NumberChangeToTarget(target, time, easeType);

    /// <summary>Curves that swing past their end are held there: a bar never shows more than it has.</summary>
    public void NumberChangeToTarget(float target, float time, EaseType easeType)
    {
        hasValue = true;
        change?.Stop();
        var old = Shown;
        if (time <= 0)
            Shown = target;
        else
            change = Tween.Of(this).Value(0, 1, time, share =>
                Shown = float.Lerp(old, target, Math.Clamp(ApplyEase(share, easeType), 0, 1)), Ease.Linear);
    }

    protected override void OnCreated()
    {
        if (!hasValue)
            Shown = 0;
    }
}
