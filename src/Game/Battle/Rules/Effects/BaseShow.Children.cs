namespace Vexa.Game.Battle.Rules;

public abstract partial class BaseShow
{
    /// <summary>Sets effects going on behalf of this one, with what it was told itself.</summary>
    protected void CreateEffects(EffetInfo[] effects) => CreateEffects(effects, Caster, ownerEntity, parent, damagePercentage, userParams ?? []);

    protected static void CreateEffects(
        EffetInfo[] effects, int caster, int owner, int parent, float ratio, params EffectParamsInterface[] told) =>
        Battle.CreateEffects(effects, caster, owner, parent, ratio, told);
}
