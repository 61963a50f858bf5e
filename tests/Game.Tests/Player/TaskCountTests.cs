using GameConfig.Enum;
using Vexa.Game.Player;
using Vexa.Samples;

namespace Vexa.Game.Tests.Player;

/// <summary>A task counts what its text says, as often as the player does it.</summary>
public sealed class TaskCountTests : PlayerFixture
{
    private const int ThisWeek = 2;
    private const int Story = 3;
    private const int Boots = 104;

    /// <summary>Tasks of the week.</summary>
    private static readonly Dictionary<int, (int Count, Action Do)> Deeds = new()
    {
        [201] = (1, static () => Player.ShopModule.RewardGetPart.GetPatrolReward()),
        [205] = (5, static () => Profile.CollectAllReward()),
        [207] = (2, RaiseBootsByTwo),
        [208] = (30, static () => Player.CostProp((int)PropDefine.Diamonds, 30)),
    };

    public static TheoryData<int> Tasks => [.. Deeds.Keys];

    [Theory]
    [MemberData(nameof(Tasks))]
    public void Whatever_is_done_counts(int task)
    {
        Load(SavedPlayers.Middle);
        Deeds[task].Do();
        Assert.Equal(Deeds[task].Count, ProgressOf(ThisWeek, task));
    }

    [Fact]
    public void The_story_begins_where_the_player_stands()
    {
        const int Level = 302;
        Assert.Equal(1, ProgressOf(Story, Level));
    }

    private static void RaiseBootsByTwo()
    {
        var boots = Player.EquipmentAndBagModule.EquipmentInfoDic[Boots];
        Player.AddProp(EquipmentHelper.GetUpgradeMaterial(BackpackType.Shose, boots.Level, boots.Level + 2).PropDic);
        Assert.Equal(ErrorCode.Success, Player.EquipmentAndBagModule.UpgradeEquipment(Boots, 2));
    }

    private static float ProgressOf(int group, int task) => Player.TaskModule.GetGroupDetailById(group)!.GetTaskDetail(task)!.Progress.Value;
}
