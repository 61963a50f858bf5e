using System.Numerics;
using GameConfig.Enum;
using Vexa.Engine.Entities;
using Vexa.Game.Battle.Services;

namespace Vexa.Game.Battle;

/// <summary>Gives every monster its turn, lets the dead fall, and finds the one nearest to the hero.</summary>
public sealed class MonsterSystem : IRunSystem
{
    /// <summary>In halves of the view's height: monsters beyond are nobody's target.</summary>
    private const float Sight = 6;

    private readonly Filter<MonsterComponent, TransformComponent, RigBodyComponent, ColliderComponent> monsters =
        new Filter<MonsterComponent, TransformComponent, RigBodyComponent, ColliderComponent>().Without<DirtyComponent>().Without<DieDelayRemoveComponent>();
    private readonly HeroService hero = null!;
    private readonly MapService map = null!;
    private readonly MonsterService service = null!;
    private readonly CameraService view = null!;
    private readonly StatisticsService statistics = null!;

    private static GameBattleManager Battle => GameBattleManager.Instance;

    public void Run()
    {
        var dt = GameState.DeltaTime;
        var fallen = new Fallen();
        var (alive, nearest, target) = (0, MathF.Pow(Sight * view.CameraSize.Y, 2), -1);
        foreach (var entity in monsters)
        {
            var monster = monsters.First(entity);
            var isEnemy = monster.type is not (MonsterType.NEUTRAL or MonsterType.FRIEND);
            if (monster.behaviour is not { } behaviour)
            {
                Battle.Delete(entity);
                continue;
            }
            var isSwept = service.IsSeckill && isEnemy;
            if (isSwept || !behaviour.IsEnable() || (service.IsBomb && !monster.immuneType.HasFlag(ImmuneType.BOMB)))
            {
                Fall(entity, monster, behaviour, isSwept, ref fallen);
                continue;
            }
            ref var transform = ref monsters.Second(entity);
            behaviour.OnUpdate(dt, ref transform, ref monsters.Third(entity));
            if (!isEnemy)
                continue;
            alive++;
            var distance = Vector2.DistanceSquared(transform.position, hero.HeroPosition);
            if (distance < nearest)
                (nearest, target) = (distance, entity);
        }
        hero.LockedDirection = target >= 0 ? MathCommonFunction.Direction(Battle.PlaceOf(target), hero.HeroPosition) : hero.HeroDirection;
        service.IsSeckill = service.IsBomb = false;
        Report(fallen);
        service.MonsterAmount = alive;
    }

    private void Fall(int entity, in MonsterComponent monster, MonsterBehaviourInterface behaviour, bool isSwept, ref Fallen fallen)
    {
        var place = monsters.Second(entity).position;
        Battle.AttributesOf(entity)?.SetValue(Rules.AttrType.HP, 0f);
        behaviour.OnDie();
        map.MonsterDrop(place.X, place.Y, monster.type, monster.id);
        service.OnMonsterDie(entity, monster.generateId, isPlayerKill: !isSwept);
        Battle.RemoveMonster(entity);
        if (monster.IsBoss)
            fallen.Bosses++;
        if (isSwept || monster.type is MonsterType.NEUTRAL or MonsterType.FRIEND)
            return;
        if (monster.IsBox)
            fallen.Boxes++;
        else
            fallen.Monsters++;
        if (monster.IsSpecial)
            fallen.Special++;
    }

    private void Report(in Fallen fallen)
    {
        if (fallen.Monsters > 0)
            statistics.MonsterKill(fallen.Monsters);
        if (fallen.Special > 0)
            statistics.SpecialMonsterKill(fallen.Special);
        if (fallen.Boxes > 0)
            statistics.BoxKill(fallen.Boxes);
        if (fallen.Bosses > 0)
            statistics.BossKill(fallen.Bosses);
    }

    /// <summary>Who fell in one pass.</summary>
    private struct Fallen
    {
        public int Monsters;
        public int Special;
        public int Boxes;
        public int Bosses;
    }
}
