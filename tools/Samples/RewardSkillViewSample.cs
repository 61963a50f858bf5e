using Vexa.Game.Battle;
using Vexa.Game.Battle.Screens;

namespace Vexa.Samples;

internal sealed class RewardSkillViewSample : Sample<RewardSkillView>
{
    protected override void Fill(RewardSkillView window) => window.Reward([.. GameBattleManager.Instance.SceService.SkillGroupService.Store.Take(3)]);
}
