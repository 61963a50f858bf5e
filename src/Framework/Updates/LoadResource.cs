namespace Vexa.Framework;

/// <summary>A file in a list of resources.</summary>
public struct fileMd5
{
    /// <summary>Its path below the root of all resources.</summary>
    public string? fileName;

    public string? md5;
    public long fileSize;
}

/// <summary>A file that has to be fetched.</summary>
/// <param name="Url">Its path below the root of all resources.</param>
public readonly record struct LoadResource(string Url, string Md5, long Size, string RemoteUrl);
