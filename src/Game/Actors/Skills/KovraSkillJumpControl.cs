using CManager;
using Common;

namespace Vexa.Game.Actors;

/// <summary>Leaps at the target and strikes where it lands.</summary>
public sealed class KovraSkillJumpControl : KovraSkillMoveControl
{
    /// <summary>How far from the target the caster lands.</summary>
    private const float Reach = 2;

    /// <summary>Seconds from the landing to the blow, and to the end.</summary>
    private const float Blow = 0.5f, End = 1;

    private Vector2 needPos;

    protected override void Cast()
    {
        ShowCast(Show.CastringEffectPlayDelay);
        if (!CastPoints.Any())
        {
            OutLogManager.Instance.LogError("跳跃技能需要拥有get_cast_point");
            Finish();
            return;
        }
        needPos = RPG.SceneManager.GetScenePos(CommonFun.GetBetweenPoint2D(Target?.Place ?? TargetPos, Player.Place, Reach));
        var flight = CastPoints.First();
        Move(needPos, flight);
        After(flight, Land);
    }

    private void Land()
    {
        Player.PlayerNavControl.SetRootPos(needPos);
        ShowArrival(needPos);
        After(Blow, () => HitAround(Player.Place));
        After(End, Finish);
    }
}
