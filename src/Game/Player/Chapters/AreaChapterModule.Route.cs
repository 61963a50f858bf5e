namespace Vexa.Game.Player;

public sealed partial class AreaChapterModule
{
    /// <summary>From the number of a chapter to that of the same one in the next area, or in the next stage.</summary>
    public const int ChaptersAnArea = 100, ChaptersAStage = 10;

    private readonly List<int> levelNodeRecord = [];
    private readonly Dictionary<int, int> drawnChapters = [];

    /// <summary>The stops picked on the way through the present stage.</summary>
    public IReadOnlyList<int> LevelNodes => levelNodeRecord;

    private static Table<int, AreaChapterInSwitchCfg> Stops => TableManager.Instance.Config.TbAreaChapterInSwitch;

    public static int FirstOfArea(int chapter) => chapter - (chapter - 1) % ChaptersAnArea;

    public static int FirstOfStage(int chapter) => chapter - (chapter - 1) % ChaptersAStage;

    /// <summary>Forgets the way, for a new run.</summary>
    public void ReSetAreachapterInLevelData()
    {
        levelNodeRecord.Clear();
        drawnChapters.Clear();
    }

    /// <summary>Which of its chapters a stop leads to, in the area of this one. It stays the same on the whole way, so that the signpost can name it.</summary>
    public int ChapterAt(AreaChapterInSwitchCfg stop, int chapter)
    {
        if (!drawnChapters.TryGetValue(stop.ID, out var number))
            drawnChapters[stop.ID] = number = stop.ChapterIds[Chance.Shared.Below(stop.ChapterIds.Length)];
        return FirstOfArea(chapter) - 1 + number;
    }

    /// <summary>Goes on to a stop of the next step; false for any other.</summary>
    public bool UserSelectOneChapterInLevel(int nodeId)
    {
        if (Stops[nodeId].Group != levelNodeRecord.Count + 1)
            return false;
        levelNodeRecord.Add(nodeId);
        return true;
    }

    /// <summary>Puts the player on the route of a chapter's stage, at the stop where it lies, unless he has just chosen that stop himself.</summary>
    public void JoinRoute(AreaChapterCfg chapter)
    {
        var number = chapter.ID % ChaptersAnArea;
        if (chapter.AreaFirst || levelNodeRecord.Count == 0 || !Stops[levelNodeRecord[^1]].ChapterIds.Contains(number))
            BeginRoute(chapter.SubArea, number);
        if (levelNodeRecord is [.., var here])
            drawnChapters[here] = number;
    }

    private void BeginRoute(int stage, int number)
    {
        ReSetAreachapterInLevelData();
        foreach (var step in Stops.DataList.Where(stop => stop.SubArea == stage).GroupBy(static stop => stop.Group))
        {
            var stop = step.FirstOrDefault(stop => stop.ChapterIds.Contains(number)) ?? step.First();
            if (stop.ChapterIds.Min() <= number)
                UserSelectOneChapterInLevel(stop.ID);
        }
    }
}
