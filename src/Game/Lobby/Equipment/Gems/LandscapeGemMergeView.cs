/*
 * Lists the groups of gems that can be merged and merges them all with one button. Refresh is
 * handed to PaintWith along with the bag and the gem module, and fills the list. OnMerge works out
 * the groups afresh, merges them and then opens the reward window.
 */
namespace Vexa.Game.Lobby;

/// <summary>Makes better gems out of five equal ones.</summary>
public sealed partial class LandscapeGemMergeView : DialogView
{
    private const int MostRows = 3;
    private const int RowsForHint = 2;
    private const float RowHeight = 160;
    private const float Frame = 176;

    private EquipmentStructInfo[][] groups = [];

    private static EquipmentModule Bag => GameDataManager.Instance.EquipmentAndBagModule;

    protected override void OnRegisterEvent()
    {
        m_btn_close.Clicked.Add(Close);
        m_btn_Meget.Clicked.Add(OnMerge);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        PaintWith(Refresh, Bag, GameDataManager.Instance.EquipmentGemModule);
    }

    private void Refresh()
    {
        groups = [.. Bag.GetMergeableGems()];
        // One group gives 176 + 160 = 336, and three or more give 656, the greatest height; with
        // none, the height of two rows, 496, leaves room for the hint.
        m_rect_Window.Height = Frame + RowHeight * (groups.Length == 0 ? RowsForHint : Math.Min(groups.Length, MostRows));
        ShowList<GemMergeSubItemWidget, EquipmentStructInfo[]>(m_list_ItemPanel, groups, static (row, gems) => row.Show(gems), fromStart: false);
        m_go_NotMsg.Active = groups.Length == 0;
        m_btn_Meget.SetButtonInteractable(groups.Length > 0);
    }

    private void OnMerge()
    {
        // The list is painted a frame later: the second of two quick taps finds the gems gone.
        groups = [.. Bag.GetMergeableGems()];
        if (groups.Length == 0)
            return;
        Bag.ForgetGains(ChangeReason.Add);
        // Set before MergeGem, so that the reason is in place while the gems change.
        Bag.curReason = ChangeReason.Add;
        Bag.MergeGem([.. groups.SelectMany(static gems => gems)]);
        UIManager.Instance.ShowWindow<LandscapePropRewardView>();
        GameDataManager.ShowMessageTip("合成成功");
    }
}
