namespace Vexa.Game.UI;

/// <summary>Rewards the player for an advert with whatever its window gives.</summary>
public sealed class AdsButton : AdvertButton
{
    private Action? rewardEvent;

    /// <summary>It stands in a battle, so another privilege spares the player the advert.</summary>
    [Setting] public bool isBattleAds { get; private set; } = true;

    [Setting] public string adPosition { get; private set; } = nameof(AdsButton);

    protected override string Position => adPosition;

    protected override bool IsSpared => GameDataManager.Instance.MonthlyCardModule.CheckPrivilege(isBattleAds ? Privilege.RemoveInnerAds : Privilege.RemoveOutsideAds);

    public void AddRewardAction(Action action, bool removeAllAction = true)
    {
        if (removeAllAction)
            RemoveAllAction();
        rewardEvent += action;
    }

    public void RemoveAllAction() => rewardEvent = null;

    protected override void Give() => rewardEvent?.Invoke();
}
