namespace Vexa.Game.Actors;

/// <summary>What the boot file tells of this build.</summary>
public sealed record VersionStruct(
    string chanelName, string appName, string applicationVersion, int buildCode, string bundleName, bool isDevelopment, bool isDebug,
    int buildTarget, bool onlyHotUpdate, string hotUpdateCNDUR, int reousceVersion, string serverURL, string checkListMd5, AbMatchInfo[] abMatchInfo);

/// <summary>A folder of packs, and whether its packs are loaded only when they are needed.</summary>
public sealed record AbMatchInfo(string dir, int type, bool isDynamicLoading);
