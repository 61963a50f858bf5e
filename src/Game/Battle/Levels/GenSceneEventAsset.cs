/*
 * Turns on the scene triggers whose ids the clip lists, at its end or when a battle resumes behind
 * it. Open looks for them under the map's SceneEventParent. Without that node it logs an error and
 * returns false, and OnLeave then sends no event.
 */
namespace Vexa.Game.Battle;

/// <summary>Opens scene triggers.</summary>
public sealed class GenSceneEventAsset : TimelineClipAsset
{
    [Setting] public GenSceneEventData data { get; init; } = new();

    protected override TimelineClip Create() => new GenSceneEventBehaviour { data = data };
}

public sealed class GenSceneEventBehaviour : LevelClip
{
    public required GenSceneEventData data { get; init; }

    /// <summary>Night falls again and doors lead on, but nobody opens a chest twice.</summary>
    protected override void Restore() => Open(isAgain: true);

    protected override void OnLeave()
    {
        if (Open(isAgain: false))
            Tell(TimeLineEvent.SceneEvent, data);
    }

    private bool Open(bool isAgain)
    {
        if (Services.MapService.Component.Node.Find("SceneEventParent") is not { } place)
        {
            Log.Error("mapComponent下场景中没有SceneEventParent对象");
            return false;
        }
        foreach (var trigger in place.GetAll<SceneTriggerHelper>())
        {
            // On a resume, a trigger with maxTriggerCount above 0 is left as it is.
            if (data.colliderEventIds.Contains(trigger.id) && !(isAgain && trigger.maxTriggerCount > 0))
                trigger.Node.Active = true;
        }
        return true;
    }
}
