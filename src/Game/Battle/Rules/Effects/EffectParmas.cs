namespace Vexa.Game.Battle.Rules;

/// <summary>Marks what the creator of an effect or a bullet tells it; looked up by type.</summary>
public interface EffectParamsInterface;

/// <summary>The records that creators pass on.</summary>
public static class EffectParmas
{
    /// <summary>Whom it acts upon, and who caused it.</summary>
    public record struct TargetInfo(int target, int source) : EffectParamsInterface;

    /// <summary>Where it happened.</summary>
    public record struct TransformInfo(Vector2 position) : EffectParamsInterface;

    /// <summary>Where two bodies touched, and the layer of the other one.</summary>
    public record struct HitInfo(Vector2 position, string layer) : EffectParamsInterface;

    /// <summary>Seconds that it lasts longer.</summary>
    public record struct ExtDurationInfo(float duration) : EffectParamsInterface;

    /// <summary>A heal, as a share of the most health and as an amount.</summary>
    public record struct CureInfo(float precent, float value) : EffectParamsInterface;

    /// <summary>The bullet whose hit is the cause.</summary>
    public record struct BulletInfo(BulletAttr attributes, int entity, int id) : EffectParamsInterface;

    /// <summary>The skill that is the cause, and what it was given.</summary>
    public record struct SkillInfo(SkillType type, SkillParamsInterface? skillParams) : EffectParamsInterface;

    /// <summary>A number in place of the configured one.</summary>
    public record struct ValueInfo(float value) : EffectParamsInterface;

    /// <summary>Waves that had come when it was used, in a battle that goes on.</summary>
    public record struct WavesInfo(int waves) : EffectParamsInterface;

    /// <summary>The level of the outside skill or card behind it, and the skill of this run whose condition was met.</summary>
    public record struct LevelInfo(int level, int card = 0, int skill = 0) : EffectParamsInterface;

    /// <summary>The piece of equipment that was picked up.</summary>
    public record struct RandomEquipGetInfo(EquipmentGetParam? equpmentGet) : EffectParamsInterface;

    /// <summary>One hit, as conditions see it.</summary>
    public record struct DamageDonditionInfo(
        float value, DamageType type, int targetEntity, float targetHp, float targetMaxHp, int casterEntity, int bulletId,
        Vector2 pos, MonsterType monsterType) : EffectParamsInterface
    {
        /// <summary>Something that is about one unit and no hit.</summary>
        public static DamageDonditionInfo Of(int unit) => new() { targetEntity = unit, casterEntity = unit };
    }

    public record struct TeleportInfo(Vector2 position) : EffectParamsInterface;

    /// <summary>Where a push comes from, and how strong it is against others.</summary>
    public record struct StrikeInfo(Vector2 casterPosition, int collisionLevel) : EffectParamsInterface;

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
