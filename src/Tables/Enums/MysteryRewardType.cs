namespace GameConfig.Enum;

/// <summary>How a card of the mystery shop is paid.</summary>
[Flags]
public enum MysteryRewardType
{
    FREE = 1,
    ADS = 2,
    DIAMOND = 4,
}
