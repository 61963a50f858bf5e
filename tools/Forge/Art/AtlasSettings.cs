using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vexa.Forge;

/// <summary>What a folder may say in its "atlas.json" about its drawings.</summary>
/// <param name="Density">Pixels for each drawn unit.</param>
/// <param name="Unit">What a drawn unit counts in canvas units.</param>
/// <param name="Exact">Keeps every pixel as drawn, for the edges and corners of the interface. Other atlases take a third of the room.</param>
/// <param name="Also">Further names for drawings, such as the numbers by which tables know them.</param>
public sealed record AtlasSettings(float Density = 2, float Unit = 1, bool Exact = false, IReadOnlyDictionary<string, string>? Also = null)
{
    private static readonly JsonSerializerOptions Names = new(JsonSerializerDefaults.Web)
    {
        RespectRequiredConstructorParameters = false, UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
    };

    public static AtlasSettings Of(string folder)
    {
        var file = Path.Combine(folder, "atlas.json");
        try
        {
            return File.Exists(file) ? JsonSerializer.Deserialize<AtlasSettings>(File.ReadAllText(file), Names)! : new AtlasSettings();
        }
        catch (JsonException error)
        {
            throw new ContentException($"{file}:{error.LineNumber + 1}: {error.Message} It can have density, unit, exact and also.");
        }
    }
}
