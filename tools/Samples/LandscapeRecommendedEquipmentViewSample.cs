/*
 * Fills the recommended equipment window by passing SetId the ID 1.
 */
using Vexa.Game.Lobby;

namespace Vexa.Samples;

internal sealed class LandscapeRecommendedEquipmentViewSample : Sample<LandscapeRecommendedEquipmentView>
{
    protected override void Fill(LandscapeRecommendedEquipmentView window) => window.SetId(1);
}
