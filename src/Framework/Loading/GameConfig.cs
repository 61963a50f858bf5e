using Vexa.Engine;

namespace Vexa.Framework;

/// <summary>The version of the game and that of its resources.</summary>
public sealed partial class GameConfig
{
    public const string CONFIG = "version.json";

    private static readonly Action Forget = static () => _instance = null;
    private static GameConfig? _instance;
    private VersionConfig _versionConfig;

    private GameConfig() { }

    public static GameConfig Instance
    {
        get
        {
            if (_instance is not null)
                return _instance;
            AutoResetHandler.AddAction(Forget);
            _instance = new GameConfig();
            _instance.InitAppVersionInfo();
            return _instance;
        }
    }

    public int ResId => _versionConfig.ResVersion;

    public int BaseResId => _versionConfig.BaseResVersion;

    public string Md5Full => _versionConfig.Md5 ?? "";

    public string Md5 => Md5Full.Length > 5 ? Md5Full[..5] : Md5Full;

    public string AppId => GameRun.Host.Version;

    public string GameBundleVersion => AppId;

    private static string WritablePath => $"{FileSystem.ResourceRoot}/{CONFIG}";

    /// <summary>Reads the version file: the one of the last download, or the installed one when that is missing or damaged.</summary>
    public bool InitAppVersionInfo()
    {
        if (File.Exists(WritablePath) && TryRead(File.ReadAllText(WritablePath)))
            return true;
        var installed = GetInnerVersion();
        if (installed.Length > 0)
            return TryRead(installed);
        Log.Error("version config not find in InnerPath,please check it");
        return false;
    }

    public string GetInnerVersion() => FileSystem.ReadTextFromInnerFolder($"{FileSystem.ResourceRootInStreamAsset}/{CONFIG}");

    public bool EqualVersion(string tagetVersion) => EqualVersion(AppId, tagetVersion);

    /// <summary>Compares part by part: 1.2.10 is not 1.21.0, and 1.2 is not 1.2.0.</summary>
    public static bool EqualVersion(string a, string b)
    {
        var (left, right) = (a.Split('.'), b.Split('.'));
        return left.Length == right.Length && left.Zip(right).All(static part => part.First.TrimStart('0') == part.Second.TrimStart('0'));
    }

    /// <summary>Reads the version file again.</summary>
    public bool ResetVersionConfig() => InitAppVersionInfo();

    /// <summary>Nothing was downloaded for this version of the game yet.</summary>
    public bool IsFirst() => !File.Exists(WritablePath);

    /// <summary>Records a finished download.</summary>
    public void WriteResVersion(int resId, string md5)
    {
        if (resId < 1)
        {
            Log.Warning("ResVersion is null or empty,please check!");
            return;
        }
        (_versionConfig.ResVersion, _versionConfig.Md5) = (resId, md5);
        _fileFixList = null;
        UpdateConfig();
    }

    /// <summary>Writes the versions into the player's folder.</summary>
    public void UpdateConfig()
    {
        try
        {
            SafeFile.WriteText(WritablePath, Utility.Json.ToJson(_versionConfig));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error(error.ToString());
        }
    }

    private bool TryRead(string text)
    {
        try
        {
            _versionConfig = Utility.Json.ToObject<VersionConfig>(text);
            if (_versionConfig.ResVersion > 0)
                return true;
        }
        catch (FrameworkException)
        {
        }
        Log.Error("VersionConfig Json failed,content" + text);
        return false;
    }
}
