namespace Vexa.Game.Battle;

/// <summary>What a level's timeline tells the rest of the battle.</summary>
public enum TimeLineEvent
{
    /// <summary>Many enemies are near.</summary>
    WarComming,
    BossComming,

    /// <summary>The field is cleared for a boss; takes his <see cref="GenBossData"/>, as the next one.</summary>
    AllKill,
    BossStep,

    /// <summary>The battle is saved.</summary>
    DtSave,

    /// <summary>Play time is counted.</summary>
    Statistics,

    /// <summary>Takes the <see cref="GenItemData"/>.</summary>
    RefreshItem,
    WaveFinish,

    /// <summary>A wave begins, and the timeline waits for its end; takes the <see cref="GenWaveMonsterData"/>.</summary>
    WaveMonster,

    /// <summary>Takes the <see cref="GenSceneEventData"/>.</summary>
    SceneEvent,

    /// <summary>Takes the <see cref="GenFenceData"/>.</summary>
    FenceEvent,

    /// <summary>Takes the <see cref="WaitPlayerToTriggerData"/>.</summary>
    WaitPlayerToTrigger,

    /// <summary>Takes the <see cref="HideTriggerData"/>.</summary>
    HideSceneTrigger,

    /// <summary>Takes four values with commas: x, y, z and the step.</summary>
    TutorialMaskTrigger,
    InMapEvent,
    InBattleStartTips,
    InBattleClear,
    InBattleSubMap2,

    /// <summary>Takes the <see cref="GenFriendData"/>.</summary>
    InBattleCallFriend,

    /// <summary>Takes the key of a text.</summary>
    InCommonTips,
    InShowTowerUIBar,
    InShowShuijingUIBar,
}
