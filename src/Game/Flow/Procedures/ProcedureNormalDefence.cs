using Vexa.Game.Battle.Rules;
using Vexa.Game.Battle.Screens;

namespace Vexa.Game.Flow;

/// <summary>The fight for something that must not fall. It is over when nobody is left to attack it.</summary>
public sealed class ProcedureNormalDefence : ProcedureNormal
{
    protected override float RewardDelay => 3;

    protected override bool IsCleared => base.IsCleared && Battle.SceService.MonsterService.MonsterAmount <= 0
        && Battle.SceService.HeroService.DefenceAttributes!.IsLive;

    protected override void ShowDisplay() => UIManager.Instance.ShowWindow<DefenceBattleView>();
}
