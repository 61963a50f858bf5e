namespace Vexa.Game.Battle.Rules;

/// <summary>Slot numbers of a set that belongs to one skill.</summary>
public static class AttrSkillMap
{
    public const int CD = 0;
    public const int DAMAGE_RATIO = 1;
    public const int EFFECT = 2;

    /// <summary>How many there are.</summary>
    public const int index = 3;
}
