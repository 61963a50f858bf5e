/*
 * Lets the player set music, sounds, vibration and language, and leads to outside pages, the
 * rating and the way out. OnRegisterEvent ties the controls to their handlers, and OnCreate fills
 * them from the live state. Each audio handler writes its preference under a SettingDefine name
 * and sets AudioMgr as well, so the choice counts at once and SetupMgr can read it back later. The
 * volume handlers end in the switch handlers, so a slider also moves its switch.
 */
using Vexa.Engine.UI;

namespace Vexa.Game.Lobby;

/// <summary>Sound, shaking and language, and the ways to the makers of the game and out of it.</summary>
public partial class LandscapeSetupView : DialogView
{
    /// <summary>A volume below this is silence.</summary>
    private const float Silence = 0.07f;

    private static AudioMgr Audio => AudioMgr.Instance;

    private static Engine.Preferences Chosen => GameRun.Host.Preferences;

    protected override void OnRegisterEvent()
    {
        m_btn_close.Clicked.Add(() => Show(false));
        m_toggle_mic.Changed.Add(SetMusic);
        m_toggle_audio.Changed.Add(SetSounds);
        m_toggle_push.Changed.Add(static on => GameBattleManager.Instance.Vibration = on);
        m_slider_micVolume.Changed.Add(SetMusicVolume);
        m_slider_audioVolume.Changed.Add(SetSoundVolume);
        m_btn_language.Clicked.Add(static () => UIManager.Instance.ShowWindow<LandscapeLanguageView>());
        m_btn_rate.Clicked.Add(OnRate);
        m_btn_Exit.Clicked.Add(static () => GameRun.Host.Quit());
        m_btn_Copy.Clicked.Add(static () => GameRun.Host.Clipboard = $"{LoginManager.PlayerUid}");
        m_btn_GM.Node.Active = DeveloperTools.IsOn;
        m_btn_GM.Clicked.Add(static () => UIManager.Instance.ShowWindow<GMCheatView>());
        BindAddress(m_btn_Feedback, UrlDefine.Feedback);
        BindAddress(m_btn_Terms, UrlDefine.Terms);
        BindAddress(m_btn_Privacy, UrlDefine.Privacy);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // The controls take over what AudioMgr holds now, not the preferences; filling them in is
        // not meant to count as a choice by the player.
        m_slider_micVolume.SetQuietly(Audio.MusicVolume);
        m_slider_audioVolume.SetQuietly(Audio.SoundVolume);
        m_toggle_mic.SetQuietly(Audio.MusicEnable);
        m_toggle_audio.SetQuietly(Audio.SoundEnable);
        m_toggle_push.SetQuietly(GameBattleManager.Instance.Vibration);
        PaintWith(() => m_btn_rate.Node.Active = RateUSView.IsWanted, GameDataManager.Instance.DataFieldModule);
        m_tf_UID.Active = LoginManager.PlayerUid > 0;
        m_text_PlayerUID.Text = $"ID: {LoginManager.PlayerUid}";
        m_text_GameVersion.Text = LocalizationMgr.Instance.GetTextFormat("版本 {0}", TextSheet.UI, GameRun.Host.Version);
        m_text_language.Text = LocalizationMgr.Instance.GetText("简体中文", TextSheet.UI);
        ShowMaestro();
    }

    /// <summary>A page that has no address yet has no button either.</summary>
    private static void BindAddress(Button button, string address)
    {
        button.Node.Active = address.Length > 0;
        button.Clicked.Add(() => GameRun.Host.OpenAddress(address));
    }

    private void SetMusic(bool on)
    {
        Chosen.Set(SettingDefine.MusicEnable, on ? 1 : 0);
        // Voice has no switch of its own here and follows the music, just as SetupMgr couples the
        // two.
        Audio.MusicEnable = Audio.VoiceEnable = on;
        // The volume slider comes through here too, so the switch has to be brought into line with
        // the result.
        m_toggle_mic.SetQuietly(Audio.MusicEnable);
        ShowMaestro();
    }

    private void SetSounds(bool on)
    {
        Chosen.Set(SettingDefine.SoundEnable, on ? 1 : 0);
        Audio.SoundEnable = on;
        m_toggle_audio.SetQuietly(on);
    }

    private void SetMusicVolume(float volume)
    {
        // Anything under 0.07 becomes 0: a volume of 0.05 is stored as 0 and turns the music off,
        // while 0.07 itself is kept and leaves it on.
        volume = volume < Silence ? 0 : volume;
        Chosen.Set(SettingDefine.VoiceVolume, volume);
        Audio.MusicVolume = volume;
        // Dragging the slider up from silence turns music and voice back on. The switch alone
        // leaves the stored volume as it was.
        SetMusic(volume > 0);
    }

    private void SetSoundVolume(float volume)
    {
        volume = volume < Silence ? 0 : volume;
        Chosen.Set(SettingDefine.SoundVolume, volume);
        Audio.SoundVolume = volume;
        SetSounds(volume > 0);
    }

    /// <summary>He conducts as long as there is music.</summary>
    private void ShowMaestro() => m_go_Notes.Active = Audio.MusicEnable;

    private void OnRate()
    {
        m_img_bunble.Node.Active = false;
        UIManager.Instance.ShowWindow<RateUSView>();
    }
}
