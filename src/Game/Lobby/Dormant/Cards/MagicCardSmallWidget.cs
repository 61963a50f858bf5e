namespace Vexa.Game.Lobby;

/// <summary>A combination to which the card in the window belongs.</summary>
public sealed class MagicCardSmallWidget : MagicCardSmall3Widget
{
    public void OnEnter(int gourpCardId, int index)
    {
        var window = OwnerWindow as LandscapeMagicCardDescView;
        OnEnter(gourpCardId, "", isAsleep: false, window?.GetSelectLinkGroupIndex() == index, () => window?.SelectGoupCard(index));
    }
}
