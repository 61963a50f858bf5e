using CManager;
using Common;

namespace Vexa.Game.Actors;

/// <summary>Places, turns and moves an actor.</summary>
public sealed class KovraPlayerNavControl : KovraPlayerSubControl
{
    /// <summary>Units a second, unless a move says otherwise.</summary>
    public const float UsualSpeed = 5;

    private const float Arrived = 0.1f;

    /// <summary>Who looks at something this near to his own column keeps facing as he does.</summary>
    private const float FacingSlack = 0.5f;

    private Walker walker = null!;
    private TimerManager.TimerStateInfo? moveTimer;
    private Action? finishAction;
    private float moveSpeed = UsualSpeed;
    private float speedMagnification = 1;

    /// <summary>Where the present move leads.</summary>
    public Vector2 TargetPos { get; private set; }

    public bool isMoving { get; private set; }

    /// <summary>Leads moves round what is in the way; without it they go straight on.</summary>
    public bool isUseAStarNav { get; set; } = true;

    /// <summary>Buffs make an actor faster or slower with this, also while it walks.</summary>
    public float SpeedMagnification
    {
        get => speedMagnification;
        set
        {
            speedMagnification = value;
            walker.TopSpeed = Math.Max(0, moveSpeed * value);
        }
    }

    private bool GoesStraight => walker.Destination is null;

    public override void InitManager(KovraManager rpg, KovraPlayerControl player)
    {
        base.InitManager(rpg, player);
        walker = player.PlayerObjRoot.GetOrAdd<Walker>();
        SpeedMagnification = 1;
    }

    /// <summary>Walks to a place if the actor can move at all.</summary>
    /// <param name="finishCallBack">Called on arrival, not when something else ends the move.</param>
    public void MoveToTargetPos(Vector2 destination, Action? finishCallBack = null, float speed = UsualSpeed)
    {
        if (!IsActivity || !Player.PlayerStateControl.CanMove)
            return;
        moveSpeed = speed;
        SpeedMagnification = speedMagnification;
        TargetPos = RPG.SceneManager.GetScenePos(destination);
        PlayerLookAtPos(TargetPos);
        isMoving = true;
        finishAction = finishCallBack;
        if (!Player.Player2DAnimControl.IsPlayingAnimByName(ANIMTION_TYPE.LAYER0_FOWARD))
            Player.Player2DAnimControl.Play(ANIMTION_TYPE.LAYER0_FOWARD);
        (walker.IsStopped, walker.Destination) = (false, isUseAStarNav ? TargetPos : null);
        moveTimer?.Stop(ref moveTimer);
        TimerManager.Instance.AddAction(this, CheckArrival, 0, ref moveTimer, isLoop: true, "move timer", isFixedUpdate: true);
    }

    /// <summary>Brings the actor a step nearer to a place, whatever is in the way. True once it is that near.</summary>
    public bool TrackMoveToPos(Vector2 targetPos, float speed, float distance)
    {
        if (!IsActivity)
            return false;
        var (way, step) = (targetPos - Player.Place, speed * GameRun.Scene.Clocks.Engine.Step);
        if (way.Length() >= distance)
            SetRootPos(way.Length() <= step ? targetPos : Player.Place + Vector2.Normalize(way) * step);
        return Vector2.Distance(targetPos, Player.Place) < distance;
    }

    public void StopMove()
    {
        if (!IsActivity)
            return;
        EndMove();
        if (Player.Player2DAnimControl.IsPlayingAnimByName(ANIMTION_TYPE.LAYER0_FOWARD) && !Player.PlayerAIControl.PlayerIsDeath)
            Player.Player2DAnimControl.Play(ANIMTION_TYPE.LAYER0_IDLE);
    }

    public void SetRootPos(Vector2 pos)
    {
        if (IsActivity)
            Player.PlayerObjRoot.Position = new Vector3(pos, Player.PlayerObjRoot.Depth);
    }

    /// <summary>Degrees about the three axes; half a turn about the second one looks right.</summary>
    public void SetRootRotation(Vector3 angles)
    {
        if (IsActivity)
            Player.PlayerObjRoot.Angles = angles;
    }

    public void SetRootLocalScale(float scale)
    {
        if (IsActivity)
            Player.PlayerObjRoot.Scale = new Vector2(scale);
    }

    /// <summary>Turns the actor left or right. Figures look left by themselves.</summary>
    public void PlayerLookAtPos(Vector2 pos)
    {
        var distance = Player.Place.X - pos.X;
        if (Math.Abs(distance) > FacingSlack)
            Face(right: distance < 0);
    }

    private void Face(bool right)
    {
        SetRootRotation(right ? new Vector3(0, 180, 0) : Vector3.Zero);
        Player.PlayerModelControl.SetShadowRotation(right);
    }

    /// <summary>The nearest place where one can stand; false, and the place itself, when there is none so near.</summary>
    public bool SampleNearestWalkablePosition(Vector2 position, float maxDistance, out Vector2 result)
    {
        var nearest = WalkGraph.Of(Player.PlayerObjRoot.Scene) is { } graph ? graph.Nearest(position) : position;
        var isNear = nearest is { } place && Vector2.Distance(place, position) <= maxDistance;
        result = isNear ? nearest!.Value : position;
        return isNear;
    }

    public override void RecoverManager()
    {
        EndMove();
        base.RecoverManager();
        (TargetPos, speedMagnification) = (Vector2.Zero, 1);
    }

    private void CheckArrival()
    {
        if (!IsActivity || !HasArrived())
            return;
        if (GoesStraight && Player.PlayerData.isA)
            Face(right: true);
        // Where no way leads, the walk is over at once.
        var finish = Vector2.Distance(Player.Place, TargetPos) < 2 * Arrived ? finishAction : null;
        StopMove();
        finish?.Invoke();
    }

    private bool HasArrived() => GoesStraight ? TrackMoveToPos(TargetPos, walker.TopSpeed, Arrived) : walker.DistanceLeft < Arrived;

    private void EndMove()
    {
        moveTimer?.Stop(ref moveTimer);
        (isMoving, finishAction) = (false, null);
        if (walker.Exists())
            (walker.IsStopped, walker.Destination) = (true, null);
    }
}
