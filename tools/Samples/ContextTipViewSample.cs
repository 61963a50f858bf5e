/*
 * Fills the tip with the "attack" talent icon and a short text.
 */
using Vexa.Game.UI;

namespace Vexa.Samples;

internal sealed class ContextTipViewSample : Sample<ContextTipView>
{
    protected override void Fill(ContextTipView tip) => tip.Init(IconMgr.Instance.Talent.Get("attack"), Text("物理伤害"));
}
