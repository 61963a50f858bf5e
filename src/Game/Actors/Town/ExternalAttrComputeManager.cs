using CManager;
using static Vexa.Game.Actors.KovraStructManager;

namespace Vexa.Game.Actors;

/// <summary>The attributes that an actor brings along from outside the stage: all of them, and so far none above 0.</summary>
public sealed class ExternalAttrComputeManager : Singleton<ExternalAttrComputeManager>
{
    public Dictionary<ATTR_TYPE, int> ComputeAllAttr() => Enum.GetValues<ATTR_TYPE>().ToDictionary(static type => type, static _ => 0);
}
