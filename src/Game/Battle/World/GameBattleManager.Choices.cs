/*
 * Holds the player's switches for sound, vibration and what is shown, and stores them in the
 * host's preferences. ReadChoices fills the three fields; their getters answer from memory, and
 * their setters change field and store together through Choose. Until ReadChoices has run, the
 * fields stand at true. Music has no field and goes straight to AudioMgr.
 */
namespace Vexa.Game.Battle;

public sealed partial class GameBattleManager
{
    private bool vibration = true;
    private bool showDamageText = true;
    private bool showHeroBullet = true;

    private static Preferences Choices => GameRun.Host.Preferences;

    /// <summary>Music and sounds together.</summary>
    public bool Music
    {
        get => AudioMgr.Instance.MusicEnable || AudioMgr.Instance.SoundEnable;
        set
        {
            // Stored as 1 for on, the reverse of Choose, so IsOn would misread the two audio keys.
            Choices.Set("MusicEnable", value ? 1 : 0);
            AudioMgr.Instance.MusicEnable = AudioMgr.Instance.VoiceEnable = value;
            Choices.Set("SoundEnable", value ? 1 : 0);
            AudioMgr.Instance.SoundEnable = value;
        }
    }

    public bool Vibration
    {
        get => vibration;
        set => Choose("VibrationEnable", vibration = value);
    }

    public bool ShowDamageText
    {
        get => showDamageText;
        set => Choose("ShowDamageTextEnable", showDamageText = value);
    }

    /// <summary>Whether the hero's own bullets are seen; they hit either way.</summary>
    public bool ShowHeroBullet
    {
        get => showHeroBullet;
        set => Choose("ShowHeroBulletEnable", showHeroBullet = value);
    }

    private void ReadChoices() =>
        (vibration, showDamageText, showHeroBullet) = (IsOn("VibrationEnable"), IsOn("ShowDamageTextEnable"), IsOn("ShowHeroBulletEnable"));

    // On is stored as 0, so that everything is on until it is switched off.
    private static bool IsOn(string key) => Choices.GetInt(key) == 0;

    private static void Choose(string key, bool isOn) => Choices.Set(key, isOn ? 0 : 1);
}
