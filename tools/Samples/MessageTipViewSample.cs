/*
 * Fills the tip with a format and the localized word for its {0}.
 */
using Vexa.Game.UI;

namespace Vexa.Samples;

internal sealed class MessageTipViewSample : Sample<MessageTipView>
{
    protected override void Fill(MessageTipView tip) => tip.Init("{0}不足", Text("金币"));
}
