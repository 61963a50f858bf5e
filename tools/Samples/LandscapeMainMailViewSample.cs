/*
 * Fills the mail window by writing letters to the shared mailbox, not to the window.
 */
using Vexa.Game.Lobby;
using Vexa.Game.Online;

namespace Vexa.Samples;

internal sealed class LandscapeMainMailViewSample : Sample<LandscapeMainMailView>
{
    /// <summary>Two letters, one of them with gifts.</summary>
    protected override void Fill(LandscapeMainMailView window)
    {
        // Letters outlast a single Fill, so a mailbox that has some is left alone and repeated
        // previews add no copies.
        if (MailMgr.Instance.GetMailList().Count > 0)
            return;
        MailMgr.Write("欢迎来到王国！", "", [new(1001001, 50), new(1001002, 400), new(1001011, 2)]);
        MailMgr.Write("赛季结束了", "", []);
    }
}
