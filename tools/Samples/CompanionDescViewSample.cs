/*
 * Shows the description window for pet 3 from the player's pet module.
 */
using Vexa.Game.Lobby;
using Vexa.Game.Player;

namespace Vexa.Samples;

internal sealed class CompanionDescViewSample : Sample<CompanionDescView>
{
    protected override void Fill(CompanionDescView window) => window.Display(GameDataManager.Instance.PetModule, 3);
}
