using GameConfig.Enum;
using Vexa.Engine;
using Vexa.Game.Battle.Services;
using Vexa.Game.Flow;
using Vexa.Game.Player;

namespace Vexa.Studio;

/// <summary>Remembers how the last fights of each kind went, so that others can go the same way without being fought.</summary>
internal sealed class FormerFights(Chance luck)
{
    /// <summary>So many tell how often he wins now.</summary>
    private const int Remembered = 12;

    private readonly Dictionary<WarType, Queue<Fight>> fights = [];

    private sealed record Fight(SettleInfo Account, int Wave, SettlePropInfo[] Finds);

    private static GameDataManager Player => GameDataManager.Instance;

    public void Add(ServiceCenter fight, bool isWon)
    {
        var account = fight.Settle(isWon, isQuit: false);
        if (!fights.TryGetValue(account.EchoInfo.Type, out var known))
            fights.Add(account.EchoInfo.Type, known = []);
        known.Enqueue(new Fight(account, fight.MapService.CurrentWave, [.. fight.StatisticsService.RewardItems.Values]));
        if (known.Count > Remembered)
            known.Dequeue();
    }

    public bool KnowsOf(WarType kind, int count = 1) => fights.GetValueOrDefault(kind)?.Count >= count;

    /// <summary>A fight goes as one of the last of its kind did; answers with the seconds that it took.</summary>
    public int Repeat(EchoInfo fight)
    {
        var (bridge, former) = (AttributeBridgeManager.Instance, fights[fight.Type].ElementAt(luck.Below(fights[fight.Type].Count)));
        foreach (var find in former.Finds)
            Player.AddProp(find.PropID, find.PropCount, find.Quality, ChangeReason.InBattleSettlement);
        Player.AddDataField(DataFieldName.PartakeMainLine, 1);
        (former.Account.EchoInfo, former.Account.Dirty) = (fight, false);
        if (fight.Type == WarType.DayChallenge)
            bridge.OnSettleDaliyChallengeEcho(former.Account, former.Wave);
        else
            bridge.OnSettleEcho(former.Account);
        bridge.TrySettle();
        return former.Account.SurvivalTime;
    }
}
