/*
 * Gives each monster one turn per run and gathers the results in a Pass that is handed on by ref.
 * A turn either updates the monster through its behaviour, or counts it and lets it fall. After
 * the loop the nearest enemy sets the hero's locked direction, the sweep flags are cleared, and
 * the totals go to the statistics and the monster service.
 */
using Vexa.Engine.Entities;
using Vexa.Game.Battle.Services;

namespace Vexa.Game.Battle;

/// <summary>Gives every monster its turn, lets the dead fall, and finds the one nearest to the hero.</summary>
public sealed class MonsterSystem : IRunSystem
{
    /// <summary>In halves of the view's height: monsters beyond are nobody's target.</summary>
    private const float Sight = 6;

    /// <summary>
    /// Monsters already marked for removal are left out, so that they don't fall or count a second
    /// time.
    /// </summary>
    private readonly Filter<MonsterComponent, TransformComponent, RigBodyComponent> monsters =
        new Filter<MonsterComponent, TransformComponent, RigBodyComponent>()
            .With<ColliderComponent>().Without<DirtyComponent>().Without<DieDelayRemoveComponent>();
    private readonly HeroService hero = null!;
    private readonly MapService map = null!;
    private readonly MonsterService service = null!;
    private readonly CameraService view = null!;
    private readonly StatisticsService statistics = null!;

    private static GameBattleManager Battle => GameBattleManager.Instance;

    public void Run()
    {
        var dt = GameState.DeltaTime;
        // Kept squared, to compare with DistanceSquared: a half height of 5 gives 30, so 900. It
        // is also the bound that the first candidate has to beat, and -1 stands for none.
        var pass = new Pass { Distance = MathF.Pow(Sight * view.CameraSize.Y, 2), Nearest = -1 };
        foreach (var entity in monsters)
        {
            // One monster that throws is logged, and the others still get their turn.
            try
            {
                Run(entity, dt, ref pass);
            }
            catch (Exception error)
            {
                EngineLog.Exception(error);
            }
        }
        hero.LockedDirection = pass.Nearest >= 0 && !hero.IsAiming ? MathCommonFunction.Direction(Battle.PlaceOf(pass.Nearest), hero.HeroPosition) : hero.HeroDirection;
        // Cleared only after the loop; any sooner, the monsters still to come would be spared.
        service.IsSeckill = service.IsBomb = false;
        Report(pass);
        service.MonsterAmount = pass.Alive + service.Announced;
    }

    private void Run(int entity, float dt, ref Pass pass)
    {
        // A copy, so it stays readable after the monster is removed, but writes to it would be
        // lost.
        var monster = monsters.First(entity);
        if (monster.behaviour is not { } behaviour)
        {
            Battle.Delete(entity);
            return;
        }
        var isEnemy = monster.type is not (MonsterType.NEUTRAL or MonsterType.FRIEND);
        var isSwept = service.IsSeckill && isEnemy;
        // The sweep takes enemies only, while a bomb takes whoever isn't immune, neutrals and
        // friends too.
        if (isSwept || !behaviour.IsEnable() || (service.IsBomb && !monster.immuneType.HasFlag(ImmuneType.BOMB)))
        {
            // A boss falls before his fall sweeps the others away.
            var isKill = !monster.isLeaving && !(isSwept && Battle.AttributesOf(entity) is { IsLive: true });
            // Who still lives when swept is no kill, nor is one that leaves by itself. Counted
            // before the fall, so that an error in there doesn't lose the count.
            Count(monster, isKill, ref pass);
            Fall(entity, monster, behaviour, isKill);
            return;
        }
        ref var transform = ref monsters.Second(entity);
        if (isEnemy)
            pass.Alive++;
        ref var body = ref monsters.Third(entity);
        // The behaviour runs in any case, so its other work goes on; only its steering is undone
        // below by putting these back.
        var (velocity, direction) = (body.Velocity, body.Direction);
        behaviour.OnUpdate(dt, ref transform, ref body);
        // Whoever is carried away by an effect doesn't steer.
        if (Battle.AttributesOf(entity) is { } attributes && attributes.Has(Rules.AttrType.IS_CTRL_ENABLE) && !attributes.GetValue<bool>(Rules.AttrType.IS_CTRL_ENABLE))
            (body.Velocity, body.Direction) = (velocity, direction);
        var distance = Vector2.DistanceSquared(transform.position, hero.HeroPosition);
        // The bound shrinks with each find, so the last one written is the nearest.
        if (isEnemy && distance < pass.Distance)
            (pass.Distance, pass.Nearest) = (distance, entity);
    }

    private void Fall(int entity, in MonsterComponent monster, MonsterBehaviourInterface behaviour, bool isKill)
    {
        try
        {
            // Copied before OnDie, so the drop lands where the monster stood.
            var place = monsters.Second(entity).position;
            Battle.AttributesOf(entity)?.SetValue(Rules.AttrType.HP, 0f);
            behaviour.OnDie();
            map.MonsterDrop(place.X, place.Y, monster.type, monster.id);
            service.OnMonsterDie(entity, monster.generateId, isKill);
        }
        finally
        {
            // Happens even if something above throws; otherwise the monster could fall again in
            // the next run.
            Battle.RemoveMonster(entity);
        }
    }

    private static void Count(in MonsterComponent monster, bool isKill, ref Pass pass)
    {
        // A boss counts here even when it is no kill. A killed one also adds to Monsters and
        // Special.
        if (monster.IsBoss)
            pass.Bosses++;
        if (!isKill || monster.type is MonsterType.NEUTRAL or MonsterType.FRIEND)
            return;
        if (monster.IsBox)
            pass.Boxes++;
        else
            pass.Monsters++;
        if (monster.IsSpecial)
            pass.Special++;
    }

    private void Report(in Pass pass)
    {
        if (pass.Monsters > 0)
            statistics.MonsterKill(pass.Monsters);
        if (pass.Special > 0)
            statistics.SpecialMonsterKill(pass.Special);
        if (pass.Boxes > 0)
            statistics.BoxKill(pass.Boxes);
        if (pass.Bosses > 0)
            statistics.BossKill(pass.Bosses);
    }

    /// <summary>What one pass finds: who lives, who of them is nearest, and how many fell.</summary>
    private struct Pass
    {
        public int Alive;
        public int Nearest;
        public float Distance;
        public int Monsters;
        public int Special;
        public int Boxes;
        public int Bosses;
    }
}
