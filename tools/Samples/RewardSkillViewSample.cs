using GameConfig;
using Vexa.Framework;
using Vexa.Game.Battle.Screens;
using Vexa.Game.Battle.Services;

namespace Vexa.Samples;

internal sealed class RewardSkillViewSample : Sample<RewardSkillView>
{
    /// <summary>The skills that take the most words in the language of the moment.</summary>
    protected override void Fill(RewardSkillView window) => window.Reward([.. TableManager.Instance.Config.InSkillGroup.DataList
        .Select(static group => new SkillGroupUnit { GroupID = group.ID })
        .OrderByDescending(static unit => LandscapeSelectSkillView.Describe(unit.GetSkillCfg()).Length).Take(3)]);
}
