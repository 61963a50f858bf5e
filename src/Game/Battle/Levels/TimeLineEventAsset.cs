namespace Vexa.Game.Battle;

/// <summary>Tells the battle something as soon as the time has come.</summary>
public sealed class TimeLineEventAsset : TimelineClipAsset
{
    [Setting] public TimeLineEvent eventType { get; init; }

    [Setting] public string param { get; init; } = "";

    protected override TimelineClip Create() => new TimeLineEventBehaviour { eventType = eventType, param = param };
}

public sealed class TimeLineEventBehaviour : LevelClip
{
    public TimeLineEvent eventType { get; init; }

    public string param { get; init; } = "";

    /// <summary>Where somebody must be kept out, the display goes on counting.</summary>
    protected override void Restore()
    {
        if (eventType == TimeLineEvent.InShowTowerUIBar)
            OnEnter();
    }

    protected override void OnEnter() => Tell(eventType, param);
}
