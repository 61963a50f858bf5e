using GameConfig;
using GameConfig.Enum;
using Vexa.Game.UI;

namespace Vexa.Game.Lobby;

/// <summary>Leads to where a task is done.</summary>
public static class TaskHelper
{
    private const int Shop = 0;
    private const int Equipment = 1;
    private const int Talents = 4;
    private const int Hero = 6;

    /// <summary>What has no window of its own is done from home, where the player then is.</summary>
    public static void TaskNavigate(int taskId)
    {
        var row = TableManager.Instance.Config.TbTaskDetailInfo[taskId];
        if (row.Navigate == NavigateType.Patrol)
            UIManager.Instance.ShowWindow<LandscapePatrolView>();
        else if (row.Navigate != NavigateType.None && row.CenterWidget == Shop)
            UIManager.Instance.ShowWindow<LandscapeShopView>(shop => shop.Navigate(row.Navigate));
        else if (row.CenterWidget == Equipment)
            UIManager.Instance.ShowWindow<LandscapeEquipmentView>();
        else if (row.CenterWidget == Talents)
            UIManager.Instance.ShowWindow<LandscapeTalentNewView>();
        else if (row.CenterWidget == Hero)
            UIManager.Instance.ShowWindow<LandscapeHeroView>();
    }
}
