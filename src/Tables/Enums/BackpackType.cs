namespace GameConfig.Enum;

/// <summary>Sections of the bag; the first six are the places where equipment is worn.</summary>
public enum BackpackType
{
    Weapons = 0,
    Clothes = 1,
    Necklace = 2,
    Belt = 3,
    Glove = 4,
    Shose = 5,
    NotIn = 6,
    Drawing = 7,
    Material = 8,
    Gem = 9,
}
