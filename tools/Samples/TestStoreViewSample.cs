/*
 * Offers "treasure1" with a callback that ignores the answer.
 */
using Vexa.Game.Online;

namespace Vexa.Samples;

internal sealed class TestStoreViewSample : Sample<TestStoreView>
{
    protected override void Fill(TestStoreView window) => window.Offer("treasure1", static _ => { });
}
