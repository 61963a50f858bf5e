/*
 * Reports named events to the plug-in: both overloads of setEvent end in one flat JSON object,
 * which goes out as custom_event.
 */
using Newtonsoft.Json.Linq;

namespace Vexa.Framework;

/// <summary>The attribution plug-in.</summary>
public sealed class SDKAppsFlyer(SDKManager manager) : SDKPlugin(manager, Plugin)
{
    public const string Plugin = "com.vexa.googleiosservice.appsflyer.Plugins";

    public void setEvent(string eventName, IReadOnlyDictionary<string, string> parameters) => setEvent(eventName, new Dictionary<string, float>(), parameters);

    public void setEvent(string eventName, IReadOnlyDictionary<string, float> numbers, IReadOnlyDictionary<string, string> parameters)
    {
        var argument = new JObject { ["event_name"] = eventName };
        foreach (var (name, value) in numbers)
            argument[name] = value;
        // Texts go into the same object after the numbers, so a text replaces a number of the same
        // name.
        foreach (var (name, value) in parameters)
            argument[name] = value;
        Call("custom_event", argument);
    }
}
