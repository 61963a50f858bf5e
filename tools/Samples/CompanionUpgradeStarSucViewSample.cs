/*
 * Performs a star-up on the player's pet before showing its result.
 */
using Vexa.Game.Lobby;
using Vexa.Game.Player;

namespace Vexa.Samples;

internal sealed class CompanionUpgradeStarSucViewSample : Sample<CompanionUpgradeStarSucView>
{
    private const int Pet = 3;

    protected override void Fill(CompanionUpgradeStarSucView window)
    {
        ICompanions pets = GameDataManager.Instance.PetModule;
        // The item must be there before the request; a pet without an entry counts as zero stars.
        GameDataManager.Instance.AddProp(pets.Row(Pet, pets.Stars.GetValueOrDefault(Pet)).UpgradeItem);
        pets.RequestStarUp(Pet);
        window.Display(pets, Pet);
    }
}
