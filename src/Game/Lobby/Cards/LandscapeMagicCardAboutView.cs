using Vexa.Engine.Text;

namespace Vexa.Game.Lobby;

/// <summary>The rules of something, under up to three headings.</summary>
public sealed partial class LandscapeMagicCardAboutView : DialogView
{
    /// <summary>Takes texts of the UI sheet.</summary>
    public void SetId(string title, IReadOnlyList<(string Title, string[] Lines)> sections)
    {
        m_text_Title.SetLocalText(title, TextSheet.UI);
        foreach (var (place, (heading, text)) in new[] { (m_text_Title1, m_text_Desc1), (m_text_Title2, m_text_Desc2), (m_text_Title3, m_text_Desc3) }.Index())
        {
            heading.Node.Active = text.Node.Active = place < sections.Count;
            if (place < sections.Count)
                ShowSection(heading, text, sections[place]);
        }
    }

    protected override void OnRegisterEvent() => m_btn_close.Clicked.Add(Close);

    private static void ShowSection(Label title, Label text, (string Title, string[] Lines) section)
    {
        title.SetLocalText(section.Title, TextSheet.UI);
        text.Text = string.Join('\n', section.Lines.Select(static line => LocalizationMgr.Instance.GetText(line, TextSheet.UI)));
    }
}
