using Vexa.Game.UI;

namespace Vexa.Game.Lobby;

/// <summary>A task of a chapter and its star.</summary>
public sealed partial class ChapterTaskWidget : UIWindowWidget
{
    public void Display(string text, bool isDone)
    {
        m_text_desc.Text = text;
        m_img_star_light.Node.Active = isDone;
    }
}
