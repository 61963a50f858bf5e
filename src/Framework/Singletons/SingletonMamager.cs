using Vexa.Engine;

namespace Vexa.Framework;

/// <summary>Knows all plain singletons and the nodes of all scene singletons, and can end them together.</summary>
public static class SingletonMamager
{
    private const string RootName = "VexaAOTMgr";

    private static readonly List<SingletonInterface> Singletons = [];
    private static readonly Dictionary<string, Node> Nodes = [];
    private static Node? _root;

    /// <summary>The lasting node above all scene singletons.</summary>
    public static Node Root
    {
        get
        {
            if (_root.Exists())
                return _root;
            _root = FindOrAdd(RootName);
            _root.SurvivesSceneChange = true;
            return _root;
        }
    }

    public static void Retain(SingletonInterface singleton) => Singletons.Add(singleton);

    public static void Retain(Node node) => Nodes.TryAdd(node.Name, node);

    public static void Release(SingletonInterface singleton) => Singletons.Remove(singleton);

    /// <summary>Destroys a node that is registered under its name; leaves any other alone.</summary>
    public static void Release(Node node)
    {
        if (!Nodes.TryGetValue(node.Name, out var known) || !ReferenceEquals(known, node))
            return;
        Nodes.Remove(node.Name);
        node.Destroy();
    }

    /// <summary>The node registered under a name.</summary>
    public static Node? Find(string name) => Nodes.GetValueOrDefault(name).OrNone();

    public static bool ContainsKey(string name) => Nodes.ContainsKey(name);

    public static SingletonInterface? GetSingleton(string name) => Singletons.Find(singleton => singleton.ToString() == name);

    /// <summary>Ends all singletons: each plain one is released once, in the order of their making.</summary>
    public static void Release()
    {
        foreach (var node in Nodes.Values)
            node.Destroy();
        Nodes.Clear();
        foreach (var singleton in Singletons.ToArray())
            singleton.Release();
        Singletons.Clear();
    }

    /// <summary>Ends everything and starts the game from its first scene.</summary>
    public static void ReStart() => GameRun.Restart();

    internal static Node FindOrAdd(string name)
    {
        var found = GameRun.Scene.Find(name);
        return found.Exists() ? found : GameRun.Scene.Add(name);
    }
}
