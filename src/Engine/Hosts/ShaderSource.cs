using System.Text;

namespace Vexa.Engine.Hosts;

/// <summary>Finds the shaders that are built into the engine, by their path below <c>content/Shaders</c>.</summary>
internal static class ShaderSource
{
    /// <summary>The text of a shader; none when there is none of that name.</summary>
    public static string? Find(string name)
    {
        using var stream = typeof(ShaderSource).Assembly.GetManifestResourceStream($"Shaders/{name}");
        if (stream is null)
            return null;
        using var reader = new StreamReader(stream, Encoding.UTF8);
        return reader.ReadToEnd();
    }
}
