using System.Buffers.Binary;
using System.Text;
using System.Text.RegularExpressions;
using Vexa.Engine;
using Vexa.Framework;

namespace CManager;

/// <summary>Texts by number in one small file, written beside the main thread. Nothing is lost when a write fails.</summary>
public sealed partial class LocalStorageManager : Singleton<LocalStorageManager>
{
    private const string FileName = "LocalStorageData.bytes";

    private readonly Dictionary<int, string> allData = [];
    private readonly Dictionary<int, string> allDataCatch = [];
    private readonly Lock writing = new();
    private (string File, byte[] Bytes)? unwritten;
    private string localSaveSpaceDir = "";
    private bool isSaving;
    private volatile bool hasFailed;

    /// <summary>Empty while no storage space is open, so that nobody writes to the disk's own folder.</summary>
    private string LocalSaveSpaceFile => localSaveSpaceDir.Length == 0 ? "" : $"{localSaveSpaceDir}/{FileName}";

    /// <summary>Opens the storage space that was written last.</summary>
    public override void InitManager()
    {
        base.InitManager();
        Guard(() =>
        {
            var newest = new DirectoryInfo(GameConst.LocalStorageWinDirPapth)
                .GetFiles("*.bytes", SearchOption.AllDirectories)
                .MaxBy(static file => file.LastWriteTimeUtc);
            UpdateSaveSpace(newest?.Directory?.Name ?? "0");
        });
    }

    public override void RecoverManager()
    {
        base.RecoverManager();
        SaveNow();
        allData.Clear();
        allDataCatch.Clear();
    }

    /// <summary>Changes to another storage space and reads it, once all texts of the present one are written.</summary>
    public void UpdateSaveSpace(string saveSpaceName)
    {
        if (!PlainName().IsMatch(saveSpaceName))
        {
            OutLogManager.Instance.LogError("严重错误，路径信息错误！saveSpaceName" + saveSpaceName);
            return;
        }
        SaveNow();
        localSaveSpaceDir = $"{GameConst.LocalStorageWinDirPapth}/{saveSpaceName}";
        OutLogManager.Instance.Log("本地存储读取路径：" + LocalSaveSpaceFile);
        allData.Clear();
        allDataCatch.Clear();
        Guard(() =>
        {
            Directory.CreateDirectory(localSaveSpaceDir);
            if (File.Exists(LocalSaveSpaceFile))
                BytesConvertAllData(File.ReadAllBytes(LocalSaveSpaceFile));
            else
                File.WriteAllBytes(LocalSaveSpaceFile, []);
        });
    }

    public string? GetData(Enum localStorageEnumKey)
    {
        var key = Convert.ToInt32(localStorageEnumKey);
        return allDataCatch.TryGetValue(key, out var fresh) ? fresh : allData.GetValueOrDefault(key);
    }

    /// <summary>Keeps a text; while a save is running it waits for the next one.</summary>
    public void SaveData(Enum localStorageEnumKey, string? value)
    {
        (isSaving ? allDataCatch : allData)[Convert.ToInt32(localStorageEnumKey)] = value ?? "";
        if (!isSaving)
            StartSaving();
    }

    /// <summary>Reads the file's form; what comes after a broken entry is left out.</summary>
    public void BytesConvertAllData(ReadOnlySpan<byte> bytes)
    {
        allData.Clear();
        if (bytes.Length < sizeof(int))
            return;
        var count = BinaryPrimitives.ReadInt32LittleEndian(bytes);
        bytes = bytes[sizeof(int)..];
        for (; count > 0 && bytes.Length >= 2 * sizeof(int); count--)
        {
            var key = BinaryPrimitives.ReadInt32LittleEndian(bytes);
            var length = BinaryPrimitives.ReadInt32LittleEndian(bytes[sizeof(int)..]);
            bytes = bytes[(2 * sizeof(int))..];
            if (length < 0 || length > bytes.Length)
                return;
            allData[key] = Encoding.UTF8.GetString(bytes[..length]);
            bytes = bytes[length..];
        }
    }

    public byte[] AllDataConvertBytes()
    {
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        writer.Write(allData.Count);
        foreach (var (key, value) in allData)
        {
            var text = Encoding.UTF8.GetBytes(value);
            writer.Write(key);
            writer.Write(text.Length);
            writer.Write(text);
        }
        return stream.ToArray();
    }

    /// <summary>The game starts without its storage rather than not at all.</summary>
    private static void Guard(Action read)
    {
        try
        {
            read();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            OutLogManager.Instance.LogError("The local storage starts empty: ", error.Message);
        }
    }

    private void StartSaving()
    {
        isSaving = true;
        TakeAlong();
        AutoResetHandler.AddAction(SaveNow);
        ThreadLoadManager.Instance.StartThread(0, null, _ => ThreadSaveData(), _ => FinishOneThread());
    }

    /// <summary>Does the worker's work when the storage space or the run ends before he comes to it.</summary>
    private void SaveNow()
    {
        if (allDataCatch.Count > 0)
            TakeAlong();
        Action save = ThreadSaveData;
        save.Raise();
    }

    /// <summary>Sets down all texts that are to be written, also those that waited.</summary>
    private void TakeAlong()
    {
        foreach (var (key, value) in allDataCatch)
            allData[key] = value;
        allDataCatch.Clear();
        lock (writing)
            unwritten = (LocalSaveSpaceFile, AllDataConvertBytes());
    }

    /// <summary>Writes what is still unwritten; what fails stays so.</summary>
    private void ThreadSaveData()
    {
        lock (writing)
        {
            if (unwritten is not { } save)
                return;
            hasFailed = true;
            SafeFile.WriteBytes(save.File, save.Bytes);
            (unwritten, hasFailed) = (null, false);
        }
    }

    /// <summary>Values that came meanwhile start the next save; after a failure the next change tries again with all of them.</summary>
    private void FinishOneThread()
    {
        isSaving = false;
        if (hasFailed)
            OutLogManager.Instance.LogError("The local storage could not be written: " + LocalSaveSpaceFile);
        if (allDataCatch.Count > 0)
            StartSaving();
    }

    [GeneratedRegex(@"^[A-Za-z0-9]+\z")]
    private static partial Regex PlainName();
}
