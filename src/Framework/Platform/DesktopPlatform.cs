namespace Vexa.Framework;

/// <summary>A desktop machine, which has none of the services that phones bring.</summary>
public sealed class DesktopPlatform : IPlatformAdapter
{
    public bool HasSignIn => false;

    public void InitJavaSdkManager() { }

    public void CallInitSDKPlugin(string plugin) { }

    public string CallSDKFuncation(string call)
    {
        Log.Warning($"This machine has no service for {call.Split('`')[1]}.");
        return "";
    }
}
