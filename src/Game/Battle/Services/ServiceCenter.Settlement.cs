using Vexa.Game.Flow;

namespace Vexa.Game.Battle.Services;

public sealed partial class ServiceCenter
{
    private const int TasksOfAChapter = 3;

    /// <summary>The account of this battle. It names no loot: the player has that already, and would get it again.</summary>
    public SettleInfo Settle(bool isPass, bool isQuit) => new()
    {
        EchoInfo = OutSideAttributeInfo.EchoInfo,
        SurvivalTime = StatisticsService.SurvivalTime,
        Pass = isPass,
        MonsterKills = StatisticsService.MonsterKills,
        BossKills = StatisticsService.BossKills,
        IsQuit = isQuit,
        TaskInfo = [.. Enumerable.Range(0, TasksOfAChapter).Select(place => TaskService.TaskList.ElementAtOrDefault(place)?.IsFinish == true)],
    };
}
