namespace Vexa.Framework;

/// <summary>Which version the resources on this machine have.</summary>
public struct VersionConfig
{
    /// <summary>The version that was installed with the game.</summary>
    public int BaseResVersion;

    public int ResVersion;
    public string? Md5;
}
