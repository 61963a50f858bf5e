/*
 * Holds the five things a SmartMonster can be busy with, of which one at a time gets the turn.
 * MoveToHero closes in and leads to CastSkill or IdleState; CastSkill falls back to IdleState when
 * its skill is over; IdleState rests, then moves, casts or wanders. LimitState is entered from the
 * owner's OnUpdate and leads back to IdleState. The states share the owner's cooldowns, chosen
 * skill and reach, and change over through owner.Go.
 */
namespace Vexa.Game.Battle.Rules;

public sealed partial class SmartMonster
{
    private static Engine.Chance Luck => MathCommonFunction.General;

    /// <summary>One thing that it can be busy with.</summary>
    private abstract class AIStateBase(SmartMonster owner) : StateBase<SmartMonster>(owner)
    {
        public abstract void OnUpdate(float dt, ref TransformComponent transform, ref RigBodyComponent rigbody);

        /// <summary>
        /// Hands the body its own direction with speed 0, so that stopping does not wipe out the
        /// heading.
        /// </summary>
        protected static void Stop(ref RigBodyComponent rigbody) => rigbody.TryMove(rigbody.Direction, 0);

        protected void Walk(Vector2 goal, float speed, ref TransformComponent transform, ref RigBodyComponent rigbody)
        {
            var direction = MathCommonFunction.Direction(goal, transform.position);
            owner.Attrs.SetValue(AttrType.DIRECTION, direction);
            rigbody.TryMove(direction, speed);
        }
    }

    /// <summary>Comes nearer until it can cast.</summary>
    private sealed class MoveToHero(SmartMonster owner) : AIStateBase(owner)
    {
        /// <summary>
        /// Seconds after entering in which it does not go straight over to a cast; coming within
        /// reach during them leads to IdleState. A monster with no speed skips them.
        /// </summary>
        private const float Prelude = 1.5f;
        private const float PathInterval = 2;

        private float safeTime;
        private float pathTime = float.NegativeInfinity;
        private Vector2[] path = [];
        private int pathPoint;

        public override void OnEnter()
        {
            owner.Play("move");
            safeTime = owner.Speed > 0 ? Prelude : 0;
        }

        public override void OnUpdate(float dt, ref TransformComponent transform, ref RigBodyComponent rigbody)
        {
            safeTime -= dt;
            // The margin makes the hero count as farther off: at 4.9 he is taken for 5.1, and a
            // reach of 5 does not suffice.
            var distance = owner.DistanceToHero + Margin;
            // The distance is tested twice because ChooseSkill may change CastDistance. At
            // distance 3, a reach of 5 passes the first test, but if the skill drawn reaches only
            // 2 the second fails, and the monster walks on until that one fits.
            if (safeTime <= 0 && distance <= owner.CastDistance && owner.ChooseSkill() && distance <= owner.CastDistance)
            {
                Stop(ref rigbody);
                owner.Go(StateKey.CastSkill);
                return;
            }
            // Within reach but with nothing to cast yet, or without skills at all, it waits in
            // IdleState instead of pushing on into the hero.
            if (distance <= owner.CastDistance || owner.Config.Skills.Length == 0)
            {
                Stop(ref rigbody);
                owner.Go(StateKey.Idle);
                return;
            }
            // With the hero down it goes home, in a hurry.
            var (goal, speed) = Hero.IsLive ? (WayTo(Hero.HeroPosition, transform.position), owner.Speed) : (owner.bronPosition, owner.Speed * 2);
            Walk(goal, speed, ref transform, ref rigbody);
            owner.Face(ref transform, goal.X);
        }

        private Vector2 WayTo(Vector2 goal, Vector2 place)
        {
            if (!Services.MapService.Config.OpenAstarPath)
                return goal;
            if (GameState.Now > pathTime + PathInterval)
            {
                pathTime = GameState.Now;
                // Path and index change together, so the index never refers to an older path. It
                // starts at 1 because point 0 is where the monster stood when it asked.
                PathFindingManager.Instance.StartPath(place, goal, found => (path, pathPoint) = (found, 1));
            }
            // Points nearer than 0.1 are done with, but the last is never passed: of three points
            // the index stops at 2. While the path is empty or has a single point, the way leads
            // straight to the goal.
            while (pathPoint < path.Length - 1 && Vector2.Distance(place, path[pathPoint]) < 0.1f)
                pathPoint++;
            return pathPoint < path.Length ? path[pathPoint] : goal;
        }
    }

    private sealed class CastSkill(SmartMonster owner) : AIStateBase(owner)
    {
        private int skill = -1;

