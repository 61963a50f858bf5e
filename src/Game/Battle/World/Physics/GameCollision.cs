namespace Vexa.Game.Battle;

/// <summary>
/// The battle's table of collision layers. How two layers meet is worked out at the first question and then holds
/// for the battle, so all of it has to be said before.
/// </summary>
public sealed class GameCollision
{
    private const int Places = 1 << 16;

    private readonly List<CollisionLayer> _layers = [];
    private readonly Dictionary<string, CollisionLayer> _layersDic = [];
    private readonly bool?[] triggers;
    private readonly bool?[] collisions;
    private readonly int layerCount;

    /// <summary>When the last body was removed whose entity ends in these bits. No contact is remembered for so long that two living entities share a place.</summary>
    private readonly int[] removals = new int[Places];

    public GameCollision(params string[] names)
    {
        layerCount = names.Length;
        triggers = new bool?[layerCount * layerCount];
        collisions = new bool?[layerCount * layerCount];
        foreach (var name in names)
            GetCollisionLayerByName(name);
        Instance = this;
    }

    public static GameCollision? Instance { get; private set; }

    /// <summary>Counts removals, so that a contact noted before one can be told from a later one.</summary>
    internal int Now { get; private set; }

    public static CollisionLayer? GetCollisionLayer(string name) => Instance?.GetCollisionLayerByName(name);

    /// <summary>The battle is over, and its table with it.</summary>
    internal static void End() => Instance = null;

    /// <summary>Whether bodies of the two layers pass through each other and still touch.</summary>
    public static bool CheckTrigger(int index1, int index2) =>
        Instance is { } table && table.Ask(table.triggers, static layer => layer.Triggers, index1, index2);

    /// <summary>Whether bodies of the two layers push each other.</summary>
    public static bool CheckCollision(int index1, int index2) =>
        Instance is { } table && table.Ask(table.collisions, static layer => layer.Collisions, index1, index2);

    /// <summary>Tells both layers of a contact when one of them wants to know.</summary>
    public static void HandleEvent(int entity1, int entity2, int index1, int index2, in ContactInfo contact)
    {
        if (Instance is not { } table)
            return;
        var (layer1, layer2) = (table._layers[index1], table._layers[index2]);
        if (((layer1.Events | layer2.Events) & (layer1.LayerMask | layer2.LayerMask)) == 0)
            return;
        layer1.InvokeEvent(entity1, entity2, layer2, contact);
        layer2.InvokeEvent(entity2, entity1, layer1, contact);
    }

    /// <summary>Starts a new frame of contacts.</summary>
    public static void DecreEvent()
    {
        if (Instance is not { } table)
            return;
        foreach (var layer in table._layers)
            layer.Turn();
    }

    /// <summary>Tells of the contacts that the frame before had and this one has not.</summary>
    public static void HandleExitEvent()
    {
        foreach (var layer in Instance?._layers ?? [])
            layer.TellExits();
    }

    /// <summary>Forgets an entity's contacts without telling anybody.</summary>
    public static void RemoveEntity(int entity) => Instance?.Remove(entity);

    /// <summary>The layer of that name, made when it is new.</summary>
    public CollisionLayer GetCollisionLayerByName(string name)
    {
        if (_layersDic.TryGetValue(name, out var known))
            return known;
        var layer = new CollisionLayer(this, name, _layers.Count);
        _layers.Add(layer);
        _layersDic.Add(name, layer);
        return layer;
    }

    public int GetLayerIndexByName(string name) => GetCollisionLayerByName(name).LayerIndex;

    public CollisionLayer GetLayerByIndex(int index) => _layers[index];

    /// <summary>For each layer the masks of all that it touches, in one way or the other.</summary>
    internal int[] MeetsOfAll()
    {
        var meets = new int[layerCount];
        for (var one = 0; one < layerCount; one++)
        {
            for (var other = 0; other < layerCount; other++)
            {
                if (CheckTrigger(one, other) || CheckCollision(one, other))
                    meets[one] |= 1 << other;
            }
        }
        return meets;
    }

    internal bool IsValid(in EventRefrence contact, int noted) =>
        noted >= RemovalOf(contact.EntityA) && noted >= RemovalOf(contact.EntityB);

    private ref int RemovalOf(int entity) => ref removals[entity & (Places - 1)];

    private void Remove(int entity) => RemovalOf(entity) = ++Now;

    private bool Ask(bool?[] answers, Func<CollisionLayer, int> masks, int index1, int index2)
    {
        var (layer1, layer2) = (_layers[index1], _layers[index2]);
        return answers[index1 * layerCount + index2] ??= ((masks(layer1) & layer2.LayerMask) | (masks(layer2) & layer1.LayerMask)) != 0;
    }
}
