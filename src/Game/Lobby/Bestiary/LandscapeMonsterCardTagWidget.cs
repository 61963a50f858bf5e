/*
 * Shows a name and a mark for waiting rewards, and passes a tap to the action of the latest Show.
 */
namespace Vexa.Game.Lobby;

/// <summary>An area among the bookmarks of the bestiary.</summary>
public sealed partial class LandscapeMonsterCardTagWidget : UIWindowWidget
{
    private Action? choose;

    public void Show(string name, Action choose, bool hasReward = false)
    {
        m_text_Name.Text = name;
        m_go_redot.Active = hasReward;
        this.choose = choose;
    }

    protected override void OnRegisterEvent() => m_btn_Choose.Clicked.Add(() => choose?.Invoke());
}
