namespace GameConfig.Enum;

[Flags]
public enum MysteryRewardType
{
    FREE = 1,
    ADS = 2,
    DIAMOND = 4,
}
