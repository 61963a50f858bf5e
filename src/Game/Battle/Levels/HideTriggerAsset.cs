/*
 * Sends HideSceneTrigger with the trigger names when the clip ends; if a battle resumes behind it,
 * Restore has MapService hide them directly, without that message.
 */
namespace Vexa.Game.Battle;

/// <summary>Takes scene triggers off the map.</summary>
public sealed class HideTriggerAsset : TimelineClipAsset
{
    [Setting] public HideTriggerData data { get; init; } = new();

    protected override TimelineClip Create() => new HideTriggerBehaviour { data = data };
}

public sealed class HideTriggerBehaviour : LevelClip
{
    public required HideTriggerData data { get; init; }

    protected override void Restore() => Services.MapService.HideMapTriggerByNames(data.hideTriggerNames);

    protected override void OnLeave() => Tell(TimeLineEvent.HideSceneTrigger, data);
}
