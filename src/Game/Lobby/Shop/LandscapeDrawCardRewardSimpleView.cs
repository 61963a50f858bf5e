namespace Vexa.Game.Lobby;

/// <summary>The finds of draws that are there for a short time only: just these, one after the other.</summary>
public class LandscapeDrawCardRewardSimpleView : LandscapeDrawCardRewardView
{
    private const int GoldenChest = 4;

    protected override ChangeReason Reason => ChangeReason.ActityDrawCard;

    protected override int Chest => GoldenChest;

    protected override bool OffersMore => false;
}
