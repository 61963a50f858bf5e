using GameConfig.Chapter;

namespace Vexa.Game.Player;

public sealed partial class GameDataManager
{
    public ChallengeModule ChallengeModule => GetModule<ChallengeModule>();

    public DaliyChallengeModule DaliyChallengeModule => GetModule<DaliyChallengeModule>();

    public EndlessChallengeModule EndlessChallengeModule => GetModule<EndlessChallengeModule>();

    public EndlessTreasureModule EndlessTreasureModule => GetModule<EndlessTreasureModule>();

    public CumulativeRewardsModule CumulativeRewardsModule => GetModule<CumulativeRewardsModule>();

    /// <summary>Starts the floor of the defence challenge that comes next.</summary>
    public void StartDefenceBattle()
    {
        var row = ChallengeModule.DefenceRow;
        var floor = Math.Min(row.MaxFloor, ChallengeModule.GetDefenceChallengeCurrentFloor());
        StartBattle(WarType.Challenge, floor, row.MapID[floor % row.MapID.Length]);
    }

    /// <summary>Starts the rank of a chapter's challenge that is in focus.</summary>
    public void StartRankChallenge()
    {
        var chapter = ChallengeModule.GetFocusChapter();
        StartBattle(WarType.Challenge, chapter, TableManager.Instance.Config.TbChapterMain[chapter].MapID, dif: BattleDiff.Dif1 + ChallengeModule.GetFocusRank());
    }

    /// <summary>Starts an event's challenge on its own map.</summary>
    public void StartActivityBattle(int id) => StartBattle(WarType.CoinChallenge, 1, TableManager.Instance.Config.TbActivityChallenge[id].MapID);

    /// <summary>Starts a coin challenge and counts it as one of today's tries.</summary>
    public void StartCoinChallenge(ActivityChallenge row)
    {
        StartActivityBattle(row.ID);
        ChallengeModule.AddActivityChallengeCount(row.ID, 1);
    }
}
