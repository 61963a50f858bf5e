using CManager;
using CTools;

namespace Vexa.Game.Actors;

/// <summary>Lets a stick move the actor, and tells the other players.</summary>
public sealed class KovraPlayerUserActionControl : KovraPlayerSubControl
{
    /// <summary>How far ahead of the actor a held stick points.</summary>
    private const float Ahead = 3;

    /// <summary>The stick was moved, or let go.</summary>
    public void SetJoyStick(bool isJoyStick, Vector2 offset)
    {
        if (!IsActivity)
            return;
        var (place, turn) = (Player.Place, Player.PlayerObjRoot.Angles.Y);
        if (!isJoyStick)
        {
            Player.PlayerNavControl.StopMove();
            NotifyManager.Instance.Notify(EventEnum.E.PlayerStopMove, place, turn);
            return;
        }
        var destination = place + MathCommonFunction.Normalize(offset) * Ahead;
        Player.PlayerNavControl.MoveToTargetPos(destination);
        NotifyManager.Instance.Notify(EventEnum.E.PlayerMove, destination, Player.PlayerObjRoot.Angles.Y);
    }
}
