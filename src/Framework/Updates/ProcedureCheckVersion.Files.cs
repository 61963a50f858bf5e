using System.Collections;

namespace Vexa.Framework;

/// <summary>Finds out which files have changed.</summary>
public sealed partial class ProcedureCheckVersion
{
    /// <summary>Moves on to the game or to the download; after a failure this stays the current procedure.</summary>
    private IEnumerator CalculateMd5(OnlineVersionInfo online)
    {
        using var versionRequest = WebQuery.Get(online.AddressOf(GameConfig.CONFIG));
        yield return versionRequest;
        if (!Read<VersionConfig>(versionRequest, out var version))
            yield break;
        if (version.Md5 == GameConfig.Instance.Md5Full && version.ResVersion == GameConfig.Instance.ResId)
        {
            Log.Info("not need update!");
            StartGame();
            yield break;
        }
        using var listRequest = WebQuery.Get(online.AddressOf(FileSystem.Md5List));
        yield return listRequest;
        if (!Read<Serialization<fileMd5>>(listRequest, out var list) || !IsValid(list))
            yield break;
        var changes = GameRun.Scene.Answers.Ask(() => FindChanges(online, list));
        yield return changes;
        if (changes.Value is not { } files)
            yield break;
        if (files.Count == 0)
        {
            StartGame();
            yield break;
        }
        _procedureOwner.SetData(ProcedureResourcesUpdate.Md5Hash, string.IsNullOrEmpty(version.Md5) ? LoaderUtilities.GetMd5Hash(listRequest.Data) : version.Md5);
        _procedureOwner.SetData(ProcedureResourcesUpdate.LoadDataList, files);
        _procedureOwner.SetData(ProcedureResourcesUpdate.OnlineVersion, online);
        LoadingProgressMgr.LoadTaskFinish(LoadTaskType.CheckVersion);
        ChangeState<ProcedureResourcesUpdate>(_procedureOwner);
    }

    /// <summary>No list may name a file outside the folder of downloaded ones.</summary>
    private static bool IsValid(Serialization<fileMd5> list)
    {
        var root = Path.GetFullPath(FileSystem.ResourceRoot) + Path.DirectorySeparatorChar;
        var isValid = list._target is { } files && files.TrueForAll(file =>
            file is { fileName.Length: > 0, md5: not null, fileSize: >= 0 } && Path.GetFullPath(file.fileName, root).StartsWith(root, StringComparison.Ordinal));
        if (!isValid)
            Log.Error("The list of resources names a file that cannot be.");
        return isValid;
    }

    private static List<LoadResource> FindChanges(OnlineVersionInfo online, Serialization<fileMd5> list)
    {
        var installed = FileSystem.ReadAllBytesFromInnerFolder($"{FileSystem.ResourceRootInStreamAsset}/{FileSystem.Md5List}") ?? [];
        var known = VerifyJsonObject<Serialization<fileMd5>>(installed, out var own) ? own.ToList().ToDictionary(static file => file.fileName!, static file => file.md5) : [];
        var changes = new List<LoadResource>();
        foreach (var file in list._target)
        {
            var isNew = LoadMgr.CheckLocalResouceMd5(file.fileName!, file.md5!, out var exists);
            if (!isNew && (exists || known.GetValueOrDefault(file.fileName!) != file.md5))
                changes.Add(new LoadResource(file.fileName!, file.md5!, file.fileSize, online.AddressOf(file.fileName!)));
        }
        return changes;
    }
}
