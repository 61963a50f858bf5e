namespace Vexa.Game.Lobby;

/// <summary>Applies items that do something as soon as the player has them.</summary>
public sealed class FunctionItemService : ILiteService
{
    /// <summary>What an item does that brings the third card.</summary>
    private const int BringsCard = 100000;

    public void OnStartUp() => GameEventMgr.Instance.AddEventListener(ModuleEvent.OnUseFunctionItem, OnUseFunctionItem);

    public void OnDispose() => GameEventMgr.Instance.RemoveEventListener(ModuleEvent.OnUseFunctionItem, OnUseFunctionItem);

    private static void OnUseFunctionItem(PropItem item)
    {
        if (item.PropEffect == BringsCard)
            GameDataManager.Instance.MonthlyCardModule.ActionCard(MonthlyCardModule.MonthlyCardType.Pro, MonthlyCardModule.BoughtDays);
        if (item.PropType == PropType.MagicCard)
            GameDataManager.Instance.MagicCardModule.UnLockMagicCard(item.PropEffect, 0);
    }
}
