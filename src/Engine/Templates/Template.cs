using Vexa.Engine.Drawing;

namespace Vexa.Engine;

/// <summary>A tree of nodes outside any scene, to make instances from.</summary>
public sealed class Template(string path, Node top) : IAsset
{
    private Texture[]? pictures;

    /// <summary>The path by which the game asks for it.</summary>
    public string Path { get; } = path;

    /// <summary>The authored tree itself; change it only before the first instance.</summary>
    public Node Top { get; } = top;

    /// <summary>Gets ready to make components of these classes: whoever is the first to do so waits for it.</summary>
    public static void Prepare(IEnumerable<Type> components)
    {
        foreach (var component in components)
            StateCopier.For(component);
    }

    /// <summary>Has workers decode the pictures that an instance shows at first; none when they are there.</summary>
    public Task? PreparePictures()
    {
        List<Task>? coming = null;
        foreach (var picture in pictures ??= [.. PicturesBelow(Top).Distinct()])
        {
            if (picture.Expect() is { } work)
                (coming ??= []).Add(work);
        }
        return coming is null ? null : Task.WhenAll(coming);
    }

    /// <summary>Makes an instance below a node; its creation hooks run inside this call.</summary>
    public Node Make(Node parent) => Top.Instance(parent, keepOrigin: true);

    /// <summary>Makes an instance on the top level of a scene.</summary>
    public Node Make(Scene scene) => Top.Instance(scene.RootNode, keepOrigin: true);

    private static IEnumerable<Texture> PicturesBelow(Node node) =>
        node.Components.Where(static component => component.On).SelectMany(static component => component.Drawable?.Textures ?? [])
            .Concat(node.Children.Where(static child => child.Active).SelectMany(PicturesBelow));
}
