/*
 * Runs a picture through full-screen effects before it reaches the screen. Begin directs drawing
 * to one of two sheets, textures that can be drawn into; Apply draws that sheet through an effect
 * into the other and swaps their roles; End copies the last result to the screen. While passes are
 * at work, front is the sheet that holds the picture so far and also the one that takes further
 * drawing.
 */
using System.Numerics;
using Raylib_cs;
using Vexa.Engine.Drawing;

namespace Vexa.Engine.Hosts;

/// <summary>Draws off the screen while cameras have passes, and applies these to what has been drawn so far.</summary>
internal sealed unsafe class PassPainter : IDisposable
{
    private readonly Dictionary<string, GpuShader?> shaders = [];
    private readonly uint triangle = Rlgl.LoadVertexArray();
    private readonly (uint Buffer, uint Picture)[] sheets = new (uint, uint)[2];
    private int width;
    private int height;
    private int front;
    private bool isOffScreen;

    /// <summary>Starts a picture; one that needs passes goes to a sheet of its own first.</summary>
    public void Begin(bool needsPasses, int screenWidth, int screenHeight)
    {
        isOffScreen = needsPasses;
        if (!needsPasses)
            return;
        if ((width, height) != (screenWidth, screenHeight))
            MakeSheets(screenWidth, screenHeight);
        Rlgl.EnableFramebuffer(sheets[front].Buffer);
    }

    public void Apply(CameraPass pass)
    {
        if (ShaderOf(pass.Effect) is not { } shader)
            return;
        // A shader cannot reliably read the texture it is drawing into, hence the second sheet. It
        // stays bound after the swap below, so later drawing lands on top of the result.
        Rlgl.EnableFramebuffer(sheets[1 - front].Buffer);
        shader.Use();
        // The cast comes before the division, so 1920 by 1080 gives about 1.78 and not 1.
        shader.Set("_Aspect", new Vector4((float)width / height));
        foreach (var (name, value) in pass.Values)
            shader.Set(name, value);
        DrawSheet();
        front = 1 - front;
    }

    /// <summary>Brings the finished picture onto the screen.</summary>
    public void End()
    {
        if (!isOffScreen)
            return;
        Rlgl.DisableFramebuffer();
        ShaderOf("Copy")!.Use();
        DrawSheet();
    }

    public void Dispose()
    {
        FreeSheets();
        foreach (var shader in shaders.Values)
            shader?.Dispose();
        Rlgl.UnloadVertexArray(triangle);
    }

    private void DrawSheet()
    {
        // With blending on, transparent parts of the sheet would let the target's old content
        // through.
        Rlgl.DisableColorBlend();
        Rlgl.ActiveTextureSlot(0);
        Rlgl.EnableTexture(sheets[front].Picture);
        Rlgl.EnableVertexArray(triangle);
        // No vertex data is attached to this array; the vertex shader has to make the three
        // corners from their numbers.
        Rlgl.DrawVertexArray(0, 3);
        Rlgl.DisableVertexArray();
        Rlgl.EnableColorBlend();
    }

    private GpuShader? ShaderOf(string effect)
    {
        // A failed load is kept as null too, so a missing effect isn't looked for again with each
        // picture.
        if (!shaders.TryGetValue(effect, out var shader))
            shaders.Add(effect, shader = GpuShader.Load("Pass.vert", effect + ".frag"));
        return shader;
    }

    private void MakeSheets(int newWidth, int newHeight)
    {
        FreeSheets();
        (width, height) = (newWidth, newHeight);
        for (var i = 0; i < sheets.Length; i++)
        {
            var picture = Rlgl.LoadTexture(null, width, height, PixelFormat.UncompressedR8G8B8A8, 1);
            Rlgl.TextureParameters(picture, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_CLAMP);
            Rlgl.TextureParameters(picture, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_CLAMP);
            Rlgl.TextureParameters(picture, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
            Rlgl.TextureParameters(picture, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
            var buffer = Rlgl.LoadFramebuffer();
            Rlgl.FramebufferAttach(buffer, picture, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
            sheets[i] = (buffer, picture);
        }
    }

    private void FreeSheets()
    {
        foreach (var (buffer, picture) in sheets)
        {
            // Zero means that this sheet has not been made yet, as before the first MakeSheets.
            if (buffer == 0)
                continue;
            Rlgl.UnloadFramebuffer(buffer);
            Rlgl.UnloadTexture(picture);
        }
    }
}
