/*
 * Shows a tip of several lines, whose breaks are written as \r\n within one text.
 */
using Vexa.Game.UI;

namespace Vexa.Samples;

internal sealed class LandscapeCommonTipsViewSample : Sample<LandscapeCommonTipsView>
{
    protected override void Fill(LandscapeCommonTipsView window) => window.SetTipsInfo(Text(
        "转职说明:\r\n1.每个职业都有独特的专属属性和专属技能。\r\n2.职业自带技能将替换当前英雄的默认技能。\r\n"
        + "3.每个英雄均可在英雄页面升级和升星：升级会学会新技能，升星能提高等级上限。"));
}
