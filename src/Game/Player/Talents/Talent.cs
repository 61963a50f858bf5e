namespace Vexa.Game.Player;

/// <summary>A talent as the player has it now.</summary>
/// <param name="Quality">Number of its medal.</param>
/// <param name="Entry">What it does, a row of InSkillTalent.</param>
public readonly record struct Talent(int ID, int Level, int Quality, float Value, int Entry)
{
    /// <summary>What it does, in the player's language.</summary>
    public string Describe()
    {
        var row = TableManager.Instance.Config.InSkillTalent[Entry];
        return row.IsNotFormat
            ? LocalizationMgr.Instance.GetText(row.Desc1)
            : LocalizationMgr.Instance.GetTextFormat(row.Desc1, TextSheet.Common, GameUITool.FormatPrecentNum(row.IsNotPercentage ? Value * 100 : Value));
    }
}
