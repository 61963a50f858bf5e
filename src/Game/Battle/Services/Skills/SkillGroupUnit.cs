namespace Vexa.Game.Battle.Services;

/// <summary>A skill of this run, with all its levels: offered, held or out of reach.</summary>
public sealed class SkillGroupUnit
{
    /// <summary>The level that the hero has, from 0.</summary>
    public int Index { get; set; }

    /// <summary>The level that he gets next.</summary>
    public int Next { get; set; }

    public int GroupID { get; set; }

    /// <summary>The hero has it.</summary>
    public bool IsStore { get; set; }

    /// <summary>He had it at some time.</summary>
    public bool IsLearn { get; set; }

    /// <summary>It is not offered any more.</summary>
    public bool IsDirty { get; set; }

    public int ShowTimes { get; set; }

    public int PickTimes { get; set; }

    /// <summary>One of this run's pools names it.</summary>
    public bool IsInRule { get; set; }

    /// <summary>How likely it is offered, for each level; none leaves it to its row.</summary>
    public int[]? Weight { get; set; }

    /// <summary>Groups that it rules out.</summary>
    public int[]? Repels { get; set; }

    public SkillGroupCfg Config() => TableManager.Instance.Config.InSkillGroup.Get(GroupID);

    public int GetSkillID() => Config().Group[Index];

    public SkillCfg GetSkillCfg() => TableManager.Instance.Config.InSkill.Get(GetSkillID());

    public bool HasCondition() => Config() is { RemoveID.Length: > 0 } or { RequireID.Length: > 0 };

    /// <summary>Whether that skill counts as this one.</summary>
    public bool HasSkill(int id) => Config().Group.Contains(id) || Config().Statisics.Contains(id);
}
