/*
 * Settles a daily challenge as passed, after the shared battle data is told that the battle is day
 * challenge 1 on map 142.
 */
using Vexa.Game.Battle;
using Vexa.Game.Battle.Screens;
using Vexa.Game.Flow;

namespace Vexa.Samples;

internal sealed class LandscapeRewardDaliyChallengeViewSample : Sample<LandscapeRewardDaliyChallengeView>
{
    protected override void Fill(LandscapeRewardDaliyChallengeView window)
    {
        GameBattleManager.Instance.SceService.OutSideAttributeInfo.EchoInfo = new EchoInfo { Type = WarType.DayChallenge, Index = 1, MapID = 142 };
        window.Settle(isPass: true);
    }
}
