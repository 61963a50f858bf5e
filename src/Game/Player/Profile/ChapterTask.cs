namespace Vexa.Game.Player;

/// <summary>The tasks of a chapter: which were done, and how many rewards were collected or wait.</summary>
public sealed class ChapterTask
{
    public List<bool> Status { get; set; } = [];
    public int RewardCount { get; set; }
}
