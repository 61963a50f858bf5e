namespace Vexa.Game.Player;

/// <summary>The saved bestiary: the cards in the order in which they came, and for each the kills, then 1 for each of its four rewards that was taken.</summary>
public sealed class MonsterCardData : IModuleData
{
    public List<int> unlockList { get; set; } = [];
    public Dictionary<int, int[]> killDic { get; set; } = [];
}

/// <summary>Keeps a card of each kind of monster that the player has beaten, and pays for beating many.</summary>
[Module(13)]
public sealed class MonsterCardModule : ModuleBase<MonsterCardData>
{
    private const int Steps = 4;

    private static Tables Rows => TableManager.Instance.Config;

    public override void Init()
    {
        AtEnd(GameEventMgr.Instance.Listen(BattleEvent.OnMonsterDie, OnMonsterDie));
        AtEnd(GameEventMgr.Instance.Listen(LobbyEventDefine.UpdateRedStateEvent, UpdateRedState));
    }

    public bool MonsterIsUnlock(int card) => data.unlockList.Contains(card);

    public int GetMonsterKillCount(int card) => data.killDic.TryGetValue(card, out var kills) ? kills[0] : 0;

    /// <summary>Whether a step's reward was taken; they count from 1.</summary>
    public bool CheckMonsterRewarded(int card, int step) => data.killDic.TryGetValue(card, out var kills) && kills[step] == 1;

    public bool CanReward(int card, int step) =>
        GetMonsterKillCount(card) >= Rows.InMonsterCard[card].KillRewardLimit[step - 1] && !CheckMonsterRewarded(card, step);

    /// <summary>A reward of some step waits. An update may have taken the page away.</summary>
    public bool HasReward(int card) => MonsterIsUnlock(card) && Rows.InMonsterCard.Has(card) && Enumerable.Range(1, Steps).Any(step => CanReward(card, step));

    public void KillMonsterCard(int card, int count)
    {
        if (!MonsterIsUnlock(card))
            data.unlockList.Add(card);
        if (!data.killDic.TryGetValue(card, out var kills))
            data.killDic.Add(card, kills = new int[1 + Steps]);
        kills[0] += count;
        SetDirty();
    }

    /// <summary>Takes a step's reward, once.</summary>
    public bool GetMonsterKillCardReward(int card, int step)
    {
        if (!MonsterIsUnlock(card) || !CanReward(card, step))
            return false;
        data.killDic[card][step] = 1;
        SetDirty();
        GameDataManager.Instance.AddProp([Rows.InMonsterCard[card].KillRewards[step - 1]]);
        UpdateRedState();
        return true;
    }

    private void UpdateRedState() => RedotMgr.Instance.SetRedNodeState(RedotMgr.RedPathType.MonsterBook, data.unlockList.Exists(HasReward) ? 1 : 0);

    private void OnMonsterDie(int entity, int monster)
    {
        if (Rows.InMonster.GetOrDefault(monster) is { CardId: > 0 and var card })
            KillMonsterCard(card, 1);
    }
}
