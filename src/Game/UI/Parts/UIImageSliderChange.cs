using Vexa.Engine.UI;

namespace Vexa.Game.UI;

/// <summary>Fills an image evenly and says when it is done. Hiding it breaks off.</summary>
public sealed class UIImageSliderChange : Component
{
    private bool hasValue;
    [NotCopied] private Tween? change;

    /// <summary>Starts after a delay. A change that takes no time does not call back.</summary>
    public void StartFillChange(float target, float duration, Action? finishAction = null, float delay = 0)
    {
        if (!IsShown || Get<Image>() is not { } image)
        {
            Complain();
            return;
        }
        change?.Stop();
        if (duration <= 0)
        {
            image.FillAmount = target;
            return;
        }
        change = Tween.Of(this).Wait(Math.Max(0, delay)).Fill(image, target, duration, Ease.Linear);
        if (finishAction is not null)
            change.Then(finishAction);
    }

    public void SetStartFillChange(float fill)
    {
        hasValue = true;
        if (Get<Image>() is { } image)
            image.FillAmount = fill;
    }

    protected override void OnCreated()
    {
        if (Get<Image>() is not { } image)
            Complain();
        else if (!hasValue)
            image.FillAmount = 0;
    }

    protected override void OnHidden() => change?.Stop();

    private void Complain() => Log.Error("{0} needs an image on its node, and the node must be shown.", this);
}
