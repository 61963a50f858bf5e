/*
 * Shows one drop as an item cell with its share of all the weights, and on a tap opens a bubble
 * that names the chapters where it is found.
 */
namespace Vexa.Game.Lobby;

/// <summary>What a monster may leave behind; a tap tells where.</summary>
public sealed partial class LandscapeMonsterCardDescRewardItemWidget : UIWindowWidget
{
    internal void OnEnter(MonsterDrop drop, int totalWeight)
    {
        // A share says nothing where there is nothing else.
        m_text_weight.Node.Active = drop.Weight < totalWeight;
        // A weight of 5 in a total of 40 reads 12.5%; without the cast the whole-number division
        // would give 0.
        m_text_weight.Text = $"{(double)drop.Weight / totalWeight:0.0%}";
        var cell = WidgetOn<EquipmentItemWidget>(m_go_Item);
        cell.ShowPropItemData(drop.PropID, 0, false);
        cell.ClearEvent();
        cell.Init((_, _, place) => GameDataManager.ShowInfoBubble(place, drop.PropID, expandStr: Where(drop)));
    }

    private static string Where(MonsterDrop drop)
    {
        var chapters = TableManager.Instance.Config.TbAreaChapter.DataList;
        // Where several chapters hold the same map, the last of them gives the title.
        var titles = drop.Maps.Select(map => chapters.LastOrDefault(chapter => chapter.MapIDs.Contains(map)) is { } chapter ? LocalizationMgr.Instance.GetText(chapter.Title) : "");
        var text = string.Join(" ,", titles);
        return LocalizationMgr.Instance.GetTextFormat("掉落关卡:{0}", TextSheet.UI, text.Length > 0 ? text : "???");
    }
}
