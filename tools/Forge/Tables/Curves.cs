using Newtonsoft.Json.Linq;

namespace Vexa.Forge;

/// <summary>
/// Lines through points that a designer moves by hand: <c>"danger": [[1, 0.8, "a newcomer"], [40, 3, "the first king"]]</c> is 1.9 halfway between.
/// Formulas call a curve by its name, <c>danger(n)</c>. Before the first point and after the last one it stays as it is there.
/// </summary>
internal sealed class Curves
{
    /// <summary>What the files are called that hold them.</summary>
    public const string Word = "Curves";

    private readonly Dictionary<string, (double Place, double Value)[]> byName = [];

    public Curves(IEnumerable<AuthoredFile> files)
    {
        foreach (var file in files)
        {
            foreach (var (name, points) in file.Read<JObject>())
                Add(file, name, points!);
        }
    }

    public bool Has(string name) => byName.ContainsKey(name);

    public IEnumerable<string> Names => byName.Keys;

    public double Value(string name, double place)
    {
        var points = byName[name];
        var next = Array.FindIndex(points, point => point.Place >= place);
        if (next <= 0)
            return next < 0 ? points[^1].Value : points[0].Value;
        var (before, after) = (points[next - 1], points[next]);
        return before.Value + (after.Value - before.Value) * (place - before.Place) / (after.Place - before.Place);
    }

    private void Add(AuthoredFile file, string name, JToken points)
    {
        if (points is not JArray { Count: > 0 } list || !list.All(static point => point is JArray { Count: 3 } parts && IsNumber(parts[0]) && IsNumber(parts[1]) && parts[2].Type == JTokenType.String))
            file.Complain(points, $"\"{name}\" needs points such as [40, 3, \"the first king\"]: a place, the value there, and what it is about");
        else if (list.Zip(list.Skip(1), static (before, after) => (double)before[0]! < (double)after[0]!).Contains(false))
            file.Complain(points, $"\"{name}\" must go from place to place, the lowest first");
        else if (!byName.TryAdd(name, [.. list.Select(static point => ((double)point[0]!, (double)point[1]!))]))
            file.Complain(points, $"there already is a curve \"{name}\"");
    }

    private static bool IsNumber(JToken value) => value.Type is JTokenType.Integer or JTokenType.Float;
}
