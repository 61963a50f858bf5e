using Newtonsoft.Json.Linq;

namespace Vexa.Framework;

/// <summary>Base of the wrappers: sends calls to one plug-in of the platform.</summary>
public abstract class SDKPlugin(SDKManager manager, string name)
{
    /// <summary>Calls a method of the plug-in; without an argument it gets the customary filler.</summary>
    protected string Call(string method, JObject? argument = null)
    {
        argument ??= new JObject { ["defult"] = 0 };
        return manager.CallJava($"{name}`{method}`{argument.ToString(Newtonsoft.Json.Formatting.None)}");
    }
}
