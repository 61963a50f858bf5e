/*
 * The things a monster can do while its brain is in a state. On entry an action usually sets the
 * brain's moveToPos and passes it on with ChangeMoveAction, which raises the event that the
 * monster's body listens to; on exit it calls the movement off. Goals are shared through the
 * brain, so one action may walk to a place that a decision chose. PerformAction runs with each
 * step, before the decisions are asked.
 */
namespace Vexa.Game.Battle.Rules;

/// <summary>Goes home.</summary>
public sealed class BackToBornPos : VexaAIActionBase
{
    public override void OnEnterState()
    {
        vexaAIBrain.moveToPos = vexaAIBrain.bornPos;
        PerformAction();
    }

    public override void PerformAction() => vexaAIBrain.ChangeMoveAction(true, vexaAIBrain.moveToPos, true);

    public override void OnExitState() => vexaAIBrain.ChangeMoveAction(false, vexaAIBrain.moveToPos, true);
}

/// <summary>Casts the next skill, once.</summary>
public sealed class DoAttack : VexaAIActionBase
{
    /// <summary>
    /// On entry only: in PerformAction it would cast with each step of the state.
    /// </summary>
    public override void OnEnterState() => vexaAIBrain.UseSkillAction();
}

/// <summary>Waits.</summary>
public sealed class DoNothing : VexaAIActionBase;

/// <summary>Goes where a decision has sent it.</summary>
public sealed class MoveToTarget : VexaAIActionBase
{
    /// <summary>
    /// Needs moveToPos to be set before the state is entered, as AreaCheck does when it holds.
    /// </summary>
    public override void OnEnterState() => vexaAIBrain.ChangeMoveAction(true, vexaAIBrain.moveToPos, true);

    public override void OnExitState() => vexaAIBrain.ChangeMoveAction(false, vexaAIBrain.moveToPos, false);
}

/// <summary>Keeps the hero company.</summary>
public sealed class MoveFllowPlayer : VexaAIActionBase
{
    private const float Tether = 3.5f;

    public override void OnEnterState()
    {
        vexaAIBrain.targetEntity = Hero.heroEntity;
        Approach(Hero.HeroPosition);
    }

    public override void PerformAction()
    {
        // Within the tether it keeps its last goal. Beyond it, a new one is drawn with each step,
        // around a point a little beside the hero.
        if (Vector2.Distance(Hero.HeroPosition, vexaAIBrain.Place) > Tether)
            Approach(Hero.HeroPosition + new Vector2(Luck.Between(-1, 1), Luck.Between(-0.5f, 0.5f)));
    }

    public override void OnExitState() => vexaAIBrain.ChangeMoveAction(false, vexaAIBrain.moveToPos, true);

    private void Approach(Vector2 friend)
    {
        var away = vexaAIBrain.Place - friend;
        // Stays on its own side of the friend and never steps back: 5 away with a draw of 2, it
        // goes to 2 away; 1 away with the same draw, it stays where it is.
        vexaAIBrain.moveToPos = friend + MathCommonFunction.Normalize(away) * Math.Min(away.Length(), Luck.Between(0.5f, 2.8f));
        vexaAIBrain.ChangeMoveAction(true, vexaAIBrain.moveToPos, true);
    }
}

/// <summary>Strolls to a place nearby or to a fixed one, rests, and strolls on.</summary>
public sealed class WanderAction : VexaAIActionBase
{
    private const float Near = 0.1f;

    /// <summary>
    /// Taken on entry and kept, so that strolls circle one place instead of drifting off with each
    /// new goal.
    /// </summary>
    [NotCopied] private Vector2 beginPos;
    [NotCopied] private float nextWanderTime;
    [NotCopied] private bool isResting;

    /// <summary>Looks at its target meanwhile, if it has one.</summary>
    [Setting] public bool IsFace { get; set; } = true;

    [Setting] public float wanderIntervalMin { get; set; } = 2;

    [Setting] public float wanderIntervalMax { get; set; } = 4;

    /// <summary>A trigger of the map to which it always goes.</summary>
    [Setting] public string posObjName { get; set; } = "";

    private bool Faces => vexaAIBrain.targetEntity >= 1 && IsFace;

    public override void OnEnterState()
    {
        beginPos = vexaAIBrain.Place;
        Stroll();
    }

    public override void PerformAction()
    {
        if (isResting)
        {
            if (GameState.Now >= nextWanderTime)
                Stroll();
            return;
        }
        // Still on its way; the order given by Stroll stands and needn't be repeated.
        if (Vector2.Distance(vexaAIBrain.Place, vexaAIBrain.moveToPos) >= Near)
            return;
        vexaAIBrain.ChangeMoveAction(false, Vector2.Zero, Faces);
        (isResting, nextWanderTime) = (true, GameState.Now + Luck.Between(wanderIntervalMin, wanderIntervalMax));
    }

    public override void OnExitState() => vexaAIBrain.ChangeMoveAction(false, Vector2.Zero, false);

    private void Stroll()
    {
        // Also clears a rest left over from an earlier visit to this state.
        isResting = false;
        // At least half a unit to either side, so that each stroll is long enough to be seen: a
        // draw of 0.8 with a share of 0.7 gives -0.8.
        var aside = Luck.Between(0.5f, 1) * (Luck.Share() > 0.5f ? -1 : 1);
        // A name that finds no trigger falls back to a place near the start.
        vexaAIBrain.moveToPos = posObjName.Length > 0 && Battle.SceService.MapService.GetMapTrigger(posObjName) is { } there
            ? there.Node.Position.AsVector2()
            : beginPos + new Vector2(aside, Luck.Between(-0.3f, 0.3f));
        vexaAIBrain.ChangeMoveAction(true, vexaAIBrain.moveToPos, Faces);
    }
}
