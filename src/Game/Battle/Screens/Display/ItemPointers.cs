using Vexa.Engine.UI;

namespace Vexa.Game.Battle.Screens;

/// <summary>Pointers at the edge of the screen towards items that lie beyond it.</summary>
internal sealed class ItemPointers(UIWindow window, Panel root)
{
    private readonly List<ItemTipsWidget> itemTipsList = [];

    public void Show(ItemTips[] tips, int count)
    {
        while (itemTipsList.Count < count)
            itemTipsList.Add(window.CreateWidgetByType<ItemTipsWidget>(root)!);
        var view = GameBattleManager.Instance.SceService.CameraService;
        for (var i = 0; i < itemTipsList.Count; i++)
            itemTipsList[i].PointTo(i < count ? tips[i] : null, view.CameraPosition, view.CameraSize, root.Size / 2);
    }
}
