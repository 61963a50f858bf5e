namespace Vexa.Game.Battle.Rules;

/// <summary>Changes buffs at the moment they are given.</summary>
public abstract class BuffModifyBase
{
    private int[] targets = [];

    public int id { get; private set; }

    public virtual void OnInit(int _id, int[] targets)
    {
        id = _id;
        this.targets = targets;
    }

    /// <summary>Whether it is for the buff of that row.</summary>
    public bool IsInTarget(int targetID) => Array.IndexOf(targets, targetID) >= 0;

    /// <summary>Changes the buff's seconds and its effects.</summary>
    public abstract void Modify(ref float value, ref EffetInfo[] effects);
}
