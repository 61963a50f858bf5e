namespace Common;

/// <summary>Shared values of the older managers.</summary>
public static class CoreCommonEnum
{
    /// <summary>Which group of listeners hears first.</summary>
    public enum NOTIFY_TYPE { MANAGER = 0, VIEW = 1 }

    /// <summary>What the client reports.</summary>
    public enum ClientLogType { None = 0, Log = 1, ErrorLog = 2 }

    /// <summary>How far the older boot has come.</summary>
    public enum VERSION_STATE
    {
        CONNECTTING_DOWLOAD_SERVER = 0, DOWNLOADING_LUA = 1, DOWNLOAD_LUA_FINISH = 2, DECOMPILE_LUA = 3,
        DECOMPILE_LUA_FINISH = 4, DOWNLOADING_SOURCE = 5, DOWUNLOADING_SOURCE_FINISH = 6, UNZIP_SOURCE = 7,
        UNZIP_SOURCE_FINISH = 8, VERSION_FINISH = 9,
    }

    /// <summary>How the client was built.</summary>
    public enum CLIENT_MODE { DEBUG = 0, RELEASE = 1 }

    /// <summary>Kinds of loaded resources.</summary>
    public enum LoadType { TEMPLATE = 0, SCENE = 1, TEXTURE2D = 2, SPRITE = 3, VIDEO = 4, AUDIO = 5 }

    /// <summary>Where resources come from.</summary>
    public enum SOURCE_TYPE { RESOURCE = 0, BUNDLE = 1 }

    /// <summary>How much the machine can take.</summary>
    public enum PERFORMANCE_TYPE { LOWEST = 0, LOW = 1, MEDIUM = 2, HIGH = 3, HIGHEST = 4 }
}
