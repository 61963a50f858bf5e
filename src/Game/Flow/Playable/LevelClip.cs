using Vexa.Engine;
using Vexa.Framework;

namespace Vexa.Game.Flow;

/// <summary>What a clip of a level does. Most act when they are over, so that a clip's length is the warning before it.</summary>
public abstract class LevelClip : TimelineClip
{
    protected static void Tell(TimeLineEvent what, object about) =>
        GameEventMgr.Instance.Send(BattleEvent.OnTimeLineEvent, what, about);
}
