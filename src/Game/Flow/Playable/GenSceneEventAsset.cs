/*
 * Switches on chosen scene triggers when a timeline clip ends: the asset hands its settings to a
 * GenSceneEventBehaviour, whose OnLeave does the work.
 */
using Vexa.Engine;
using Vexa.Framework;

namespace Vexa.Game.Flow;

/// <summary>Opens scene triggers.</summary>
public sealed class GenSceneEventAsset : TimelineClipAsset
{
    [Setting] public GenSceneEventData data { get; init; } = new();

    protected override TimelineClip Create() => new GenSceneEventBehaviour { data = data };
}

public sealed class GenSceneEventBehaviour : LevelClip
{
    public required GenSceneEventData data { get; init; }

    protected override void OnLeave()
    {
        if (Services.MapService.Component.Node.Find("SceneEventParent") is not { } place)
        {
            Log.Error("mapComponent下场景中没有SceneEventParent对象");
            return;
        }
        foreach (var trigger in place.GetAll<SceneTriggerHelper>())
        {
            // Triggers whose id is not listed keep the state they have.
            if (data.colliderEventIds.Contains(trigger.id))
                trigger.Node.Active = true;
        }
        // Sent even if no id matched, but not when the parent node is missing.
        Tell(TimeLineEvent.SceneEvent, data);
    }
}
