namespace Vexa.Game.Battle.Rules;

/// <summary>Marks what a skill carries and hands to its effects.</summary>
public interface SkillParamsInterface;

/// <summary>Other looks for a skill and its bullets, as a monster's row gives them.</summary>
public sealed class SkillReplaceParams : SkillParamsInterface
{
    public SkillReplaceEffect[]? SkillReplaceArr { get; set; }

    public float bulletScale { get; set; } = 1;

    /// <summary>The first replacement of that kind, or none.</summary>
    public string? Find(SkillReplaceType kind)
    {
        foreach (var entry in SkillReplaceArr ?? [])
        {
            if (entry.Type == kind)
                return entry.Value;
        }
        return null;
    }
}
