namespace CManager;

/// <summary>What the boot file tells of this build.</summary>
public sealed record VersionStruct
{
    public string chanelName { get; init; } = "";
    public string appName { get; init; } = "";
    public string applicationVersion { get; init; } = "";
    public int buildCode { get; init; }
    public string bundleName { get; init; } = "";
    public bool isDevelopment { get; init; }
    public bool isDebug { get; init; }
    public int buildTarget { get; init; }
    public bool onlyHotUpdate { get; init; }
    public string hotUpdateCNDUR { get; init; } = "";
    public int reousceVersion { get; init; }
    public string serverURL { get; init; } = "";
    public string checkListMd5 { get; init; } = "";
    public AbMatchInfo[] abMatchInfo { get; init; } = [];
}

/// <summary>A folder whose files have packs of their own, and whether these are loaded only when somebody needs them.</summary>
public sealed record AbMatchInfo(string dir, int type, bool isDynamicLoading);
