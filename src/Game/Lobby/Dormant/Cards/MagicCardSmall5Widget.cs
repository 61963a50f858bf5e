/*
 * Draws one term with its sign; a tap reports the slot, not the card.
 */
namespace Vexa.Game.Lobby;

/// <summary>A term of a combination's sum.</summary>
public sealed class MagicCardSmall5Widget : MagicCardSmall3Widget
{
    /// <summary>
    /// With three slots the signs are "=", "+" and none.
    /// </summary>
    public void OnEnter(int card, int slot, int maxCount, bool isChosen, Action<int> select) =>
        OnEnter(card, slot == 0 ? "=" : slot < maxCount - 1 ? "+" : "", isAsleep: false, isChosen, () => select(slot));
}
