namespace Vexa.Game.Player;

public sealed partial class AreaChapterModule : IBattleRecord
{
    public WarType WarType => WarType.AreaChapter;

    /// <summary>A lost run earns what the chapter before it gives.</summary>
    public IEnumerable<SettlePropInfo> GetPassReward(SettleInfo result)
    {
        if (TableManager.Instance.Config.TbAreaChapter.GetOrDefault(result.EchoInfo.Index) is not { } row || !result.Pass && row.IsFirst)
            return [];
        if (!result.Pass)
            row = Rows[Math.Max(PlaceOf(row.ID) - 1, 0)];
        return SettlePropInfo.Of(result.EchoInfo.Dif switch
        {
            BattleDiff.Dif2 => row.ResultRewards2,
            BattleDiff.Dif3 => row.ResultRewards3,
            _ => row.ResultRewards1,
        });
    }

    /// <summary>Whoever loses the chapter that comes next has stood there for so long all the same.</summary>
    public void Record(SettleInfo result)
    {
        AddAreaChapterChallengeData(result);
        var me = GameDataManager.Instance.PlayerModule;
        if (!result.Pass && !result.IsQuit && PlaceOf(result.EchoInfo.Index) == me.GetRealUnLockChapter())
            me.KeepSurvival(result.SurvivalTime);
    }
}
