using Vexa.Engine;
using Vexa.Engine.Hosts;

namespace Vexa.Framework;

/// <summary>The pack that is there before any other: what the start-up itself shows. The rest of the game shares it.</summary>
public static class BuiltInResources
{
    public const string PackName = "resources";

    private static readonly Action Forget = static () =>
    {
        pack?.Close();
        pack = null;
    };

    private static readonly AssetFinder Finder = new(static path => Pack.Load(path, Finder!));
    private static Bundle? pack;

    private static Bundle Pack
    {
        get
        {
            if (pack is not null)
                return pack;
            var path = FileSystem.GetAssetBundlePathInVersion(PackName);
            pack = Bundle.Open(path, leavesPictures: GameRun.Host is HeadlessHost) ?? throw new FrameworkException($"The built-in resources are missing: {path}");
            AutoResetHandler.AddAction(Forget);
            return pack;
        }
    }

    /// <summary>An asset by its path without the ending; none when it is missing.</summary>
    public static T? Load<T>(string path) where T : class, IAsset => Load(typeof(T), path) as T;

    public static IAsset? Load(Type kind, string path) => Finder.Find(kind, path);

    /// <summary>The open pack, when it is the one of that name.</summary>
    internal static Bundle? Share(string name) => name == PackName ? Pack : null;

    /// <summary>Closes any pack but this one, which lasts for the whole run.</summary>
    internal static void Close(Bundle bundle, bool keepsLoaded)
    {
        if (!ReferenceEquals(bundle, pack))
            bundle.Close(keepsLoaded);
    }
}
