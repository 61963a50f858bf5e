namespace Vexa.Engine;

/// <summary>A tree of nodes outside any scene, to make instances from.</summary>
public sealed class Template(string path, Node top) : IAsset
{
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

    /// <summary>Makes an instance below a node; its creation hooks run inside this call.</summary>
    public Node Make(Node parent) => Top.Instance(parent, keepOrigin: true);

    /// <summary>Makes an instance on the top level of a scene.</summary>
    public Node Make(Scene scene) => Top.Instance(scene.RootNode, keepOrigin: true);
}
