/*
 * Keeps the number of shots level and turns their contacts with monsters into damage. PreInit
 * registers Hit for monsters touched by hero bullets, and Hit uses up the shot's HitsLeft. Run
 * then deletes a shot whose hits or time are spent and asks the arena for another.
 */
using System.Numerics;
using GameConfig.Enum;
using Vexa.Engine.Entities;
using Vexa.Game.Battle;
using Vexa.Game.Battle.Rules;

namespace Vexa.Studio;

/// <summary>Lets shots hurt the monsters that they meet, and fires anew for each that has ended.</summary>
internal sealed class ArenaShotSystem : IPreInitSystem, IRunSystem
{
    private readonly Filter<ArenaShot> shots = new();
    private readonly World world = null!;
    private readonly Arena arena = null!;

    private static GameBattleManager.EcsPools Pools => GameBattleManager.Instance.EcsCache;

    public void PreInit(SystemGroup systems) =>
        new GameCollision("None", "Hero", "Monster", "HeroBullet").GetCollisionLayerByName("Monster")
            .SetCollision("Monster").SetTrigger("HeroBullet").AddEventLayer("HeroBullet").AddEnterEventListener(Hit);

    public void Run()
    {
        var dt = GameState.DeltaTime;
        foreach (var entity in shots)
        {
            ref var shot = ref shots.First(entity);
            shot.Age += dt;
            if (shot.HitsLeft > 0 && shot.Age < ArenaShot.Life)
                continue;
            world.Delete(entity);
            arena.AddShot();
        }
    }

    private void Hit(int monster, int other, string otherLayer, in ContactInfo contact)
    {
        // The count is tested before it drops: a shot with 1 left hurts this monster and goes to
        // 0, and a further contact before Run deletes it reads 0 and does nothing. The layer is
        // tested first, so other contacts cost no hit.
        if (otherLayer != "HeroBullet" || shots.First(other).HitsLeft-- <= 0)
            return;
        var target = Pools.CasterCache.Get(monster).attributes!;
        var damage = CharAttrFormula.CalculateDamage(Pools.CasterCache.Get(arena.Hero).attributes!, target, true,
            DamageType.BULLET, Element.PHYSICS, 1, 0, false, false, out _, out _, out _, out _);
        target.SetValue(AttrType.HP, target.GetValue(AttrType.HP) - damage);
        Pools.RigbodyCache.Get(monster).Impulse += MathCommonFunction.Normalize(Pools.RigbodyCache.Get(other).Velocity) * 2;
        // A monster hit again while it still has the component keeps the one it has, so the flash
        // does not start anew.
        if (!Pools.ColorLerpCache.Has(monster))
            Pools.ColorLerpCache.Add(monster) = new ColorLerpComponent { color = Vector3.One, duration = 0.3f, curveID = (int)BattleDefine.Curve.DAMAGE_COLOR_LERP };
        if (!Pools.ExtrustionToCache.Has(monster))
            Pools.ExtrustionToCache.Add(monster).duration = 0.3f;
    }
}
