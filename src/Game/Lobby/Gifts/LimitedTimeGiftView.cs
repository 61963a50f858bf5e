/*
 * Shows the current short-lived offers in a row, or a sign that there are none. Opening the view
 * marks each of them as looked at; after that Paint fills the row.
 */
namespace Vexa.Game.Lobby;

/// <summary>The gifts that are on offer for a short time, side by side.</summary>
public sealed partial class LimitedTimeGiftView : PopupView
{
    /// <summary>So many gifts have room enough to be larger.</summary>
    private const int Few = 3;
    private const float Large = 1.2f;

    private int shown;

    private static LimitedTimeGiftModule Gifts => GameDataManager.Instance.LimitedTimeGiftModule;

    protected override void OnRegisterEvent() => m_btn_Close.Clicked.Add(Close);

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var gift in Gifts.GetGiftList())
            Gifts.SetLookedState(gift.TriggerId);
        PaintWith(Paint, Gifts);
        // An offer can come or go while the window is open, so the number on show is compared each
        // second and the row painted only when it differs.
        AddUITimer(1, () =>
        {
            if (Gifts.GetGiftList().Length != shown)
                Paint();
        }, isLoop: true);
    }

    private void Paint()
    {
        var gifts = Gifts.GetGiftList();
        shown = gifts.Length;
        ShowRow<limitedGiftItem, LimitedTimeGiftViewItem>(m_tf_ItemGroup, gifts, static (cell, gift) => cell.Init(gift));
        // Up to three gifts are drawn at 1.2 of their size, four or more at 1.
        m_tf_ItemGroup.Scale = gifts.Length > Few ? Vector2.One : new(Large);
        m_go_Empty.Active = gifts.Length == 0;
    }
}
