namespace Vexa.Framework;

/// <summary>The machine's services behind the bridge: plug-ins that take a call as text and answer later through <see cref="SDKManager.SDKCall"/>.</summary>
public interface IPlatformAdapter
{
    /// <summary>Whether players can sign in with an account of the platform; guests always can.</summary>
    bool HasSignIn { get; }

    void InitJavaSdkManager();

    void CallInitSDKPlugin(string plugin);

    /// <summary>Performs one call: plug-in, method and JSON argument, parted by back-quotes. Answers a text, often an empty one.</summary>
    string CallSDKFuncation(string call);
}
