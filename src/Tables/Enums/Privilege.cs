namespace GameConfig.Enum;

/// <summary>Adverts that a card does away with.</summary>
[Flags]
public enum Privilege
{
    None = 0,
    RemoveOutsideAds = 1,
    RemoveInnerAds = 2,
}
