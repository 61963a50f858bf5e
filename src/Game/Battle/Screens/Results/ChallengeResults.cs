namespace Vexa.Game.Battle.Screens;

// Challenges end as other battles do, whatever kind of map they are fought on.

public sealed class FailedChallengeView : LandscapeFailedNormalView
{
    private protected override string TitleOf(SettleInfo result) => BattleResult.ChallengeTitleOf(result);
}

public sealed class RewardChallengeView : LandscapeRewardNormalView
{
    private protected override string TitleOf(SettleInfo result) => BattleResult.ChallengeTitleOf(result);
}
