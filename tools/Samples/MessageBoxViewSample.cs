/*
 * Fills the message box with a title, a question about leaving, and captions for continue and
 * exit.
 */
using Vexa.Game.UI;

namespace Vexa.Samples;

internal sealed class MessageBoxViewSample : Sample<MessageBoxView>
{
    protected override void Fill(MessageBoxView window) => window.Display(new MessageBoxView.Setting
    {
        titleStr = "提示", contentStr = "离开后神秘宝藏会消失,是否确认离开?", continueStr = "好的", exitStr = "不了",
    });
}
