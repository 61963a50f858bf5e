using Vexa.Game.Lobby;

namespace Vexa.Samples;

internal sealed class UnlockViewSample : Sample<UnlockView>
{
    protected override void Fill(UnlockView window) => window.Init("4", static () => { });
}
