/*
 * Draws a picture to the screen, view after view, from quads that it first copies to the card.
 * Paint uploads all vertices, sets the card's state, and then for each view clears the background
 * if it has one, draws the view's batches and applies its passes. Draw finds the shader and the
 * buffer for a batch, and Bind fills the texture slots. Upload moves the shared turn on, and Draw
 * and Compile read from the buffers of that turn, so Upload has to come first.
 */
using System.Numerics;
using Raylib_cs;
using Vexa.Engine.Drawing;
using Texture = Vexa.Engine.Drawing.Texture;

namespace Vexa.Engine.Hosts;

/// <summary>Sends pictures to the graphics card.</summary>
internal sealed class WindowPainter : IDisposable
{
    /// <summary>Buffers are used in turn, so that none is written while the card still reads it.</summary>
    private const int Turns = 3;

    private readonly List<QuadBuffer>[] buffers = [.. Enumerable.Range(0, Turns).Select(static _ => new List<QuadBuffer>())];
    private readonly GpuTextures textures = new();
    private readonly QuadShaders shaders = new();
    private readonly PassPainter passes = new();
    /// <summary>
    /// One index buffer serves all quad buffers, which is why this class and not QuadBuffer unloads
    /// it.
    /// </summary>
    private readonly uint indices = QuadBuffer.MakeIndices();

    /// <summary>What empty slots hold, with smaller copies and without: a program that draws in place of a graphics card compiles its shaders for what lies in all slots.</summary>
    private readonly Texture reducible = new("Empty", 12, 12) { IsReducible = true }, plain = new("Empty", 1, 1);
    private int turn;
    /// <summary>
    /// How many shader kinds were compiled ahead; also the place of the next one in
    /// QuadShaders.Kinds.
    /// </summary>
    private int ready;

    public int TextureCount => textures.Count;

    public long TextureSize => textures.Size;

    public void Prepare(Picture picture) => textures.Prepare(picture.Textures);

    public void Paint(Picture picture, DrawList list, int width, int height, bool keepsSeen)
    {
        Upload(picture);
        textures.KeepsSeen = keepsSeen;
        passes.Begin(NeedsPasses(list), width, height);
        Rlgl.Viewport(0, 0, width, height);
        Rlgl.ClearColor(0, 0, 0, 255);
        Rlgl.ClearScreenBuffers();
        Rlgl.DisableBackfaceCulling();
        // Without a depth test, later quads cover earlier ones, so the order of the batches
        // decides what lies on top.
        Rlgl.DisableDepthTest();
        Rlgl.EnableColorBlend();
        // Colours must already be multiplied by their alpha, or see-through edges come out too
        // bright.
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        var next = 0;
        for (var view = 0; view < list.Views.Count; view++)
        {
            // A clear wipes what earlier views drew, so a view with a fully transparent background
            // leaves it standing.
            if (list.Views[view].Camera is { Background: { A: > 0 } colour })
            {
                Rlgl.ClearColor(colour.R, colour.G, colour.B, 255);
                Rlgl.ClearScreenBuffers();
            }
            // The place in the batches carries over from view to view. They must be sorted by
            // view: one with a lower number than the present view would stop this loop for good.
            for (; next < picture.Batches.Length && picture.Batches[next].View == view; next++)
                Draw(picture, picture.Batches[next]);
            foreach (var pass in list.Views[view].Passes)
                passes.Apply(pass);
        }
        passes.End();
        // One kind is compiled per picture, which spreads the cost. It needs a picture with
        // batches, because Compile draws the first quad of the first buffer.
        if (picture.Batches.Length > 0 && ready < QuadShaders.Kinds.Count)
            Compile(QuadShaders.Kinds[ready++]);
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        textures.EndPicture();
    }

    public void Dispose()
    {
        textures.Dispose();
        reducible.Dispose();
        plain.Dispose();
        shaders.Dispose();
        passes.Dispose();
        foreach (var buffer in buffers.SelectMany(static list => list))
            buffer.Dispose();
        Rlgl.UnloadVertexBuffer(indices);
    }

    private static bool NeedsPasses(DrawList list)
    {
        foreach (var view in list.Views)
        {
            if (view.Passes.Count > 0)
                return true;
        }
        return false;
    }

    /// <summary>
    /// Splits the vertices over as many buffers as they need, four to a quad. Buffers are added
    /// when a picture outgrows its turn and are kept for later ones.
    /// </summary>
    private void Upload(Picture picture)
    {
        turn = (turn + 1) % Turns;
        var room = buffers[turn];
        var vertices = picture.Vertices;
        for (var i = 0; vertices.Length > 0; i++)
        {
            if (i == room.Count)
                room.Add(new QuadBuffer(indices));
            var part = Math.Min(vertices.Length, Picture.QuadsInBuffer * 4);
            room[i].Fill(vertices[..part]);
            vertices = vertices[part..];
        }
    }

    private void Draw(Picture picture, in Batch batch)
    {
        var kind = QuadShaders.KindFor(batch);
        var shader = shaders[kind];
        shader.Use();
        if (batch.Round is var (centre, half, reach) && reach != default)
        {
            shader.Set("round", new Vector4(centre, half.X, half.Y));
            shader.Set("reach", new Vector4(reach, 0, 0));
        }
        Bind(picture.Textures.Slice(batch.FirstTexture, batch.Textures), kind.Textures);
        // Quads are numbered through the whole picture; the division finds the buffer and the
        // remainder the place in it. Only one buffer is drawn from, so a batch must not reach
        // across two.
        buffers[turn][batch.FirstQuad / Picture.QuadsInBuffer].Draw(batch.FirstQuad % Picture.QuadsInBuffer, batch.Quads);
    }

    private void Bind(ReadOnlySpan<Texture?> shown, int slots)
    {
        for (var slot = 0; slot < slots; slot++)
        {
            Rlgl.ActiveTextureSlot(slot);
            // Slots without a texture get an empty one: every fourth (3, 7, 11) the plain one, the
            // others the reducible one.
            Rlgl.EnableTexture(textures.IdOf((slot < shown.Length ? shown[slot] : null) ?? (slot % 4 == 3 ? plain : reducible)));
        }
    }

    /// <summary>Draws a quad beside the screen, so that the shader is ready before a window needs it.</summary>
    private void Compile(QuadShaders.Kind kind)
    {
        Rlgl.Viewport(-2, -2, 1, 1);
        shaders[kind].Use();
        Bind([], kind.Textures);
        buffers[turn][0].Draw(0, 1);
    }
}
