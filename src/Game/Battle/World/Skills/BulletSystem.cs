/*
 * Hands bullets already marked dirty to Retirement, then gives each remaining one a turn, where a
 * bullet that throws is logged and removed so that the others still fly.
 */
using Vexa.Engine.Entities;
using Vexa.Game.Battle.Services;

namespace Vexa.Game.Battle;

/// <summary>Lets all bullets fly, and ends those that are over or that a bomb clears away.</summary>
public sealed class BulletSystem : IRunSystem
{
    private readonly Filter<CharacterBulletComponent, TransformComponent> bullets =
        new Filter<CharacterBulletComponent, TransformComponent>().Without<DirtyComponent>();
    private readonly Filter<CharacterBulletComponent, DirtyComponent> dying = new();
    private readonly BulletService service = null!;

    private static GameBattleManager Battle => GameBattleManager.Instance;

    public void Run()
    {
        Retirement.Run(dying);
        var dt = GameState.DeltaTime;
        foreach (var entity in bullets)
        {
            try
            {
                Run(entity, dt);
            }
            catch (Exception error)
            {
                EngineLog.Exception(error);
                Battle.RemoveBullet(entity);
            }
        }
        // Cleared only after the loop, so that one bomb reaches all the bullets of this run and
        // none of the next.
        service.IsBomb = false;
    }

    /// <summary>
    /// Without a behaviour the entity is deleted outright. A bomb takes only bullets with
    /// isBeBlocked set, and a bullet that ends gets no update in that frame.
    /// </summary>
    private void Run(int entity, float dt)
    {
        ref var bullet = ref bullets.First(entity);
        if (bullet.behaviour is not { } behaviour)
            Battle.Delete(entity);
        else if (!behaviour.IsEnable() || (service.IsBomb && bullet.isBeBlocked))
            Battle.RemoveBullet(entity);
        else
            behaviour.OnUpdate(dt, ref bullets.Second(entity));
    }
}
