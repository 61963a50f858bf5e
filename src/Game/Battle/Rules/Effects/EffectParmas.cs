using GameConfig.Enum;

namespace Vexa.Game.Battle.Rules;

/// <summary>Marks what the creator of an effect or a bullet tells it; looked up by type.</summary>
public interface EffectParamsInterface;

/// <summary>The records that creators pass on.</summary>
public static class EffectParmas
{
    /// <summary>The bullet whose hit is the cause.</summary>
    public record struct BulletInfo(BulletAttr attributes, int entity, int id) : EffectParamsInterface;

    /// <summary>The skill that is the cause, and what it was given.</summary>
    public record struct SkillInfo(SkillType type, SkillParamsInterface? skillParams) : EffectParamsInterface;

    /// <summary>The first record of that type; a zeroed one and false when there is none.</summary>
    public static bool GetUserParmas<T>(EffectParamsInterface[]? param, out T t) where T : struct, EffectParamsInterface
    {
        foreach (var info in param ?? [])
        {
            if (info is not T found)
                continue;
            t = found;
            return true;
        }
        t = default;
        return false;
    }
}
