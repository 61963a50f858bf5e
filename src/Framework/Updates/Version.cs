namespace Vexa.Framework;

/// <summary>Tells which version of the game and of its resources this is.</summary>
public interface IVersionHelper
{
    string GameVersion { get; }
    int InternalGameVersion { get; }
    int ApplicableGameVersion { get; }
    int InternalResourceVersion { get; }
}

/// <summary>Answers from the version file.</summary>
public sealed class VersionHelper : IVersionHelper
{
    public string GameVersion => GameConfig.Instance.AppId;
    public int InternalGameVersion => GameConfig.Instance.ResId;
    public int ApplicableGameVersion => GameConfig.Instance.ResId;
    public int InternalResourceVersion => GameConfig.Instance.BaseResId;
}

/// <summary>The versions for everybody to read.</summary>
public static class Version
{
    public const string GameFrameworkVersion = "2022.08.19";

    private static IVersionHelper? helper = new VersionHelper();

    public static string GameVersion => helper?.GameVersion ?? "";
    public static int InternalGameVersion => helper?.InternalGameVersion ?? 0;
    public static int ApplicableGameVersion => helper?.ApplicableGameVersion ?? 0;
    public static int InternalResourceVersion => helper?.InternalResourceVersion ?? 0;

    public static void SetVersionHelper(IVersionHelper? versionHelper) => helper = versionHelper;
}
