namespace Vexa.Game.Battle.Rules;

/// <summary>Puts a buff on a unit.</summary>
[Effect(EffectType.BUFF)]
public sealed class BuffShow : BaseShow
{
    public override void OnInit()
    {
        Exit();
        var row = Rows.InEffectBuff.Get(Id);
        TryGetExtDuration(out var more, 0);
        var duration = row.Duration + more;
        // Without numbers of its own, it has found the creator's already.
        if (configParmas is not null && GetUserParmas(out EffectParmas.ExtDurationInfo longer))
            duration += longer.duration;
        TryGetValue2(out var chance, 1);
        if (MathCommonFunction.General.Share() > chance)
            return;
        var target = new EffectParmas.TargetInfo(Caster, parent);
        if (!row.IsSelf && !GetUserParmas(out target))
            return;
        Battle.AddBuff(row, duration, Caster, ownerEntity, target.target, parent, damagePercentage, row.IsSelf ? ConnectParmas(target) : userParams);
    }
}

/// <summary>Takes stacks of a buff off its target; its row is the buff's.</summary>
[Effect(EffectType.REMOVE_BUFF)]
public sealed class RemoveBuffShow : BaseShow
{
    private const int All = 1000;

    public override void OnInit()
    {
        Exit();
        TryGetValue(out var count, All);
        if (!GetUserParmas(out EffectParmas.TargetInfo hit) || Battle.StacksOf(hit.target, Id) is not { } stacks)
            return;
        foreach (var buff in stacks.Take((int)count).ToArray())
            buff.OnExit();
    }
}
