/*
 * Copies the saved volumes and switches into AudioMgr when the singleton is set up; what was never
 * stored counts as volume 1 and switched on, and voice follows music.
 */
namespace Vexa.Game.Lobby;

/// <summary>Sets music and sounds as the player had them last.</summary>
public sealed class SetupMgr : VexaSingleton<SetupMgr>
{
    protected override void Init()
    {
        var (audio, chosen) = (AudioMgr.Instance, GameRun.Host.Preferences);
        audio.MusicVolume = chosen.GetFloat(SettingDefine.VoiceVolume, 1);
        audio.SoundVolume = chosen.GetFloat(SettingDefine.SoundVolume, 1);
        audio.MusicEnable = audio.VoiceEnable = chosen.GetInt(SettingDefine.MusicEnable, 1) > 0;
        audio.SoundEnable = chosen.GetInt(SettingDefine.SoundEnable, 1) > 0;
    }
}
