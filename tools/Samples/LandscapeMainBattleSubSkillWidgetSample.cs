/*
 * Enters the widget with the first active skill that the current hero has equipped, or with the
 * key type's default if none is.
 */
using Vexa.Game.Battle.Screens;
using Vexa.Game.Player;

namespace Vexa.Samples;

internal sealed class LandscapeMainBattleSubSkillWidgetSample : Sample<LandscapeMainBattleSubSkillWidget>
{
    protected override void Fill(LandscapeMainBattleSubSkillWidget widget) =>
        widget.OnEnter(GameDataManager.Instance.HeroModule.GetCurrentHeroInfo().equipActiveSkills.Keys.FirstOrDefault());
}
