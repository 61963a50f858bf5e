using Vexa.Engine.Entities;
using Vexa.Game.Battle.Rules;

namespace Vexa.Game.Battle;

/// <summary>What makes an entity a unit that can act and be hit.</summary>
public struct CasterComponent : IAutoReset, IFront
{
    public Attrs? attributes;
    public int parent = -1;

    /// <summary>Battle seconds that it stays after its end.</summary>
    public float destroyTime;
    public CharacterCamp camp;

    /// <summary>Effects that move it, so that it cannot steer.</summary>
    public int carriers;

    /// <summary>Acts without a body, for what a dead unit leaves behind.</summary>
    public bool isVirtual;

    /// <summary>The stacks of each buff that it has or had, by the buff's row.</summary>
    public Dictionary<int, List<Buff>>? buffs;

    /// <summary>How many buffs it has now.</summary>
    public int buffCount;

    public CasterComponent() { }

    public readonly bool IsLive => attributes is not null && attributes.IsLive;

    readonly object? IFront.Behind => isVirtual ? null : attributes;

    public void AutoReset()
    {
        var done = attributes;
        buffs?.Clear();
        this = new CasterComponent { buffs = buffs };
        done?.Release();
    }
}
