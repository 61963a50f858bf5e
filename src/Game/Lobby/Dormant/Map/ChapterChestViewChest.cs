/*
 * Draws one chest from what SetChestData is given, and runs the action that came with it when the
 * chest is tapped.
 */
namespace Vexa.Game.Lobby;

/// <summary>A chest, what is in it, and what it asks for. Chests are opened in their order.</summary>
public sealed partial class ChapterChestViewChest : UIWindowWidget
{
    private const int Minute = 60;

    private Action? collect;

    public void SetChestData(int chapter, int place, int next, bool hasChests, Action take)
    {
        var row = TableManager.Instance.Config.TbChapterMain[chapter];
        // Places count from 0. With next at 1, chest 0 is taken, chest 1 is ready if there are
        // chests, and chest 2 waits.
        var isReady = place == next && hasChests;
        collect = isReady ? take : null;
        m_text_Title.SetLocalTextFormat("章节 {0}", TextSheet.UI, chapter);
        m_text_Desc.SetLocalTextFormat("生存超过{0}分钟才可领取", TextSheet.UI, row.TimeArr[place] / Minute);
        this.ShowRewards(m_rect_Items, [
            .. (row.ChestEquipmentRewards.ElementAtOrDefault(place) ?? []).Where(static piece => piece.ID > 0).Select(static piece => new SettlePropInfo(piece.ID, 1, piece.Quality)),
            .. SettlePropInfo.Of(row.ChestPropRewards[place]),
        ]);
        m_go_Closed.ShowOnly($"{place + 1}");
        m_go_Light.Active = isReady;
        m_go_Taken.Active = place < next;
        m_btn_Collect.SetButtonInteractable(isReady);
    }

    protected override void OnRegisterEvent() => m_btn_Collect.Clicked.Add(() =>
    {
        var take = collect;
        // Cleared before the call, so a second tap does nothing until SetChestData runs again, and
        // an action that leads back there keeps its new value.
        collect = null;
        take?.Invoke();
    });
}
