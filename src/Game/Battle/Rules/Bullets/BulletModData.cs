/*
 * Gathers the changes to one row's bullets, one call of Penetrate for each. Extra effects are
 * appended, while any other figure keeps its value unless the new config sets one, so the order of
 * calls matters. BulletAttr reads the outcome and falls back to the row where a figure is still
 * unset.
 */
namespace Vexa.Game.Battle.Rules;

/// <summary>What the run has changed so far on all bullets of one row. Zero and empty mean unchanged.</summary>
public sealed class BulletModData
{
    public EffetInfo[] modExtraHitEffects { get; private set; } = [];
    public EffetInfo[] modExtraDestroyEffects { get; private set; } = [];
    public Resource? Res { get; private set; }
    public float Scale { get; private set; }
    public CollisionShape Shape { get; private set; }
    public CollisionType CollisionType { get; private set; }
    public BulletRefType RefType { get; private set; }
    public EffetInfo[] HitEffects { get; private set; } = [];
    public float DamageRatio { get; private set; }
    public float Speed { get; private set; }
    public int[] Skills { get; private set; } = [];
    public float MaxDistance { get; private set; }
    public int MaxEffectTimes { get; private set; }
    public int Reflect { get; private set; }
    public float RotateSpeed { get; private set; }
    public float EffectInterval { get; private set; }
    public float MaxDuration { get; private set; }
    public BulletMoveType bulletMoveType { get; private set; }
    public float[] moveParams { get; private set; } = [];

    /// <summary>Takes in one more change: extra effects add up, of everything else the last one counts.</summary>
    public void Penetrate(EffectModifyBulletCfg config)
    {
        // Appending has no check for duplicates: the same config taken in twice gives its extra
        // effects twice.
        modExtraHitEffects = [.. modExtraHitEffects, .. config.ExtraHitEffects];
        modExtraDestroyEffects = [.. modExtraDestroyEffects, .. config.ExtraDestroyEffects];
        Res = config.Res ?? Res;
        Shape = config.Shape != 0 ? config.Shape : Shape;
        Scale = config.Scale != 0 ? config.Scale : Scale;
        CollisionType = config.CollisionType != 0 ? config.CollisionType : CollisionType;
        RefType = config.RefType != 0 ? config.RefType : RefType;
        // Any count but 0 is taken, since one below 0 lifts the limit.
        MaxEffectTimes = config.MaxEffectTimes != 0 ? config.MaxEffectTimes : MaxEffectTimes;
        Skills = config.Skills.Length > 0 ? config.Skills : Skills;
        HitEffects = config.HitEffects.Length > 0 ? config.HitEffects : HitEffects;
        // From here on only figures above 0 count: a Speed of 8 stays 8 after a config with 0 or
        // -2, and becomes 5 after one with 5, even though that is slower.
        Speed = config.Speed > 0 ? config.Speed : Speed;
        MaxDistance = config.MaxDistance > 0 ? config.MaxDistance : MaxDistance;
        DamageRatio = config.DamageRatio > 0 ? config.DamageRatio : DamageRatio;
        EffectInterval = config.EffectInterval > 0 ? config.EffectInterval : EffectInterval;
        Reflect = config.Reflect > 0 ? config.Reflect : Reflect;
        MaxDuration = config.MaxDuration > 0 ? config.MaxDuration : MaxDuration;
        RotateSpeed = config.RotateSpeed > 0 ? config.RotateSpeed : RotateSpeed;
        // Parameters come only along with a type, and then even when empty, so none are left over
        // from an earlier type.
        if (config.MoveType != BulletMoveType.NONE)
            (bulletMoveType, moveParams) = (config.MoveType, config.MoveParams);
    }
}
