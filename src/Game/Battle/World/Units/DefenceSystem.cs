using Vexa.Engine.Entities;
using Vexa.Game.Battle.Rules;
using Vexa.Game.Battle.Services;

namespace Vexa.Game.Battle;

/// <summary>Takes the hero's part where something is defended: he stands and fights, and the battle is lost with what he guards.</summary>
public sealed class DefenceSystem : IInitSystem, IRunSystem
{
    private const float DeathSeconds = 2;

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
            var share = hp / attributes.GetValue(AttrType.MAX_HP);
            if (share <= 0.5f)
                Battle.ChangeAnimatorState(guarded, share <= 0.25f ? "die" : "broken");
        });
    }

    public void Run()
    {
        hero.HasChangePosition = false;
        hero.HeroDirection = hero.HeroAttributes.GetValue<System.Numerics.Vector2>(AttrType.DIRECTION);
        hero.HeroPosition = Battle.PlaceOf(hero.heroEntity);
        hero.Update();
    }
}
