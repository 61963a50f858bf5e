using GameConfig.Chapter;
using Vexa.Game.Flow;

namespace Vexa.Game.Player;

public sealed partial class GameDataManager
{
    /// <summary>The map of the coin challenge.</summary>
    private const int CoinMap = 4001001;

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

    /// <summary>Starts an event's challenge on its own map.</summary>
    public void StartActivityBattle(int id) => StartBattle(WarType.Challenge, AttributeBridgeManager.Instance.curIndex, id);

    /// <summary>Starts a coin challenge and counts it as one of today's tries.</summary>
    public void StartCoinChallenge(ActivityChallenge row)
    {
        StartBattle(WarType.CoinChallenge, 1, CoinMap);
        ChallengeModule.AddActivityChallengeCount(row.ID, 1);
    }
}
