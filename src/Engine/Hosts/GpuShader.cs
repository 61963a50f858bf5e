/*
 * Builds a program from a vertex and a fragment shader through Rlgl and sets its uniforms by name.
 * Load alone makes instances, so each holds an id that passed its check, until Dispose unloads it.
 * Call Use before Set, because uniforms go to whichever program is enabled at that moment.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Vexa.Engine.Hosts;

/// <summary>A compiled shader with the places of its values.</summary>
internal sealed unsafe class GpuShader : IDisposable
{
    private readonly Dictionary<string, int> locations = [];
    private readonly uint id;

    private GpuShader(uint id) => this.id = id;

    /// <summary>Compiles a shader of the engine with these names defined; none when it is missing or the graphics card refuses it.</summary>
    public static GpuShader? Load(string vertexShader, string fragmentShader, params ReadOnlySpan<(string Name, int Value)> definitions)
    {
        if (ShaderSource.Find(vertexShader) is not { } vertices || ShaderSource.Find(fragmentShader) is not { } fragments)
            return null;
        // GLSL wants #version ahead of all other code, so each define goes in below the first
        // line, the last one given on top. The vertex shader gets none.
        foreach (var (name, value) in definitions)
            fragments = fragments.Insert(fragments.IndexOf('\n') + 1, $"#define {name} {value}\n");
        var (vertexText, fragmentText) = (Marshal.StringToCoTaskMemUTF8(vertices), Marshal.StringToCoTaskMemUTF8(fragments));
        var id = Rlgl.LoadShaderCode((sbyte*)vertexText, (sbyte*)fragmentText);
        Marshal.FreeCoTaskMem(vertexText);
        Marshal.FreeCoTaskMem(fragmentText);
        // When a build fails, Rlgl can answer with its shared default shader, which Dispose must
        // not unload.
        if (id != 0 && id != Rlgl.GetShaderIdDefault())
            return new GpuShader(id);
        EngineLog.Error($"The graphics card refuses the shader '{fragmentShader}'.");
        return null;
    }

    public void Use() => Rlgl.EnableShader(id);

    public void Set(string name, Vector4 value) => Rlgl.SetUniform(LocationOf(name), &value, (int)ShaderUniformDataType.Vec4, 1);

    public void Set(string name, ReadOnlySpan<int> values)
    {
        fixed (int* first = values)
            Rlgl.SetUniform(LocationOf(name), first, (int)ShaderUniformDataType.Int, values.Length);
    }

    public void Dispose() => Rlgl.UnloadShaderProgram(id);

    private int LocationOf(string name)
    {
        if (locations.TryGetValue(name, out var known))
            return known;
        var text = Marshal.StringToCoTaskMemUTF8(name);
        var location = Rlgl.GetLocationUniform(id, (sbyte*)text);
        Marshal.FreeCoTaskMem(text);
        // A name unknown to the program gives -1, which is kept too, so later calls skip the
        // lookup.
        return locations[name] = location;
    }
}
