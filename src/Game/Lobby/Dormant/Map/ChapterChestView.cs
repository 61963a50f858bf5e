/*
 * Shows three chest cards and a button that collects all chests. Taking is left to PlayerModule;
 * the cards are redrawn by Refresh, at creation and at each change of the ChapterChest field, so
 * they follow the data and not the tap.
 */
namespace Vexa.Game.Lobby;

/// <summary>The three chests of the chapter that is next, one for each time to survive.</summary>
public sealed partial class ChapterChestView : DialogView
{
    private const int Chests = 3;

    private DataField? waiting;

    private static PlayerModule Me => GameDataManager.Instance.PlayerModule;

    protected override void OnRegisterEvent()
    {
        m_btn_Back.Clicked.Add(Close);
        m_btn_Receive.Clicked.Add(Me.CollectAllReward);
        // Kept so that OnDestroy can take the listener off again.
        waiting = GameDataManager.Instance.DataFieldModule.AddChangeListener(DataFieldName.ChapterChest, OnChange);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Refresh();
    }

    protected override void OnDestroy()
    {
        waiting?.RemoveListener(OnChange);
        base.OnDestroy();
    }

    private void OnChange(float count, float had, int reason)
    {
        // Fewer chests than before means some were taken: 3 to 2 opens the reward window, 2 to 3
        // only redraws.
        if (count < had)
            UIManager.Instance.ShowWindow<LandscapePropRewardView>();
        Refresh();
    }

    private void Refresh()
    {
        var hasChests = Me.IsHaveChapterChest() > 0;
        ShowRow<ChapterChestViewChest, int>(m_tf_RootGroup, Enumerable.Range(0, Chests), (card, place) =>
            card.SetChestData(Me.GetRewardChapter(), place, Me.GetRewardRank(), hasChests, Me.CollectReward));
        m_btn_Receive.SetButtonInteractable(hasChests);
    }
}
