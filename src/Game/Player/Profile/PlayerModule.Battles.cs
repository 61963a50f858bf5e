namespace Vexa.Game.Player;

public sealed partial class PlayerModule : IBattleRecord
{
    public WarType WarType => WarType.Level;

    public IEnumerable<SettlePropInfo> GetPassReward(SettleInfo result) =>
        result.Pass ? SettlePropInfo.Of(ChapterRows.GetOrDefault(result.EchoInfo.Index)?.ChapterPassRewards) : [];

    public void Record(SettleInfo result)
    {
        AddMainChapterChallengeData(result, AttributeBridgeManager.GetChapterRecordType(result.IsQuit, result.Pass));
        // Only the map opens chapters: a won task battle is one that was survived for so long.
        if (!result.IsQuit)
            OnSurvival(result.SurvivalTime, result.Pass && !result.EchoInfo.Tag.HasFlag(BattleType.Task));
    }
}
