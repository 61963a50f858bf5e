using System.Reflection;

namespace Vexa.Engine;

/// <summary>Finds the classes of nodes, components and timeline clips of engine and game by their plain names.</summary>
public static class SceneTypes
{
    private static readonly Lock Gate = new();
    private static readonly Dictionary<string, Type> Known = new(StringComparer.Ordinal);
    private static readonly HashSet<Assembly> Read = [];

    /// <summary>The class of that name; none when engine and game have no such class.</summary>
    public static Type? Find(string name)
    {
        lock (Gate)
        {
            if (Known.TryGetValue(name, out var type))
                return type;
            foreach (var assembly in AppDomain.CurrentDomain.GetAssemblies())
                Visit(assembly);
            return Known.GetValueOrDefault(name);
        }
    }

    /// <summary>The names that resemble a misspelt one, for messages.</summary>
    public static string Alike(string name, IEnumerable<string>? among = null) => Alike(name, among ?? Known.Keys, Math.Max(2, name.Length / 3));

    /// <summary>The same with at most so many letters that differ.</summary>
    internal static string Alike(string name, IEnumerable<string> among, int mostSlips)
    {
        var close = among.Select(known => (known, distance: Distance(known, name)))
            .Where(pair => pair.distance <= mostSlips).OrderBy(pair => pair.distance).Take(3);
        var list = string.Join(", ", close.Select(pair => pair.known));
        return list.Length > 0 ? $" Did you mean {list}?" : "";
    }

    /// <summary>Reads an assembly of ours and those that it uses, which may not be loaded yet.</summary>
    private static void Visit(Assembly assembly)
    {
        if (!IsOurs(assembly.GetName()) || !Read.Add(assembly))
            return;
        Take(assembly);
        foreach (var used in assembly.GetReferencedAssemblies().Where(IsOurs))
            Visit(Assembly.Load(used));
    }

    private static bool IsOurs(AssemblyName name) => name.Name!.StartsWith("Vexa.", StringComparison.Ordinal);

    private static void Take(Assembly assembly)
    {
        foreach (var type in assembly.GetTypes())
        {
            if (type.IsAbstract || type.IsNested || !IsNamed(type))
                continue;
            if (!Known.TryAdd(type.Name, type))
                EngineLog.Error($"Two classes are called {type.Name}: {Known[type.Name].FullName} and {type.FullName}. Templates take the first.");
        }
    }

    private static bool IsNamed(Type type) =>
        typeof(SceneObject).IsAssignableFrom(type) || typeof(TimelineClipAsset).IsAssignableFrom(type);

    private static int Distance(string a, string b)
    {
        var row = Enumerable.Range(0, b.Length + 1).ToArray();
        for (var i = 1; i <= a.Length; i++)
        {
            var corner = row[0];
            row[0] = i;
            for (var j = 1; j <= b.Length; j++)
            {
                var same = char.ToLowerInvariant(a[i - 1]) == char.ToLowerInvariant(b[j - 1]) ? 0 : 1;
                (corner, row[j]) = (row[j], Math.Min(Math.Min(row[j], row[j - 1]) + 1, corner + same));
            }
        }
        return row[^1];
    }
}
