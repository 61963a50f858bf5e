namespace Vexa.Game.Battle;

/// <summary>Shows some parts of a piece of art later than the rest.</summary>
public sealed class EffectDelayTool : Component
{
    /// <summary>Seconds.</summary>
    [Setting] public float waitTime { get; set; } = 3;

    [Setting] public List<Node> part { get; private set; } = [];

    protected override void OnShown()
    {
        SetParts(false);
        After(waitTime, () => SetParts(true));
    }

    protected override void OnHidden() => StopRoutines();

    private void SetParts(bool areShown)
    {
        foreach (var one in part)
            one.Active = areShown;
    }
}
