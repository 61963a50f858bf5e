using System.Runtime.InteropServices;

namespace Vexa.Game.Battle;

/// <summary>Hears that a contact began or goes on.</summary>
public delegate void ContactListener(int entity, int other, string otherLayer, in ContactInfo contact);

/// <summary>Hears that a contact has ended.</summary>
public delegate void ExitListener(int entity, int other, string otherLayer);

/// <summary>Which other layers the bodies of this one touch, how, and who hears of it.</summary>
public sealed class CollisionLayer
{
    /// <summary>Contacts that a crowded battle has at once, so that none makes room in the middle of it.</summary>
    private const int Room = 2000;

    private readonly GameCollision table;
    private ContactListener? collisionStayEvents;
    private ContactListener? collisionEnterEvents;
    private ExitListener? collisionExitEvents;

    /// <summary>Masks of the layers that its listeners care for.</summary>
    private int heard = ~0;
    private Dictionary<EventRefrence, int> refrences = new(Room);
    private Dictionary<EventRefrence, int> cached = new(Room);

    internal CollisionLayer(GameCollision table, string name, int index)
    {
        this.table = table;
        LayerName = name;
        LayerIndex = index;
    }

    public int LayerIndex { get; }

    public string LayerName { get; }

    public int LayerMask => 1 << LayerIndex;

    /// <summary>Masks of the layers that this one passes through and still touches.</summary>
    public int Triggers { get; private set; }

    /// <summary>Masks of the layers that this one pushes.</summary>
    public int Collisions { get; private set; }

    /// <summary>Masks of the layers whose contacts are told.</summary>
    public int Events { get; private set; }

    public CollisionLayer SetTrigger(string name)
    {
        Triggers |= MaskOf(name);
        return this;
    }

    public CollisionLayer SetCollision(string name)
    {
        Collisions |= MaskOf(name);
        return this;
    }

    public CollisionLayer RemoveCollision(string name)
    {
        Collisions ^= MaskOf(name);
        return this;
    }

    public CollisionLayer AddEventLayer(string name)
    {
        Events |= MaskOf(name);
        return this;
    }

    /// <summary>Its listeners care for contacts with that layer alone; nothing is noted of others.</summary>
    public CollisionLayer HearOnly(string name)
    {
        heard = MaskOf(name);
        return this;
    }

    public CollisionLayer RemoveEventLayer(string name)
    {
        Events ^= MaskOf(name);
        return this;
    }

    public CollisionLayer RemoveAllEvent()
    {
        Events = 0;
        collisionStayEvents = collisionEnterEvents = null;
        collisionExitEvents = null;
        return this;
    }

    public CollisionLayer AddEnterEventListener(ContactListener listener)
    {
        collisionEnterEvents += listener;
        return this;
    }

    public CollisionLayer AddStayEventListener(ContactListener listener)
    {
        collisionStayEvents += listener;
        return this;
    }

    public CollisionLayer AddExitEventListener(ExitListener listener)
    {
        collisionExitEvents += listener;
        return this;
    }

    /// <summary>Notes a contact, and tells the listeners whether it is new.</summary>
    internal void InvokeEvent(int entity, int other, CollisionLayer otherLayer, in ContactInfo contact)
    {
        if ((heard & otherLayer.LayerMask) == 0 || (collisionEnterEvents is null && collisionStayEvents is null && collisionExitEvents is null))
            return;
        var key = new EventRefrence(entity, other, otherLayer.LayerIndex);
        ref var noted = ref CollectionsMarshal.GetValueRefOrAddDefault(refrences, key, out var isNoted);
        var isOld = (isNoted && table.IsValid(key, noted)) || (cached.TryGetValue(key, out var before) && table.IsValid(key, before));
        noted = table.Now;
        var listeners = isOld ? collisionStayEvents : collisionEnterEvents;
        try
        {
            listeners?.Invoke(entity, other, otherLayer.LayerName, contact);
        }
        catch (Exception error)
        {
            EngineLog.Exception(error);
        }
    }

    /// <summary>Starts a frame: what touched until now is what touched before.</summary>
    internal void Turn()
    {
        (refrences, cached) = (cached, refrences);
        refrences.Clear();
    }

    internal void TellExits()
    {
        if (collisionExitEvents is null)
            return;
        foreach (var (key, noted) in cached)
        {
            if (!table.IsValid(key, noted) || refrences.ContainsKey(key))
                continue;
            try
            {
                collisionExitEvents(key.EntityA, key.EntityB, table.GetLayerByIndex(key.Layer).LayerName);
            }
            catch (Exception error)
            {
                EngineLog.Exception(error);
            }
        }
    }

    private int MaskOf(string name) => table.GetCollisionLayerByName(name).LayerMask;
}
