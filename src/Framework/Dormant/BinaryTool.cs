using Vexa.Engine;

namespace Vexa.Framework;

/// <summary>Keeps a record in a file of its own. What goes wrong is logged.</summary>
public static class BinaryTool
{
    public static void SaveBinaryData<T>(T record, string path)
    {
        try
        {
            SafeFile.WriteText(Path.GetFullPath(path), Utility.Json.ToJson(record));
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or FrameworkException)
        {
            EngineLog.Error(failure.Message);
        }
    }

    /// <summary>The record in a file, or the type's default.</summary>
    public static T? ReadBinaryData<T>(string path)
    {
        try
        {
            return Utility.Json.ToObject<T>(File.ReadAllText(path));
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or FrameworkException)
        {
            EngineLog.Error(failure.Message);
            return default;
        }
    }
}
