/*
 * Runs the caster sideways and, on arrival, hits the enemies near the way he took. Cast fixes
 * start and end, starts the tween and sets a timer for the moment it is due to end; Arrive then
 * gathers the targets, passes them to the skill control and finishes.
 */
using Common;

namespace Vexa.Game.Actors;

/// <summary>Runs ahead and hits everybody on the way.</summary>
public sealed class KovraSkillChargeControl : KovraSkillMoveControl
{
    /// <summary>Units a second.</summary>
    private const float Speed = 30;

    /// <summary>In so many steps the way is looked over for enemies.</summary>
    private const int Steps = 10;

    private Vector2 beginPlayerPos;
    private int chargeEffectIndex;

    /// <summary>From a point to the endless line through two others.</summary>
    public static float DisPoint2Line(Vector2 point, Vector2 linePoint1, Vector2 linePoint2)
    {
        // The cross product over the line's length: for (0,3) and a line from (0,0) to (4,0) it is
        // 12 / 4 = 3. Two equal points make no line, so the distance to that point is answered
        // instead of dividing by 0.
        var (line, way) = (linePoint2 - linePoint1, point - linePoint1);
        return line == Vector2.Zero ? way.Length() : MathF.Abs(line.X * way.Y - line.Y * way.X) / line.Length();
    }

    public override void RecoverManager()
    {
        if (chargeEffectIndex != 0 && Player.IsActivity)
            Player.PlayerEffectControl.StopEffect(chargeEffectIndex);
        base.RecoverManager();
    }

    protected override void Cast()
    {
        chargeEffectIndex = ShowCastOnCaster();
        beginPlayerPos = Player.Place;
        // Only X decides: from 4 towards 1 he runs left, and with equal X right.
        var side = beginPlayerPos.X > (Target?.Place ?? TargetPos).X ? -1 : 1;
        var end = RPG.SceneManager.GetScenePos(beginPlayerPos + new Vector2(side * Show.ChargeDistance, 0));
        // Measured to the place that GetScenePos answers, so the speed holds for a shorter way
        // too: 15 units take 0.5 seconds.
        var seconds = Vector2.Distance(beginPlayerPos, end) / Speed;
        Player.PlayerNavControl.PlayerLookAtPos(end);
        Move(end, seconds, Ease.Linear, Show.ChargeDelayTime);
        After(Show.ChargeDelayTime + seconds, Arrive);
    }

    private void Arrive()
    {
        var targets = RPG.PlayerManager.GetAllEnemyList(Player, isRemove: false)?.FindAll(IsOnTheWay);
        if (targets is { Count: > 0 })
            Player.PlayerSkillControl.Hit(targets, Skill, Show, Target, TargetPos);
        // The hits may have ended this cast already.
        if (!IsActivity)
            return;
        if (!Player.PlayerAIControl.PlayerIsDeath)
            Player.Player2DAnimControl.Play(ANIMTION_TYPE.BATTLE_IDLE, ANIMTION_TYPE.BATTLE_IDLE);
        Finish();
    }

    private bool IsOnTheWay(KovraPlayerControl enemy)
    {
        // Looks at 11 points, both ends included; an enemy exactly Radius away is not hit.
        for (var step = 0; step <= Steps; step++)
        {
            if (Vector2.Distance(Vector2.Lerp(beginPlayerPos, Player.Place, step / (float)Steps), enemy.Place) < Skill.Radius)
                return true;
        }
        return false;
    }
}
