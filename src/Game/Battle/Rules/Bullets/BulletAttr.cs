/*
 * Holds one bullet's running counters beside its row and works out its effective figures at each
 * read. For most figures a value set in modData wins over the row, while zero, empty or NONE falls
 * back to it. Display, hit animation and scale look first at the replacements of the skill in
 * userParams. No result is stored, so a change to modData shows at the next read.
 */
using System.Globalization;

namespace Vexa.Game.Battle.Rules;

/// <summary>
/// One bullet's counters, and its figures as its row, the changes of this run and the skill that fired it make them.
/// </summary>
public struct BulletAttr
{
    /// <summary>
    /// Speed at this moment: set to Speed times the caster's factor when that factor changes, and
    /// raised by acceleration and by each bounce.
    /// </summary>
    public float moveSpeed;
    public int reflectTimes;
    public float druation;
    public int effectTimes;
    public float distance;
    public Vector2 size;
    public ContentBorder border;
    public Vector2 position;
    public float scale;
    public Vector2 direction;
    public Vector2 targetPosition;

    /// <summary>Seconds until a bullet that stays on its target hits again.</summary>
    public float effectInterval;

    /// <summary>Such a hit has happened: the wait starts anew.</summary>
    public bool restriction;

    public int splitTimes;
    public BulletCfg Config;
    public EffectParamsInterface[]? userParams;
    public BulletModData? modData;

    /// <summary>Its display. A row with several draws one at each read.</summary>
    public readonly Resource Res
    {
        get
        {
            // The skill behind the parent bullet is asked before the bullet's own; either one
            // outranks modData and the row.
            if ((FromParent(SkillReplaceType.SCOND_BULLET_CAST) ?? Own(SkillReplaceType.BULLET_CAST)) is { } other)
                return new Resource(ResourceType.TEMPLATE, other);
            if (modData?.Res is { } changed)
                return changed;
            return Config.RandomRes.Length == 0 ? Config.Res : MathCommonFunction.RandArrayElement(Config.RandomRes);
        }
    }

    /// <summary>
    /// A replacement comes as text and must be a whole number, or the parse throws.
    /// </summary>
    public readonly int HitEffectAnim =>
        (FromParent(SkillReplaceType.SCOND_BULLET_HIT) ?? Own(SkillReplaceType.BULLET_HIT)) is { } other
            ? int.Parse(other, CultureInfo.InvariantCulture) : Config.HitEffectAnim;

    /// <summary>
    /// A replacing skill's bulletScale counts even at 0, whereas modData's scale must be above 0 to
    /// win over the row.
    /// </summary>
    public readonly float Scale => ReplacementsIn(userParams) is { } skill ? skill.bulletScale : Over(modData?.Scale, Config.Scale);

    public readonly EffetInfo[] HitEffects => modData is { HitEffects.Length: > 0 } mod ? mod.HitEffects : Config.HitEffects;

    public readonly EffetInfo[] TargetHitEffects => Config.TargetHitEffect;

    public readonly EffetInfo[] ExtraHitEffects => modData?.modExtraHitEffects ?? [];

    public readonly EffetInfo[] ExtraDestroyEffects => modData?.modExtraDestroyEffects ?? [];

    /// <summary>
    /// Changed skills go in front of the row's instead of replacing them, as HitEffects do: [7]
    /// over a row with [3] gives [7, 3], in a new array at each read.
    /// </summary>
    public readonly int[] Skills => modData is { Skills.Length: > 0 } mod ? [.. mod.Skills, .. Config.Skills] : Config.Skills;

    public readonly float Speed => Over(modData?.Speed, Config.Speed);

    public readonly float DamageRatio => Over(modData?.DamageRatio, Config.DamageRatio);

    public readonly float MaxDistance => Over(modData?.MaxDistance, Config.MaxDistance);

    /// <summary>
    /// Tests for not 0 instead of above 0, because a negative count means no limit in
    /// CheckEffectTimes and has to get through.
    /// </summary>
    public readonly int MaxEffectTimes => modData is { MaxEffectTimes: not 0 } mod ? mod.MaxEffectTimes : Config.MaxEffectTimes;

    public readonly int Reflect => modData is { Reflect: > 0 } mod ? mod.Reflect : Config.Reflect;

    public readonly float RotateSpeed => Over(modData?.RotateSpeed, Config.RotateSpeed);

    public readonly float EffectInterval => Over(modData?.EffectInterval, Config.EffectInterval);

    public readonly float MaxDuration => Over(modData?.MaxDuration, Config.MaxDuration);

    public readonly BulletMoveType bulletMoveType => HasOwnWay ? modData!.bulletMoveType : Config.MoveType;

    public readonly float[] MoveParams => HasOwnWay ? modData!.moveParams : Config.MoveParams;

    public readonly CollisionShape Shape => modData is { Shape: not CollisionShape.NONE } mod ? mod.Shape : Config.Shape;

    public readonly CollisionType CollisionType => modData is { CollisionType: not CollisionType.NONE } mod ? mod.CollisionType : Config.CollisionType;

    public readonly BulletRefType RefType => modData is { RefType: not BulletRefType.NONE } mod ? mod.RefType : Config.RefType;

    /// <summary>It stops enemies' bullets or bounces off them; to most they are air.</summary>
    public readonly bool MindsBullets => Config.BlockBullet || (RefType & BulletRefType.MONSTER) != 0;

    /// <summary>
    /// Decides for type and parameters of the flight together, so that a type is never read with
    /// the other source's parameters.
    /// </summary>
    private readonly bool HasOwnWay => modData is { bulletMoveType: not BulletMoveType.NONE };

    /// <summary>
    /// Without modData the first argument is null and fails the test just as 0 does: (null, 8) and
    /// (0, 8) give 8, (5, 8) gives 5.
    /// </summary>
    private static float Over(float? changed, float row) => changed is { } value and > 0 ? value : row;

    /// <summary>
    /// Null when the infos hold no skill or its parameters are of another type; callers then go on
    /// to their next source.
    /// </summary>
    private static SkillReplaceParams? ReplacementsIn(EffectParamsInterface[]? infos) =>
        EffectParmas.GetUserParmas(infos, out EffectParmas.SkillInfo skill) ? skill.skillParams as SkillReplaceParams : null;

    private readonly string? Own(SkillReplaceType kind) => ReplacementsIn(userParams)?.Find(kind);

    /// <summary>What the skill behind the bullet that caused this one replaces.</summary>
    private readonly string? FromParent(SkillReplaceType kind) =>
        EffectParmas.GetUserParmas(userParams, out EffectParmas.BulletInfo parent)
            ? ReplacementsIn(parent.attributes.userParams)?.Find(kind) : null;
}
