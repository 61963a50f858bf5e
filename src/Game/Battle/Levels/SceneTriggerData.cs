namespace Vexa.Game.Battle;

/// <summary>Scene triggers that open, by their ids.</summary>
public sealed class GenSceneEventData
{
    [Setting] public List<int> colliderEventIds { get; init; } = [];
}

/// <summary>Scene triggers that go, by their names.</summary>
public sealed class HideTriggerData
{
    [Setting] public List<string> hideTriggerNames { get; init; } = [];
}

/// <summary>A scene trigger that the level waits for.</summary>
public sealed class WaitPlayerToTriggerData
{
    [Setting] public string triggerName { get; init; } = "";

    /// <summary>It moves near the hero, as far off as <see cref="distance"/> says.</summary>
    [Setting] public bool ResetPos { get; init; }

    [Setting] public float distance { get; init; }

    /// <summary>The timeline stands until the hero has been there.</summary>
    [Setting] public bool needInWaitProcedure { get; init; }

    /// <summary>It goes off by itself.</summary>
    [Setting] public bool doOnce { get; init; }

    /// <summary>Seconds after the clip.</summary>
    [Setting] public float delay { get; init; }
}
