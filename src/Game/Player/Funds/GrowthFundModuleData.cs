namespace Vexa.Game.Player;

/// <summary>The saved funds.</summary>
public sealed class GrowthFundModuleData : IModuleData
{
    /// <summary>What was collected of each step: a sum of grades.</summary>
    public Dictionary<int, int> ClaimDic { get; set; } = [];

    /// <summary>What was bought of each fund: a sum of grades.</summary>
    public Dictionary<GrowthFundViewModule.GrowthFundType, int> BuyDic { get; set; } = [];
}
