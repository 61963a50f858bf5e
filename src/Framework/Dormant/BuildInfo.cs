namespace Vexa.Framework;

/// <summary>What a build says of itself: its versions, and where newer ones are to be had.</summary>
public sealed class BuildInfo
{
    public string GameVersion { get; set; } = "";
    public int InternalGameVersion { get; set; }
    public string CheckVersionUrl { get; set; } = "";
    public string WindowsAppUrl { get; set; } = "";
    public string MacOSAppUrl { get; set; } = "";
    public string IOSAppUrl { get; set; } = "";
    public string AndroidAppUrl { get; set; } = "";
}
