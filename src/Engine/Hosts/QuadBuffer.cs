/*
 * Keeps the vertices of quads on the graphics card and draws ranges of them. MakeIndices comes
 * first, as the constructor ties its list to the vertex array together with the layout of Vertex.
 * After that, Fill replaces the vertices from the start of the buffer and Draw picks quads out of
 * them. Dispose leaves the shared indices alone.
 */
using System.Runtime.InteropServices;
using Raylib_cs;
using Vexa.Engine.Drawing;

namespace Vexa.Engine.Hosts;

/// <summary>Room on the graphics card for as many quads as 16-bit indices reach.</summary>
internal sealed unsafe class QuadBuffer : IDisposable
{
    private const int SignedByte = 0x1400;
    private const int Short = 0x1402;

    /// <summary>The inputs of the shader, in the order of the fields of <see cref="Vertex"/>.</summary>
    private static readonly (string Field, int Numbers, int Type)[] Inputs =
    [
        (nameof(Vertex.Place), 2, Rlgl.FLOAT),
        (nameof(Vertex.Region), 2, Rlgl.FLOAT),
        (nameof(Vertex.Colour), 4, Rlgl.UNSIGNED_BYTE),
        (nameof(Vertex.Clip), 4, Short),
        (nameof(Vertex.PartAndSlot), 4, Rlgl.UNSIGNED_BYTE),
    ];

    private static readonly int[] EffectTypes =
        [Rlgl.UNSIGNED_BYTE, Rlgl.UNSIGNED_BYTE, Rlgl.UNSIGNED_BYTE, Rlgl.UNSIGNED_BYTE, SignedByte];

    private readonly uint array = Rlgl.LoadVertexArray();
    private readonly uint vertices;

    public QuadBuffer(uint indices)
    {
        // The vertex array records the inputs and the index buffer that are set while it is bound,
        // so Draw need bind nothing else.
        Rlgl.EnableVertexArray(array);
        vertices = Rlgl.LoadVertexBuffer(null, Picture.QuadsInBuffer * 4 * sizeof(Vertex), true);
        var index = 0u;
        foreach (var (field, numbers, type) in Inputs)
            Describe(index++, numbers, type, (int)Marshal.OffsetOf<Vertex>(field));
        var effects = (int)Marshal.OffsetOf<Vertex>(nameof(Vertex.Effects));
        foreach (var type in EffectTypes)
        {
            // The effects follow the five inputs above as numbers 5 to 9, in steps of one Colour.
            Describe(index++, 4, type, effects);
            effects += sizeof(Colour);
        }
        Rlgl.EnableVertexBufferElement(indices);
        Rlgl.DisableVertexArray();
    }

    /// <summary>Makes the card's list of indices, which all buffers share: two triangles a quad.</summary>
    public static uint MakeIndices()
    {
        ReadOnlySpan<int> corners = [0, 1, 2, 0, 2, 3];
        var indices = new ushort[Picture.QuadsInBuffer * 6];
        // Quad 2 has i from 12 to 17 and gets 8, 9, 10, 8, 10, 11. The cast holds up to 16384
        // quads, whose last index is 65535.
        for (var i = 0; i < indices.Length; i++)
            indices[i] = (ushort)(i / 6 * 4 + corners[i % 6]);
        fixed (ushort* first = indices)
            return Rlgl.LoadVertexBufferElement(first, indices.Length * sizeof(ushort), false);
    }

    public void Fill(ReadOnlySpan<Vertex> source)
    {
        fixed (Vertex* first = source)
            Rlgl.UpdateVertexBuffer(vertices, first, source.Length * sizeof(Vertex), 0);
    }

    /// <summary>
    /// Counts in quads, six indices to each: Draw(10, 5) starts at index 60 and reads 30.
    /// </summary>
    public void Draw(int firstQuad, int quads)
    {
        Rlgl.EnableVertexArray(array);
        Rlgl.DrawVertexArrayElements(firstQuad * 6, quads * 6, null);
    }

    public void Dispose()
    {
        Rlgl.UnloadVertexArray(array);
        Rlgl.UnloadVertexBuffer(vertices);
    }

    private static void Describe(uint index, int numbers, int type, int offset)
    {
        // Whole numbers are scaled on their way to the shader, so an unsigned byte of 255 arrives
        // as 1; floats pass unchanged.
        Rlgl.SetVertexAttribute(index, numbers, type, type != Rlgl.FLOAT, sizeof(Vertex), offset);
        Rlgl.EnableVertexAttribute(index);
    }
}
