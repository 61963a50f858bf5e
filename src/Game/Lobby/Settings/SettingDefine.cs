namespace Vexa.Game.Lobby;

/// <summary>What the player has chosen on this machine, by the names of the preferences.</summary>
public static class SettingDefine
{
    public const string MusicEnable = "MusicEnable";
    public const string SoundEnable = "SoundEnable";

    /// <summary>The volume of the music.</summary>
    public const string VoiceVolume = "VoiceVolume";
    public const string SoundVolume = "SoundVolume";
}
