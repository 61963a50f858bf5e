/*
 * Fills the unlock window with fixed values and a callback that does nothing.
 */
using Vexa.Game.Lobby;

namespace Vexa.Samples;

internal sealed class UnlockViewSample : Sample<UnlockView>
{
    protected override void Fill(UnlockView window) => window.Init("4", static () => { }, "每升一级，就能让星星更亮一点。");
}
