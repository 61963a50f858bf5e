/*
 * Joins a monster's body to a brain made from a template. OnInit creates the brain as an entity of
 * its own and subscribes to its two events; each update then steps the brain, whose orders come
 * back at once through those events and are stored as goal and target. The rest of the update
 * walks towards that goal. Death and exit both cut the tie and delete the brain.
 */
namespace Vexa.Game.Battle.Rules;

/// <summary>Does what its brain tells it.</summary>
[Mind(MonsterAIType.BRAINAI)]
public sealed class BarinAIMonster : MonsterBase
{
    /// <summary>From his goal: then he has arrived.</summary>
    private const float Near = 0.04f;

    private static readonly EffetInfo alarm = new(EffectType.ALARM, 1, []);

    private VexaAIBrain? brain;
    private int brainEntity;
    private int skillEntity;
    private int targetEntity;
    private Vector2 movePos;
    /// <summary>
    /// What the brain wants; isMoveing is what the body did in its last update. The two differ once
    /// he has arrived but the order still stands.
    /// </summary>
    private bool needMove;
    private bool isMoveing;

    /// <summary>What it is casting; none otherwise.</summary>
    public SkillBehaviourInterface? currSkill =>
        skillEntity >= 0 && Battle.EcsCache.SkillCache.TryGet(skillEntity, out var skill) && !Battle.IsDirty(skillEntity) ? skill.behaviour : null;

    public override void OnInit(MonsterCfg config, int entity, Attrs attributes)
    {
        base.OnInit(config, entity, attributes);
        (needMove, isMoveing, targetEntity, skillEntity) = (false, false, -1, -1);
        Play("idle");
        var place = Battle.PlaceOf(entity);
        brainEntity = Battle.CreateResContent(ResourceType.TEMPLATE, config.BrainSrc, ResPath.Brain, place, out _);
        var node = Battle.NodeOf(brainEntity)!;
        node.Name = $"{entity}Barin";
        brain = node.Get<VexaAIBrain>() ?? throw new InvalidOperationException($"The template Prefab/Brain/{config.BrainSrc} has no brain.");
        (brain.ai, brain.entity, brain.entityType, brain.bornPos) = (this, entity, config.Type, place);
        // The brain counts its skills by their place in this filtered list, not in the row's full
        // one.
        brain.RefreshSkills([.. config.Skills.Where(static skill => Rows.InSkill[skill].Type == SkillType.ANIMATION)]);
        brain.moveAction += OnMoveActon;
        brain.useSkillAction += OnAIUseSkillAction;
        brain.SetEnable(true);
    }

    public override void OnUpdate(float dt, ref TransformComponent transform, ref RigBodyComponent rigbody)
    {
        base.OnUpdate(dt, ref transform, ref rigbody);
        if (!IsLive)
            return;
        // While he is held the brain isn't stepped either, so its time in the present state stands
        // still.
        if (IsHeld())
        {
            rigbody.TryMove(rigbody.Direction, 0);
            return;
        }
        // Before the walking, since its orders change needMove and movePos, which are read just
        // below.
        brain.OrNone()?.Step(dt);
        // Also caps the speed: with 0.05 left and a dt of 0.02 he walks at no more than 2.5.
        var way = Vector2.Distance(movePos, transform.position);
        var isWalking = needMove && way > Near;
        if (isWalking)
        {
            var direction = MathCommonFunction.Direction(movePos, transform.position);
            Attrs.SetValue(AttrType.DIRECTION, direction);
            // The last step is as long as the way that is left, or he would tremble over his goal.
            rigbody.TryMove(direction, MathF.Min(Speed, way / dt));
        }
        else if (isMoveing)
        {
            rigbody.TryMove(rigbody.Direction, 0);
        }
        // Only a change starts a clip, or it would begin anew with each update. Without needMove
        // nothing is played: OnMoveActon has already shown the idle clip, and a skill's clip may
        // be running.
        if (needMove && isWalking != isMoveing)
            Play(isWalking ? "move" : "idle");
        isMoveing = isWalking;
    }

    public override void OnDie()
    {
        base.OnDie();
        Forget();
    }

    public override void OnExit()
    {
        base.OnExit();
        Forget();
    }

    private void OnMoveActon(bool isMoving, Vector2 place, int target, bool isFacing)
    {
        if (!IsLive)
            return;
        // At once, not with his next step: by then he may show the clip of a skill.
        if (needMove && !isMoving)
            Play("idle");
        // Compared before targetEntity is overwritten below, so the alarm comes once for each new
        // target and not with each repeated order. Types from BOSS1 upwards raise none.
        if (target != -1 && target != targetEntity && Config.Type < MonsterType.BOSS1)
            Do([alarm]);
        (needMove, targetEntity, movePos) = (isMoving, target, place);
        if (isFacing)
            Face(targetEntity >= 0 ? Battle.PlaceOf(targetEntity) : place);
    }

    private void OnAIUseSkillAction(int skill, int target)
    {
        targetEntity = target;
        if (!IsLive || target == -1)
            return;
        var goal = Battle.PlaceOf(target);
        Face(goal);
        // Set before the skill is added, so that the skill finds him already aimed at his target.
        Attrs.SetValue(AttrType.DIRECTION, MathCommonFunction.Direction(goal, Battle.PlaceOf(Entity)));
        skillEntity = Battle.AddSkill(skill, Entity, -1, ReplacementsOf(skill));
    }

    private void Face(Vector2 goal)
    {
        ref var transform = ref Battle.EcsCache.TransformCache.Get(Entity);
        transform.isFlipX = transform.position.X < goal.X;
    }

    private void Play(string state)
    {
        if (Battle.NodeOf(Entity)?.Get<Animator>() is { } animator)
            animator.Play(state, 0, 0);
    }

    /// <summary>
    /// May run twice, on death and then on exit; the second time finds no brain and an entity of
    /// -1, and does nothing.
    /// </summary>
    private void Forget()
    {
        if (brain.Exists())
        {
            brain.moveAction -= OnMoveActon;
            brain.useSkillAction -= OnAIUseSkillAction;
            // After the unsubscribing: switching off leaves the present state, whose actions may
            // send a last move order that must not reach him any more.
            brain.SetEnable(false);
        }
        if (brainEntity >= 0)
            Battle.Delete(brainEntity);
        (brain, brainEntity) = (null, -1);
    }
}
