/*
 * Fills a dialog with the title and the rewards that its opener hands to Show, and closes on its
 * button.
 */
namespace Vexa.Game.Lobby;

/// <summary>All that can be won somewhere.</summary>
public sealed partial class ItemPreView : DialogView
{
    public void Show(string title, IReadOnlyList<SettlePropInfo> pieces)
    {
        m_text_Title.SetLocalText(title, TextSheet.UI);
        this.ShowRewards(m_rect_content, pieces);
    }

    protected override void OnRegisterEvent() => m_btn_Close.Clicked.Add(Close);
}
