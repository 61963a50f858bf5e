namespace Vexa.Game.Battle.Rules;

/// <summary>Holds once enough of its kind has happened, and then counts anew.</summary>
public abstract class CountingCondition : EffectConditionBase
{
    private int count;
    private int needed;

    public override bool IsTrigger() => count >= needed;

    public override void OnTrack(object? data, int targetEntity)
    {
        base.OnTrack(data, targetEntity);
        count += data as int? ?? 1;
    }

    public override void OnTriiger()
    {
        count = 0;
        base.OnTriiger();
    }

    protected sealed override void OnInit(int id) => (count, needed) = (0, NeededBy(id));

    protected abstract int NeededBy(int id);
}

/// <summary>So many fallen monsters.</summary>
[Condition(EffectConditionType.KILLS)]
public sealed class EffectCondKills : CountingCondition
{
    protected override int NeededBy(int id) => Rows.InEffectCondKills.Get(id).Count;
}

/// <summary>So many fallen elites and bosses.</summary>
[Condition(EffectConditionType.SPECIAL_KILLS)]
public sealed class EffectCondSpecialKills : CountingCondition
{
    protected override int NeededBy(int id) => Rows.InEffectCondSpecialKills.Get(id).Count;
}

/// <summary>So many returns to life.</summary>
[Condition(EffectConditionType.REVIVE)]
public sealed class EffectCondRevive : CountingCondition
{
    protected override int NeededBy(int id) => Rows.InEffectCondRevive.Get(id).Times;
}

/// <summary>So many strokes of the weapon.</summary>
[Condition(EffectConditionType.WEAPON_ATTACK)]
public sealed class EffectCondWeaponAttack : CountingCondition
{
    protected override int NeededBy(int id) => Rows.InEffectCondWeaponAttack.Get(id).Times;
}
