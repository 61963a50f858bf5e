using Vexa.Framework;

namespace CManager;

/// <summary>Fixed places of the older framework.</summary>
public static class GameConst
{
    /// <summary>Scrambles packs and their lists; whoever prepares them uses the same.</summary>
    public static readonly byte[] ScramblerKey = "vexab"u8.ToArray();

    /// <summary>The folder of the local storage; made when missing.</summary>
    public static string LocalStorageWinDirPapth
    {
        get
        {
            var folder = FileSystem.PersistentDataPath + "/LocalStorage";
            Directory.CreateDirectory(folder);
            return folder;
        }
    }
}
