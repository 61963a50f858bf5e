namespace Vexa.Game.Flow;

/// <summary>A module that keeps how far the player has come in one kind of battle.</summary>
public interface IBattleRecord
{
    WarType WarType { get; }

    /// <summary>What the end of the battle earns beside the loot.</summary>
    IEnumerable<SettlePropInfo> GetPassReward(SettleInfo result);

    /// <summary>Takes in the result, once for each battle; also for one that was given up.</summary>
    void Record(SettleInfo result);
}
