namespace Vexa.Game.Player;

/// <summary>The saved progress on the world map. Both lists have an entry a chapter: 1000, and 1, 10 and 100 for its three stars.</summary>
public sealed class AreaChapterData : IModuleData
{
    public int selectChatper { get; set; } = 1;

    /// <summary>The stars whose chests were collected.</summary>
    public List<int> chapterReward { get; set; } = [];

    /// <summary>The stars that were earned.</summary>
    public List<int> chapterStar { get; set; } = [];
}
