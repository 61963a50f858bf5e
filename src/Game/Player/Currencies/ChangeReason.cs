/*
 * Gives the reasons that travel with a change of an amount. PlayerCurrency passes them to its
 * listeners as numbers, while TellOfChange reports them by name, so a new number or a new name
 * each reaches different readers.
 */
namespace Vexa.Game.Player;

/// <summary>Why an amount changed; reward windows show what came in for theirs.</summary>
public enum ChangeReason
{
    Normal = 0,
    Add = 1,
    Cost = 2,
    ReplyEnergy = 3,
    Settle = 4,
    LevelUp = 5,
    Patrol = 6,
    GetDailyGoods = 7,
    DrawCard = 8,
    GetGoldCoins = 9,
    ShopCost = 10,
    Mail = 11,
    Degraded = 12,
    Disassemble = 13,
    Task = 14,
    ChapterBox = 15,
    RateUS = 16,
    CumulativeRewards = 17,
    EndlessTreasure = 18,
    ChallengeShop = 19,
    ActityDrawCard = 20,
    Purchase = 21,
    InBattleSettlement = 22,
    BattleUse = 23,
    BattleInLevelGet = 24,
    Refund = 25,
}
