/*
 * Picks and keeps the variants of the quad shader. KindFor turns a batch into a Kind, and the
 * indexer compiles that kind when it is first asked for; whoever walks through Kinds beforehand
 * spares the first pictures that wait.
 */
using Vexa.Engine.Drawing;

namespace Vexa.Engine.Hosts;

/// <summary>The quad shader in several sizes: few textures and no effects are drawn faster.</summary>
internal sealed class QuadShaders : IDisposable
{
    /// <summary>
    /// Must stay above Kinds, whose initialiser reads it: static initialisers run in the order of
    /// the text.
    /// </summary>
    private static readonly int[] sizes = [1, Picture.Slots];

    private readonly Dictionary<Kind, GpuShader> shaders = [];

    /// <summary>All kinds that there are, the usual ones first.</summary>
    public static IReadOnlyList<Kind> Kinds { get; } =
        [.. from isRound in (bool[])[false, true] from hasEffects in (bool[])[false, true] from size in sizes.Reverse() select new Kind(size, hasEffects, isRound)];

    /// <summary>
    /// A batch with no texture or one takes the small size; from two on it takes the shader with
    /// all slots.
    /// </summary>
    public static Kind KindFor(in Batch batch) =>
        new(batch.Textures <= 1 ? sizes[0] : sizes[1], batch.HasEffects, batch.Round != default);

    public GpuShader this[Kind kind]
    {
        get
        {
            if (!shaders.TryGetValue(kind, out var shader))
                shaders.Add(kind, shader = Load(kind));
            return shader;
        }
    }

    public void Dispose()
    {
        foreach (var shader in shaders.Values)
            shader.Dispose();
    }

    private static GpuShader Load(Kind kind)
    {
        var shader = GpuShader.Load("Quad.vert", "Quad.frag", ("TEXTURES", kind.Textures), ("EFFECTS", kind.HasEffects ? 1 : 0), ("ROUND", kind.IsRound ? 1 : 0))
            ?? throw new NoWindowException("This machine's graphics driver cannot draw the game: it needs OpenGL 3.3.");
        // OpenGL sets values on the program in use, so this comes first. Entry i of textures then
        // reads slot i.
        shader.Use();
        shader.Set("textures", [.. Enumerable.Range(0, kind.Textures)]);
        return shader;
    }

    /// <param name="Textures">So many slots it reads.</param>
    public readonly record struct Kind(int Textures, bool HasEffects, bool IsRound);
}
