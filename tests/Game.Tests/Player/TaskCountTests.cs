/*
 * Loads a saved player for each listed task of the week, does the deed once, and compares the
 * task's progress with the count expected for it.
 */
using GameConfig.Enum;
using Vexa.Game.Player;
using Vexa.Samples;

namespace Vexa.Game.Tests.Player;

/// <summary>A task counts what its text says, as often as the player does it.</summary>
public sealed class TaskCountTests : PlayerFixture
{
    private const int ThisWeek = 2;

    /// <summary>Tasks of the week.</summary>
    private static readonly Dictionary<int, (int Count, Action Do)> Deeds = new()
    {
        [201] = (1, static () => Player.ShopModule.RewardGetPart.GetPatrolReward()),
        [205] = (5, static () => Profile.CollectAllReward()),
        [208] = (30, static () => Player.CostProp((int)PropDefine.Diamonds, 30)),
    };

    public static TheoryData<int> Tasks => [.. Deeds.Keys];

    [Theory]
    [MemberData(nameof(Tasks))]
    public void Whatever_is_done_counts(int task)
    {
        Load(SavedPlayers.Middle);
        Deeds[task].Do();
        // Count is in the task's own unit: spending 30 diamonds in one call counts 30, while
        // collecting one patrol reward counts 1.
        Assert.Equal(Deeds[task].Count, ProgressOf(ThisWeek, task));
    }

    private static float ProgressOf(int group, int task) => Player.TaskModule.GetGroupDetailById(group)!.GetTaskDetail(task)!.Progress.Value;
}
