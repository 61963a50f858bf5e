namespace Vexa.Game.Player;

/// <summary>The saved talents.</summary>
public sealed class TalentDataNew : IModuleData
{
    public int BaseLalentLevel { get; set; }

    /// <summary>The levels of the drawn talents.</summary>
    public Dictionary<int, int> ExtraLalentDic { get; set; } = [];
    public int ResetTimes { get; set; }
}
