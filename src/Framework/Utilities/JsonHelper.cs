using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Vexa.Framework;

/// <summary>Maps texts to lists of records or to a free tree.</summary>
public sealed class JsonHelper : VexaSingleton<JsonHelper>
{
    public object? Deserialize(Type type, string json) => JsonConvert.DeserializeObject(json, type);

    public T? Deserialize<T>(string json) => JsonConvert.DeserializeObject<T>(json);

    public JToken Deserialize(string json) => JToken.Parse(json);

    public string Serialize(JToken tree) => tree.ToString(Formatting.None);

    public string Serialize(object record) => JsonConvert.SerializeObject(record);
}
