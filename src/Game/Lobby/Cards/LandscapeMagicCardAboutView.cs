/*
 * SetId fills the title and the two sections of rules from what the opener passes in, while
 * OnCreate fills the page of states, whose texts come from CardStates and do not depend on the
 * opener. Tabs lead from one to the other.
 */
using Vexa.Engine.Text;

namespace Vexa.Game.Lobby;

/// <summary>The rules of magic cards under two headings, and what the states do that they bring.</summary>
public sealed partial class LandscapeMagicCardAboutView : DialogView
{
    /// <summary>Takes texts of the UI sheet.</summary>
    public void SetId(string title, IReadOnlyList<(string Title, string[] Lines)> sections)
    {
        m_text_Title.SetLocalText(title, TextSheet.UI);
        // Two sections are required, as fewer would throw here; further ones are not shown.
        ShowSection(m_text_Title1, m_text_Desc1, sections[0]);
        ShowSection(m_text_Title2, m_text_Desc2, sections[1]);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        m_text_Burn.Text = CardStates.Burn;
        m_text_Frostbite.Text = CardStates.Frostbite;
        m_text_Poison.Text = CardStates.Poison;
        m_text_Paralysis.Text = CardStates.Paralysis;
        m_text_HolyLight.Text = CardStates.HolyLight;
        m_text_Still.SetLocalText("动不了，也打不了。", TextSheet.UI);
    }

    protected override void OnRegisterEvent()
    {
        m_btn_close.Clicked.Add(Close);
        this.ShowTabs(m_go_Tabs, m_go_Rules, m_go_States);
    }

    private static void ShowSection(Label title, Label text, (string Title, string[] Lines) section)
    {
        title.SetLocalText(section.Title, TextSheet.UI);
        // Each line is looked up by itself and joined afterwards, so the sheet needs an entry for
        // each line and not for the whole text.
        text.Text = string.Join('\n', section.Lines.Select(static line => LocalizationMgr.Instance.GetText(line, TextSheet.UI)));
    }
}
