/*
 * Creates the hero and what he guards, then keeps him at his post. Init hangs two listeners on the
 * guarded one's attributes: one changes its look as hit points fall, the other asks for the failed
 * procedure some time after its death. Each run copies the hero's direction and place into his
 * service, walks him back if needed, and updates the service last.
 */
using Vexa.Engine.Entities;
using Vexa.Game.Battle.Rules;
using Vexa.Game.Battle.Services;

namespace Vexa.Game.Battle;

/// <summary>Takes the hero's part where something is defended: he stands and fights, and the battle is lost with what he guards.</summary>
public sealed class DefenceSystem : IInitSystem, IRunSystem
{
    private const float DeathSeconds = 2;

    /// <summary>So near his post he stands at it.</summary>
    private const float Tolerance = 0.05f;

    private readonly HeroService hero = null!;

    private static GameBattleManager Battle => GameBattleManager.Instance;

    public void Init(SystemGroup systems)
    {
        Battle.CreateHero();
        var guarded = Battle.CreateDefence();
        var attributes = hero.DefenceAttributes!;
        attributes.GetAttribute<bool>(AttrType.IS_LIVE)!.AddChangeListener((isAlive, _, _) =>
        {
            if (isAlive)
                return;
            Battle.ChangeAnimatorState(guarded, "die");
            Battle.DelayExe(static () => GameEventMgr.Instance.Send(BattleEvent.PushProcedure, GameProcedureDefine.Failed), DeathSeconds);
        });
        attributes.GetAttribute(AttrType.HP)!.AddChangeListener((hp, _, _) =>
        {
            // 80 of 200 hit points are 0.4 and show "broken", 40 are 0.2 and show "die". Above
            // half no state is set.
            var share = hp / attributes.GetValue(AttrType.MAX_HP);
            if (share <= 0.5f)
                Battle.ChangeAnimatorState(guarded, share <= 0.25f ? "die" : "broken");
        });
    }

    public void Run()
    {
        hero.HasChangePosition = false;
        hero.HeroDirection = hero.HeroAttributes.GetValue<System.Numerics.Vector2>(AttrType.DIRECTION);
        // Has to come before ReturnToPost, which measures the way from this position.
        hero.HeroPosition = Battle.PlaceOf(hero.heroEntity);
        ReturnToPost();
        hero.Update();
    }

    /// <summary>Some skills carry him off, and no stick leads him back.</summary>
    private void ReturnToPost()
    {
        if (!hero.HeroAttributes.GetValue<bool>(AttrType.IS_CTRL_ENABLE))
            return;
        var way = GameBattleSetting.Instance.HeroFirstPosition - hero.HeroPosition;
        var isAway = way.Length() > Tolerance;
        // If he has just arrived he is still marked as moving, so the code below runs once more,
        // with speed 0, to stop him and show "idle".
        if (!isAway && !hero.IsMoving)
            return;
        // Capped so that one step can't overshoot: 0.1 away with a delta of 0.02 allows a speed of
        // 5 at most. The floor of 0.001 keeps the division from zero.
        var speed = isAway ? MathF.Min(hero.HeroAttributes.GetValue(Attribute.MOVE_SPEED), way.Length() / MathF.Max(GameState.DeltaTime, 0.001f)) : 0;
        Battle.EcsCache.RigbodyCache.Get(hero.heroEntity).TryMove(MathCommonFunction.Normalize(way), speed);
        if (isAway != hero.IsMoving)
            Battle.ChangeAnimatorState(hero.heroEntity, isAway ? "move" : "idle");
        hero.IsMoving = isAway;
    }
}
