/*
 * Runs a monster by a small state machine and keeps what its states share: cooldowns, the skill
 * that comes next and its reach. OnUpdate lets the base go first, runs down the timers, forces the
 * limit state when something holds the monster, and then gives the turn to the current state.
 * States call ChooseSkill to draw a skill and Go to change over. The machine is taken from the
 * pool in OnInit and handed back in OnExit, so it lasts for one life.
 */
namespace Vexa.Game.Battle.Rules;

/// <summary>Keeps its distance, chooses what to cast, and rests between: bosses and other wise beasts.</summary>
[Mind(MonsterAIType.SMART)]
public sealed partial class SmartMonster : MonsterBase
{
    /// <summary>A step more than the distance, so that a cast that just reaches is not begun in vain.</summary>
    private const float Margin = 0.2f;

    /// <summary>
    /// Seconds left for each skill; it runs on below zero, and &lt;= 0 means ready. All start at 0,
    /// so each can be drawn from the beginning.
    /// </summary>
    private readonly Dictionary<int, float> cdDic = [];
    private readonly List<int> enableSkill = [];
    private StateMemoryLogic<SmartMonster, AIStateBase> stateCtr = null!;
    private int currentSkill;
    /// <summary>
    /// Place of currentSkill in Config.Skills, by which CastDistance finds its reach; a row without
    /// an entry there gives 0.
    /// </summary>
    private int skillIndex;
    private float gcd;

    private enum StateKey { MoveToHero = 1, CastSkill, Idle, Wander, Limit }

    /// <summary>How near the hero must be for the skill that comes next.</summary>
    private float CastDistance => Config.CastSkillDistance.ElementAtOrDefault(skillIndex);

    private float DistanceToHero => Vector2.Distance(Hero.HeroPosition, Battle.PlaceOf(Entity));

    public override void OnInit(MonsterCfg config, int entity, Attrs attributes)
    {
        base.OnInit(config, entity, attributes);
        // The next life may have another row, whose skills are not those of the last one.
        cdDic.Clear();
        foreach (var skill in config.Skills)
            cdDic[skill] = 0;
        (gcd, skillIndex, currentSkill) = (0, 0, config.Skills.FirstOrDefault());
        stateCtr = MemoryPool.Acquire<StateMemoryLogic<SmartMonster, AIStateBase>>();
        stateCtr.AddState((int)StateKey.MoveToHero, new MoveToHero(this), isStart: true);
        stateCtr.AddState((int)StateKey.CastSkill, new CastSkill(this), false);
        stateCtr.AddState((int)StateKey.Idle, new IdleState(this), false);
        stateCtr.AddState((int)StateKey.Wander, new WanderState(this), false);
        stateCtr.AddState((int)StateKey.Limit, new LimitState(this), false);
    }

    public override void OnUpdate(float dt, ref TransformComponent transform, ref RigBodyComponent rigbody)
    {
        base.OnUpdate(dt, ref transform, ref rigbody);
        // Comes before the states get their turn, so the dead neither draw a skill nor start a
        // cast.
        if (!IsLive)
        {
            rigbody.TryMove(rigbody.Direction, 0);
            return;
        }
        gcd -= dt;
        foreach (var skill in Config.Skills)
            cdDic[skill] -= dt;
        // Checked before the state's turn, so a stunned monster does not act once more. Without
        // the second test the state would be entered again each turn and its clip would start
        // over.
        if (IsHeld() && stateCtr.Current is not LimitState)
            Go(StateKey.Limit);
        stateCtr.Current?.OnUpdate(dt, ref transform, ref rigbody);
    }

    public override void OnExit()
    {
        base.OnExit();
        MemoryPool.Release(stateCtr);
    }

    /// <summary>
    /// Leaves out the base's casting of skills at birth: here CastSkill adds them, one at a time,
    /// after ChooseSkill has drawn them.
    /// </summary>
    protected override void OnStart() => Do(Config.DefAddEffects);

    private void Go(StateKey key) => stateCtr.ChangeState((int)key);

    /// <summary>Draws one of the skills that are ready; false when none is.</summary>
    private bool ChooseSkill()
    {
        // Filled even when gcd forbids a cast, because IdleState reads its count to see whether
        // all skills are cooling down.
        enableSkill.Clear();
        foreach (var skill in Config.Skills)
        {
            if (cdDic[skill] <= 0)
                enableSkill.Add(skill);
        }
        if (gcd > 0 || enableSkill.Count == 0)
            return false;
        // The shared pause begins with the draw, even if the monster must still walk before it can
        // cast.
        gcd = Config.SkillGCD;
        currentSkill = enableSkill[MathCommonFunction.random.NextInt(enableSkill.Count)];
        skillIndex = Math.Max(0, Array.IndexOf(Config.Skills, currentSkill));
        return true;
    }

    private void Play(string state)
    {
        if (Battle.NodeOf(Entity)?.Get<Animator>() is { } animator)
            animator.Play(state, 0, 0);
    }

    /// <summary>
    /// Sets the flip when x lies to the right. Within 0.1 it stays as it is, which prevents
    /// flickering, and neutral monsters don't turn at all.
    /// </summary>
    private void Face(ref TransformComponent transform, float x)
    {
        if (Config.Type != MonsterType.NEUTRAL && MathF.Abs(x - transform.position.X) > 0.1f)
            transform.isFlipX = transform.position.X < x;
    }
}
