namespace Vexa.Game.Player;

/// <summary>Applies what the player's cards add to the numbers of the game.</summary>
public static class BuffMgr
{
    public enum BuffType { PatrolReward = 1, FastPatrolCount = 2, EnergyLimit = 3, FastPatrolEnergy = 4 }

    public static float SetBuff(BuffType type, float value) => type switch
    {
        BuffType.FastPatrolCount => value + GameDataManager.Instance.MonthlyCardModule.GetFastPatrolTimes(),
        BuffType.EnergyLimit => value + GameDataManager.Instance.MonthlyCardModule.GetAddtionStength(),
        _ => value,
    };
}
