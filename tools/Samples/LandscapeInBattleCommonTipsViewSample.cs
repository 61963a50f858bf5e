/*
 * Fills the battle tip with one sentence, which Text looks up by its Chinese key.
 */
using Vexa.Game.Battle.Screens;

namespace Vexa.Samples;

internal sealed class LandscapeInBattleCommonTipsViewSample : Sample<LandscapeInBattleCommonTipsView>
{
    protected override void Fill(LandscapeInBattleCommonTipsView tip) => tip.SetId(Text("走近点，水晶自己会跟来。"));
}
