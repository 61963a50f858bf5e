namespace Vexa.Game.Battle;

/// <summary>Opens a scene trigger for the hero, and may have the level wait for him.</summary>
public sealed class WaitPlayerToTriggerAsset : TimelineClipAsset
{
    [Setting] public WaitPlayerToTriggerData data { get; init; } = new();

    protected override TimelineClip Create() => new WaitPlayerToTriggerBehaviour { data = data };
}

public sealed class WaitPlayerToTriggerBehaviour : LevelClip
{
    public required WaitPlayerToTriggerData data { get; init; }

    protected override void OnLeave() =>
        GameBattleManager.Instance.DelayExe(() => Tell(TimeLineEvent.WaitPlayerToTrigger, data), data.delay);
}
