using Vexa.Engine.Text;
using Vexa.Engine.UI;
using Vexa.Game.Flow;

namespace Vexa.Game.UI;

/// <summary>Lets the player choose the language; each one is written in itself.</summary>
public sealed partial class LandscapeLanguageView : DialogView
{
    protected override void OnRegisterEvent() => m_btn_close.Clicked.Add(Close);

    protected override void OnCreate()
    {
        base.OnCreate();
        var template = m_go_content.Find("btn_template")!;
        foreach (var language in LocalizationMgr.Instance.LanguageArray)
        {
            var button = template.Copy(m_go_content);
            button.Find("text")!.Get<Label>()!.Text = LocalizationMgr.Instance.GetText("简体中文", language, TextSheet.UI);
            button.Find("Chosen")!.Active = LocalizationMgr.Instance.Equals(language);
            button.Get<Button>()!.Clicked.Add(() => OnClick(language));
            button.Active = true;
        }
    }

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
