using Vexa.Engine;
using Vexa.Engine.Drawing;

namespace Vexa.Studio;

/// <summary>Base of the scenes that show a control: a template, and a few lines that bring it to life.</summary>
internal abstract class ControlScene : IGalleryScene
{
    public abstract string Name { get; }

    /// <summary>The template in the folder "Gallery".</summary>
    protected abstract string Template { get; }

    public void Build(Scene scene)
    {
        scene.Add("Interface camera").Add<Camera>().IsForInterface = true;
        Start(Baked.Find<Template>($"Gallery/{Template}").Make(scene));
    }

    protected abstract void Start(Node top);

    /// <summary>A component of a node that the scene's template must have.</summary>
    protected static T Part<T>(Node top, string path) where T : Component =>
        (top.Find(path) ?? throw new ArgumentException($"{top} has no node '{path}'.")).Get<T>()
        ?? throw new ArgumentException($"'{path}' has no {typeof(T).Name}.");
}
