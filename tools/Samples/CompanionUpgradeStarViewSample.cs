/*
 * Shows the star upgrade window for pet 3 without requesting the upgrade.
 */
using Vexa.Game.Lobby;
using Vexa.Game.Player;

namespace Vexa.Samples;

internal sealed class CompanionUpgradeStarViewSample : Sample<CompanionUpgradeStarView>
{
    protected override void Fill(CompanionUpgradeStarView window) => window.Display(GameDataManager.Instance.PetModule, 3);
}
