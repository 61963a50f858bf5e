namespace Vexa.Game.Lobby;

/// <summary>One thing that a card does for its owner.</summary>
public sealed partial class PrivilegeLineWidget : UIWindowWidget
{
    public void Show(string text) => m_text_Desc.Text = text;
}