        public override void OnEnter()
        {
            skill = Battle.AddSkill(owner.currentSkill, owner.Entity, -1, owner.ReplacementsOf(owner.currentSkill));
            // The cooldown runs from the beginning of the cast, so a cast that is broken off costs
            // as much as a finished one.
            owner.cdDic[owner.currentSkill] = Rows.InSkill[owner.currentSkill].CD;
        }

        public override void OnUpdate(float dt, ref TransformComponent transform, ref RigBodyComponent rigbody)
        {
            if (!Battle.EcsCache.SkillCache.Has(skill) || Battle.IsDirty(skill))
                owner.Go(StateKey.Idle);
        }

        public override void OnExit()
        {
            // Whatever ends this state also ends the skill, so being stunned in mid-cast breaks it
            // off. The -1 afterwards keeps OnClear from removing it a second time.
            if (skill >= 0)
                Battle.RemoveSkill(skill);
            skill = -1;
        }

        public override void OnClear() => OnExit();
    }

    private sealed class IdleState(SmartMonster owner) : AIStateBase(owner)
    {
        private const float Rest = 1;
        private const float WanderCooldown = 3;

        private float idleTimer;
        /// <summary>
        /// Drawn anew on each entry: of the numbers 0 to 99, the 89 above 10 allow a walk.
        /// </summary>
        private bool needWander;

        public override void OnEnter()
        {
            owner.Play("idle");
            (idleTimer, needWander) = (0, Luck.Below(100) > 10);
        }

        public override void OnUpdate(float dt, ref TransformComponent transform, ref RigBodyComponent rigbody)
        {
            idleTimer += dt;
            owner.Face(ref transform, Hero.HeroPosition.X);
            // For the first second it only turns to the hero. After that, being out of reach comes
            // first, then a ready skill, and wandering only when all skills are cooling down, not
            // when just the shared pause holds them back.
            if (idleTimer < Rest)
                return;
            if (owner.DistanceToHero > owner.CastDistance)
                owner.Go(StateKey.MoveToHero);
            else if (owner.ChooseSkill())
                Begin(ref transform, ref rigbody);
            else if (needWander && owner.enableSkill.Count == 0 && idleTimer > WanderCooldown)
                owner.Go(StateKey.Wander);
        }

        private void Begin(ref TransformComponent transform, ref RigBodyComponent rigbody)
        {
            owner.Attrs.SetValue(AttrType.DIRECTION, MathCommonFunction.Direction(Hero.HeroPosition, transform.position));
            Stop(ref rigbody);
            // ChooseSkill has just changed the skill and perhaps its reach, so the distance is
            // measured again before the cast.
            owner.Go(owner.DistanceToHero + Margin > owner.CastDistance ? StateKey.MoveToHero : StateKey.CastSkill);
        }
    }

    private sealed class WanderState(SmartMonster owner) : AIStateBase(owner)
    {
        private Vector2 targetPosition;
        /// <summary>
        /// A goal within two units on each axis may lie where it can't get to, so the walk also
        /// ends after 2 to 5 seconds.
        /// </summary>
        private float until;

        public override void OnEnter()
        {
            owner.Play("move");
            targetPosition = Battle.PlaceOf(owner.Entity) + new Vector2(Luck.Between(-2, 2), Luck.Between(-2, 2));
            until = GameState.Now + Luck.Between(2, 5);
        }

        public override void OnUpdate(float dt, ref TransformComponent transform, ref RigBodyComponent rigbody)
        {
            Walk(targetPosition, owner.Speed, ref transform, ref rigbody);
            owner.Face(ref transform, targetPosition.X);
            if (Vector2.Distance(transform.position, targetPosition) >= 0.5f && GameState.Now < until)
                return;
            Stop(ref rigbody);
            owner.Go(StateKey.Idle);
        }
    }

    /// <summary>Waits until it can act again.</summary>
    private sealed class LimitState(SmartMonster owner) : AIStateBase(owner)
    {
        /// <summary>
        /// The clip is chosen on entering only; a freeze that joins an earlier stun does not change
        /// it.
        /// </summary>
        public override void OnEnter() => owner.Play(Battle.IsIn(owner.Entity, State.FREEZE) ? "Stop" : "Idle");

        public override void OnUpdate(float dt, ref TransformComponent transform, ref RigBodyComponent rigbody)
        {
            Stop(ref rigbody);
            if (!owner.IsHeld())
                owner.Go(StateKey.Idle);
        }
    }
}
