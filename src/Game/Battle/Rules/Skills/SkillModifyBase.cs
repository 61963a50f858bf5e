namespace Vexa.Game.Battle.Rules;

/// <summary>Changes one property of some skills for the rest of the battle.</summary>
public abstract class SkillModifyBase : IMemory
{
    private SkillModifyType type;
    private int[] targets = [];

    protected static Tables Rows => TableManager.Instance.Config;

    public void OnInit(SkillModify modify, int[] targets)
    {
        (type, this.targets) = (modify.Type, targets);
        ReadRow(modify.ID);
    }

    public bool IsInTarget(int targetID) => Array.IndexOf(targets, targetID) >= 0;

    public SkillModifyType GetModType() => type;

    /// <summary>Changes a number: cooldown, damage or charges.</summary>
    public virtual void Modify(ref float value) { }

    /// <summary>Changes a list of effects.</summary>
    public virtual void Modify(List<EffetInfo> effects) { }

    public void Clear() => targets = [];

    protected abstract void ReadRow(int id);
}
