using Vexa.Engine.Text;

namespace Vexa.Game.Lobby;

/// <summary>The rules of something, under one or two headings.</summary>
public sealed partial class LandscapeMagicCardAboutView : DialogView
{
    /// <summary>Takes texts of the UI sheet.</summary>
    public void SetId(string title, IReadOnlyList<(string Title, string[] Lines)> sections)
    {
        m_text_Title.SetLocalText(title, TextSheet.UI);
        ShowSection(m_text_Title1, m_text_Desc1, sections[0]);
        m_text_Title2.Node.Active = m_text_Desc2.Node.Active = sections.Count > 1;
        if (sections.Count > 1)
            ShowSection(m_text_Title2, m_text_Desc2, sections[1]);
    }

    protected override void OnRegisterEvent() => m_btn_close.Clicked.Add(Close);

    private static void ShowSection(Label title, Label text, (string Title, string[] Lines) section)
    {
        title.SetLocalText(section.Title, TextSheet.UI);
        text.Text = string.Join('\n', section.Lines.Select(static line => LocalizationMgr.Instance.GetText(line, TextSheet.UI)));
    }
}
