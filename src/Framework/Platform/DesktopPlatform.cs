using Newtonsoft.Json.Linq;

namespace Vexa.Framework;

/// <summary>The services of a desktop machine: whatever part of the game stands in for one registers its calls here.</summary>
public sealed class DesktopPlatform : IPlatformAdapter
{
    private readonly Dictionary<string, Func<JObject, string>> methods = [];

    public bool HasSignIn => methods.ContainsKey(KeyOf(SDKGooglePlay.Plugin, "doLogin"));

    /// <summary>Serves a method of a plug-in.</summary>
    public void Register(string plugin, string method, Func<JObject, string> serve) => methods[KeyOf(plugin, method)] = serve;

    public void InitJavaSdkManager() { }

    public void CallInitSDKPlugin(string plugin) { }

    public string CallSDKFuncation(string call)
    {
        var parts = call.Split('`', 3);
        if (parts.Length != 3)
            throw new ArgumentException("A call names plug-in, method and argument, parted by back-quotes.", nameof(call));
        if (methods.TryGetValue(KeyOf(parts[0], parts[1]), out var serve))
            return serve(Utility.Json.ToTree(parts[2]));
        Log.Warning($"This machine has no service for {parts[1]}.");
        return "";
    }

    private static string KeyOf(string plugin, string method) => plugin + "`" + method;
}
