/*
 * Unlocks nine magic cards in the player's data, then shows the selected group as active.
 */
using Vexa.Game.Lobby;
using Vexa.Game.Player;

namespace Vexa.Samples;

internal sealed class LandscapeMagicCardGroupViewSample : Sample<LandscapeMagicCardGroupView>
{
    protected override void Fill(LandscapeMagicCardGroupView window)
    {
        var cards = GameDataManager.Instance.MagicCardModule;
        // The remainder varies the second argument from 0 to 2: 306 gives 0, 103 gives 1 and 101
        // gives 2.
        foreach (var id in (int[])[101, 103, 106, 203, 205, 301, 306, 405, 503])
            cards.UnLockMagicCard(id, id % 3);
        window.SetId(cards.Selected, isActivation: true);
    }
}
