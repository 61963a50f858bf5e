namespace Vexa.Game.Flow;

public sealed partial class AttributeBridgeManager
{
    private const string BattleSettleInfo = "BattleSettleInfo";

    /// <summary>Whether the player has won or lost a battle before.</summary>
    public static bool HasEndedBattle => SettingComponent.Instance.HasSetting(BattleSettleInfo);

    /// <summary>
    /// Ends a battle: works out its rewards, which <paramref name="settleInfo"/> then names, and keeps them until the player is
    /// back in the lobby. From here on the battle cannot be resumed.
    /// </summary>
    public void OnSettleEcho(SettleInfo settleInfo)
    {
        TrySettle();
        OutSideAttributeInfo.Clear();
        var record = Data.GetModules<IBattleRecord>().FirstOrDefault(module => module.WarType == settleInfo.EchoInfo.Type);
        if (!settleInfo.IsQuit)
        {
            settleInfo.RewardList = Data.UnPackPropInfo(settleInfo.PropList.Values);
            settleInfo.PassList = [.. Data.UnPackPropInfo(record?.GetPassReward(settleInfo) ?? []).OrderBy(static reward => reward.PropID)];
            SettingComponent.Instance.SetObject(BattleSettleInfo, settleInfo);
        }
        record?.Record(settleInfo);
        Report(settleInfo);
        Novice = false;
        ArchiveMgr.Instance.SetDirty(true);
    }

    /// <summary>The same for a daily challenge, which pays by waves; answers with the chests that were reached.</summary>
    public int OnSettleDaliyChallengeEcho(SettleInfo settleInfo, int wave)
    {
        settleInfo.Wave = wave;
        OnSettleEcho(settleInfo);
        DaliyChallengeModule.GetDaliyChallengeReward(settleInfo.EchoInfo.Index, wave, settleInfo.Pass, out var chests);
        return chests;
    }

    /// <summary>The player does not go on with the battle that waits. Whether he had won or lost it: then what it earned waits for him in the lobby.</summary>
    public bool GiveUpWaiting()
    {
        var waiting = OutSideAttributeInfo.Load();
        ClearAttributeInfo();
        // A daily challenge can be tried again instead.
        var result = waiting?.Victory ?? (waiting?.EchoInfo.Type == WarType.DayChallenge ? null : waiting?.Defeat);
        if (result is not null)
            OnSettleEcho(result);
        return result is not null;
    }

    /// <summary>Gives the player what the last battle earned, if he hasn't got it yet.</summary>
    public bool TrySettle()
    {
        if (SettingComponent.Instance.GetObject<SettleInfo>(BattleSettleInfo, null) is not { Dirty: false } settlement)
            return false;
        // Marked first: whatever goes wrong below, nothing is granted twice.
        settlement.Dirty = true;
        SettingComponent.Instance.SetObject(BattleSettleInfo, settlement);
        OutSideAttributeInfo.Clear();
        foreach (var reward in settlement.RewardList.Concat(settlement.PassList))
        {
            Action grant = () => Data.AddProp(reward.PropID, reward.PropCount, reward.Quality, ChangeReason.Settle);
            grant.Raise();
        }
        Data.AddDataField(DataFieldName.MonsterKill, settlement.MonsterKills);
        Data.AddDataField(DataFieldName.BossKill, settlement.BossKills);
        ArchiveMgr.Instance.SetDirty(true);
        GameEventMgr.Instance.Send(LobbyEventDefine.EquipmentCountAddEvnet);
        GameEventMgr.Instance.Send(LobbyEventDefine.SurvivalTimeEvent);
        return true;
    }
}
