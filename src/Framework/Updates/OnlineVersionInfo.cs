namespace Vexa.Framework;

public enum UpdateType { None = 0, PackageUpdate = 1, ResourceUpdate = 2 }

/// <summary>Whether a player has to take an update.</summary>
public enum UpdateStyle { None = 0, Froce = 1, Optional = 2 }

public enum UpdateNotice { None = 0, Notice = 1, NoNotice = 2 }

/// <summary>What the service says of the newest version.</summary>
public sealed class OnlineVersionInfo
{
    public string GameVersion { get; set; } = "";
    public int InternalResourceVersion { get; set; }
    public int ResourceVersion { get; set; }

    /// <summary>Where the files of all versions lie.</summary>
    public string UpdatePrefixUri { get; set; } = "";

    public UpdateType UpdateType { get; set; }
    public UpdateStyle UpdateStyle { get; set; }
    public UpdateNotice UpdateNotice { get; set; }

    /// <summary>Where players get the game itself.</summary>
    public string AndroidAppUrl { get; set; } = "";

    public string IOSAppUrl { get; set; } = "";
    public bool IsReview { get; set; }

    /// <summary>The address of a file of this version.</summary>
    public string AddressOf(string fileName) => $"{UpdatePrefixUri}/{GameVersion}/{ResourceVersion}/{fileName}";
}
