using GameConfig;
using GameConfig.External;

namespace Vexa.Game.Player;

public sealed partial class AreaChapterModule
{
    private readonly List<int> levelNodeRecord = [];

    /// <summary>The stops picked on the way through the present stage.</summary>
    public IReadOnlyList<int> LevelNodes => levelNodeRecord;

    /// <summary>Forgets the way, for a new run.</summary>
    public void ReSetAreachapterInLevelData() => levelNodeRecord.Clear();

    /// <summary>Goes on to a stop of the next step; false for any other.</summary>
    public bool UserSelectOneChapterInLevel(int nodeId)
    {
        if (TableManager.Instance.Config.TbAreaChapterInSwitch[nodeId].Group != levelNodeRecord.Count + 1)
            return false;
        levelNodeRecord.Add(nodeId);
        return true;
    }

    /// <summary>Begins the route of a stage, when the chapter is its first.</summary>
    public void BeginRoute(AreaChapterCfg chapter)
    {
        var first = TableManager.Instance.Config.TbAreaChapterInSwitch.DataList.FirstOrDefault(stop => stop.SubArea == chapter.SubArea);
        if (!chapter.AreaFirst || first is null)
            return;
        ReSetAreachapterInLevelData();
        UserSelectOneChapterInLevel(first.ID);
    }
}
