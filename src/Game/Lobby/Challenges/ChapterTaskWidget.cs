using Vexa.Game.Battle.Screens;

namespace Vexa.Game.Lobby;

/// <summary>What earns a star in a chapter, and whether it has.</summary>
public sealed partial class ChapterTaskWidget : UIWindowWidget
{
    public void Display(InnerTask task, bool isDone)
    {
        m_text_desc.Text = TaskText.Of(task, TaskText.OnPaper);
        (m_img_star_light.Node.Active, m_img_star.Node.Active) = (isDone, !isDone);
    }
}
