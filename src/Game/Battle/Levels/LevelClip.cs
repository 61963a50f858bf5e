using Vexa.Game.Battle.Services;

namespace Vexa.Game.Battle;

/// <summary>What a clip of a level does. Most act when they are over, so that a clip's length is the warning before it.</summary>
public abstract class LevelClip : TimelineClip
{
    protected static GameBattleManager Battle => GameBattleManager.Instance;

    protected static ServiceCenter Services => Battle.SceService;

    /// <summary>A battle that goes on may begin behind this clip: what lasts of it is done again.</summary>
    protected virtual void Restore() { }

    protected override void OnGraphStart()
    {
        if (End < Player.Time)
            Restore();
    }

    protected static void Tell(TimeLineEvent what, object about) =>
        GameEventMgr.Instance.Send(BattleEvent.OnTimeLineEvent, what, about);
}
