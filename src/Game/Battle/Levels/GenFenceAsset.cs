namespace Vexa.Game.Battle;

/// <summary>Raises a fence round a part of the map, or takes it away.</summary>
public sealed class GenFenceAsset : TimelineClipAsset
{
    [Setting] public GenFenceData data { get; init; } = new();

    protected override TimelineClip Create() => new GenFenceBehaviour { data = data };
}

public sealed class GenFenceBehaviour : LevelClip
{
    public required GenFenceData data { get; init; }

    protected override void Restore() => OnLeave();

    protected override void OnLeave() => Tell(TimeLineEvent.FenceEvent, data);
}
