namespace GameConfig.Enum;

[Flags]
public enum Privilege
{
    None = 0,
    RemoveOutsideAds = 1,
    RemoveInnerAds = 2,
}
