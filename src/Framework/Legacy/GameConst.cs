using Vexa.Framework;

namespace CManager;

/// <summary>Fixed places of the older framework.</summary>
public static class GameConst
{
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
