using Vexa.Engine.Text;
using Vexa.Engine.UI;

namespace Vexa.Game.UI;

/// <summary>Lets the player choose the language; each one is written in itself.</summary>
public partial class LandscapeLanguageView : DialogView
{
    /// <summary>Each translation of this text is the language's own name.</summary>
    private const string Itself = "简体中文";

    protected override void OnRegisterEvent() => m_btn_close.Clicked.Add(Close);

    protected override void OnCreate()
    {
        base.OnCreate();
        var template = m_go_content.Find("btn_template")!;
        // Machines have two names for one kind of Chinese.
        foreach (var language in LocalizationMgr.Instance.LanguageArray.DistinctBy(NameOf))
        {
            var button = template.Copy(m_go_content);
            button.Find("text")!.Get<Label>()!.Text = NameOf(language);
            button.Find("Chosen")!.Active = NameOf(language) == LocalizationMgr.Instance.GetText(Itself, TextSheet.UI);
            button.Get<Button>()!.Clicked.Add(() => OnClick(language));
            button.Active = true;
        }
    }

    private static string NameOf(DeviceLanguage language) => LocalizationMgr.Instance.GetText(Itself, language, TextSheet.UI);

    /// <summary>Another language takes the player into the lobby anew, where every screen then speaks it.</summary>
    private void OnClick(DeviceLanguage language)
    {
        if (LocalizationMgr.Instance.Equals(language))
        {
            Close();
            return;
        }
        LocalizationMgr.Instance.ChangeLanguage(language);
        EventMgr.Send(GameEnterEvent.OnChangeEnter, GameEnterDefine.Lobby);
    }
}
