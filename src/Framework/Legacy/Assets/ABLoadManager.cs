using System.Collections;
using Common;
using Vexa.Engine;
using Vexa.Engine.Hosts;
using Vexa.Framework;
using static Common.CoreCommonEnum;

namespace CManager;

/// <summary>Loads scrambled packs from the game's folder, or from a server and then from where it has put them, and assets out of them.</summary>
public sealed class ABLoadManager : Singleton<ABLoadManager>
{
    private const double LongestDownload = 60;

    private readonly Dictionary<string, List<Action<Bundle?>>> allLoadAssetBundleDic = [];
    private readonly Dictionary<string, Bundle> allFinishAssetBundleDic = [];
    private Dictionary<string, string[]>? checkList;
    private IReadOnlyList<AbMatchInfo> abMatchInfo = [];

    private enum FolderKind { Whole = 0, SubFolders = 1, Files = 2 }

    /// <summary>Where packs lie that do not come with the game.</summary>
    public string bundleCDNUrl { get; set; } = "";

    private static bool HasPacks => RPGGameManager.Instance.SourceType == SOURCE_TYPE.BUNDLE;

    private static string LocalPathRoot => FileSystem.PersistentDataPath + "/Cache";

    /// <summary>
    /// Names all packs before the first is loaded: each has an ending for its file's name, a "1" when it lies on the server, and then
    /// perhaps its checksum.
    /// </summary>
    public void SetChecktList(Dictionary<string, string[]> newValue, IReadOnlyList<AbMatchInfo>? _abMatchInfo) =>
        (checkList, abMatchInfo) = (newValue, _abMatchInfo ?? []);

    /// <summary>The pack that holds an asset, by the deepest folder that has a rule.</summary>
    public string GetABNameByLoadResPath(string assetsPath)
    {
        var rule = abMatchInfo.Where(rule => assetsPath.Contains(rule.dir, StringComparison.Ordinal)).MaxBy(static rule => rule.dir.Length);
        var name = (FolderKind?)rule?.type switch
        {
            null => assetsPath,
            FolderKind.Whole => rule!.dir,
            FolderKind.SubFolders => SubFolder(assetsPath, rule!.dir),
            FolderKind.Files => Path.ChangeExtension(assetsPath, null),
            _ => "",
        };
        return name.Replace('/', '_').ToLowerInvariant();
    }

    /// <summary>
    /// Calls back with the pack that is named or that holds the asset; with nothing when it cannot be loaded, or when the scene was
    /// started without packs.
    /// </summary>
    public void LoadAB(string path, Action<Bundle?> callback)
    {
        if (checkList is null)
        {
            EngineLog.Error("严重错误，checkList没有初始化");
            return;
        }
        if (!HasPacks)
        {
            callback(null);
            return;
        }
        var name = GetABNameByLoadResPath(path);
        if (allFinishAssetBundleDic.TryGetValue(name, out var known))
        {
            callback(known);
            return;
        }
        if (allLoadAssetBundleDic.TryGetValue(name, out var waiting))
        {
            waiting.Add(callback);
            return;
        }
        if (checkList[name] is not { Length: > 1 } entry)
            throw new FrameworkException($"The list of packs does not say where {name} lies.");
        allLoadAssetBundleDic.Add(name, [callback]);
        FrameUtility.StartCoroutine(Load(name, entry));
    }

    /// <summary>Calls back once, when all packs have come; with nothing when the scene was started without packs.</summary>
    public void LoadABList(List<string> paths, Action<List<Bundle?>?> callback)
    {
        if (!HasPacks)
        {
            callback(null);
            return;
        }
        var bundles = new List<Bundle?>();
        foreach (var path in paths)
        {
            LoadAB(path, bundle =>
            {
                bundles.Add(bundle);
                if (bundles.Count == paths.Count)
                    callback(bundles);
            });
        }
    }

    /// <summary>An asset of a pack that is here already.</summary>
    public T? LoadAssets<T>(string sourcePath) where T : class, IAsset
    {
        sourcePath = FileSystem.FixPath(sourcePath);
        if (allFinishAssetBundleDic.TryGetValue(GetABNameByLoadResPath(sourcePath), out var bundle))
            return Find<T>(bundle, sourcePath);
        EngineLog.Error("严重错误，ab未加载，路径：" + sourcePath);
        return null;
    }

