/*
 * Shows a tip and then guides to the close button.
 */
using System.Numerics;
using Vexa.Engine.UI;
using Vexa.Game.Lobby;

namespace Vexa.Samples;

internal sealed class GuideViewSample : Sample<GuideView>
{
    protected override void Fill(GuideView window)
    {
        window.ShowTip("现在，轮到你了！", 0.1f, new Vector2(0, 0.18f), freezeSkip: false);
        var skip = window.Node.Find("m_btn_close")!;
        // Switched on before it is handed over as the guide's target.
        skip.Active = true;
        window.Guide((Panel)skip, static () => { });
    }
}
