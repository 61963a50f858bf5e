/*
 * Switches images between one shared grey material and none. InitManager has to run before SetGray
 * can grey anything: until then, and after RecoverManager, the field is null and a grey image gets
 * no material, just like a coloured one.
 */
using CManager;
using Vexa.Engine.Drawing;
using Vexa.Engine.UI;

namespace Vexa.Game.Actors;

/// <summary>Takes the colour out of pictures.</summary>
public sealed class GrayManager : Singleton<GrayManager>
{
    private const string Look = "Grey";

    private Material? grayMaterial;

    public override void InitManager()
    {
        base.InitManager();
        ReSetGrayManager();
        grayMaterial = ShaderManager.Instance.GetShader(Look);
    }

    public override void RecoverManager()
    {
        base.RecoverManager();
        ReSetGrayManager();
    }

    /// <summary>From now on grey pictures look like all others.</summary>
    public void ReSetGrayManager() => grayMaterial = null;

    public void SetGray(Image? image, bool isGray)
    {
        if (image.Exists())
            image.Material = isGray ? grayMaterial : null;
    }
}
