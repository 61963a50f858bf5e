using Vexa.Engine.Drawing;

namespace Vexa.Engine.Hosts;

/// <summary>The quad shader in several sizes, each compiled when first needed: few textures and no effects are drawn faster.</summary>
internal sealed class QuadShaders : IDisposable
{
    private static readonly int[] Sizes = [1, 4, Picture.Slots];

    private readonly Dictionary<(int Textures, bool HasEffects, bool IsRound), GpuShader> shaders = [];

    public GpuShader For(in Batch batch)
    {
        var needed = batch.Textures;
        var key = (needed <= 1 ? Sizes[0] : needed <= 4 ? Sizes[1] : Sizes[2], batch.HasEffects, batch.Round != default);
        if (!shaders.TryGetValue(key, out var shader))
            shaders.Add(key, shader = Load(key.Item1, key.HasEffects, key.Item3));
        return shader;
    }

    public void Dispose()
    {
        foreach (var shader in shaders.Values)
            shader.Dispose();
    }

    private static GpuShader Load(int textures, bool hasEffects, bool isRound)
    {
        var shader = GpuShader.Load("Quad.vert", "Quad.frag", ("TEXTURES", textures), ("EFFECTS", hasEffects ? 1 : 0), ("ROUND", isRound ? 1 : 0))
            ?? throw new NoWindowException("This machine's graphics driver cannot draw the game: it needs OpenGL 3.3.");
        shader.Use();
        shader.Set("textures", [.. Enumerable.Range(0, textures)]);
        return shader;
    }
}