    /// <summary>Loads the asset's pack first when need be. A scene without packs of its own takes the game's.</summary>
    public void LoadAssetsAsyn<T>(string sourcePath, Action<T?> callBack) where T : class, IAsset
    {
        sourcePath = FileSystem.FixPath(sourcePath);
        if (HasPacks)
            LoadAB(sourcePath, bundle => callBack(bundle is null ? null : Find<T>(bundle, sourcePath)));
        else
            VexaResourcesLoader.LoadAsync(sourcePath, callBack);
    }

    /// <summary>Closes a pack with all that was loaded from it.</summary>
    public void RecoverAB(string abPath)
    {
        if (allFinishAssetBundleDic.Remove(abPath, out var bundle))
            bundle.Close();
    }

    public override void RecoverManager()
    {
        base.RecoverManager();
        foreach (var name in allFinishAssetBundleDic.Keys.ToArray())
            RecoverAB(name);
    }

    private static string SubFolder(string path, string folder)
    {
        var start = folder.Length + 1;
        var end = path.Length > start ? path.IndexOf('/', start) : -1;
        return end < 0 ? path : folder + "/" + path[start..end];
    }

    /// <summary>Assets are known by their names alone; what they name may also be in the game's own packs.</summary>
    private static T? Find<T>(Bundle bundle, string sourcePath) where T : class, IAsset
    {
        var name = Path.GetFileNameWithoutExtension(sourcePath);
        AssetFinder finder = null!;
        finder = new AssetFinder(path => bundle.Load(path, finder) ?? ResMgr.Instance.GetAsset(path, withSubAssets: false)?.AssetObject);
        return bundle.Names.Where(path => Path.GetFileNameWithoutExtension(path) == name).Select(path => bundle.Load(path, finder)).OfType<T>().FirstOrDefault();
    }

    /// <summary>The pack in scrambled bytes; nothing when they are damaged or not those that the list means.</summary>
    private static Bundle? Open(byte[] scrambled, string name, string[] entry) =>
        entry.Length > 2 && LoaderUtilities.GetMd5Hash(scrambled) != entry[2] ? null
        : Bundle.Open(CommonFun.AssetsBundleEncryptDecryption([.. scrambled], GameConst.ScramblerKey), name, GameRun.Host is HeadlessHost);

    /// <summary>What does not lie there for itself is one of the game's packs.</summary>
    private static Bundle? OpenOwn(string name) =>
        Bundle.Open(FileSystem.GetAssetBundlePathInVersion(name), AssetBundleData.Offset, GameRun.Host is HeadlessHost);

    private static void Keep(string path, byte[] scrambled)
    {
        try
        {
            SafeFile.WriteBytes(path, scrambled);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            EngineLog.Error($"{path} cannot be written: {failure.Message}");
        }
    }

    private IEnumerator Load(string name, string[] entry)
    {
        // No list may lead out of the folder.
        var file = "/ab/" + Path.GetFileName($"{name}{entry[0]}.bytes");
        var cached = LocalPathRoot + file;
        var isRemote = entry[1] == "1";
        Bundle? bundle = null;
        if (isRemote && !File.Exists(cached))
        {
            using var query = WebQuery.Get($"{bundleCDNUrl}{file}?data={DateTime.Now:O}", LongestDownload);
            yield return query;
            if (query.Error is not null)
                EngineLog.Error($"{name}: {query.Error}");
            else if ((bundle = Open(query.Data, name, entry)) is not null)
                Keep(cached, query.Data);
        }
        else
        {
            var source = File.Exists(cached) ? cached : GameRun.Host.PackagedFolder + file;
            var opened = GameRun.Scene.Answers.Ask(() => File.Exists(source) ? Open(File.ReadAllBytes(source), name, entry) : OpenOwn(name));
            yield return opened;
            bundle = opened.Value;
            if (bundle is null && File.Exists(cached))
                LoaderUtilities.DeleteFile(cached);
        }
        allLoadAssetBundleDic.Remove(name, out var waiting);
        if (bundle is not null)
            allFinishAssetBundleDic.Add(name, bundle);
        foreach (var callback in waiting!)
            callback.Raise(bundle);
    }
}
