using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Vexa.Framework;

/// <summary>Maps texts to lists of records or to a free tree.</summary>
public sealed class JsonHelper : VexaSingleton<JsonHelper>
{
    /// <summary>Texts that look like dates stay texts.</summary>
    private static readonly JsonSerializerSettings Reading = new() { DateParseHandling = DateParseHandling.None };

    public object? Deserialize(Type type, string json) => JsonConvert.DeserializeObject(json, type, Reading);

    public T? Deserialize<T>(string json) => JsonConvert.DeserializeObject<T>(json, Reading);

    public JToken Deserialize(string json) => Deserialize<JToken>(json) ?? throw new JsonReaderException("The text is empty.");

    public string Serialize(JToken tree) => tree.ToString(Formatting.None);

    public string Serialize(object record) => JsonConvert.SerializeObject(record);
}
