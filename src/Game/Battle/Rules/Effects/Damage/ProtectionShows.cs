namespace Vexa.Game.Battle.Rules;

/// <summary>Raises a flag of its caster for as long as it lasts; of several the last one lowers it.</summary>
public abstract class FlagShow(int flag) : BaseShow
{
    protected bool IsRaised => Battle.AttributesOf(Caster)?.GetValue<bool>(flag) == true;

    private Attr<bool>? Flag => Battle.AttributesOf(Caster)?.GetAttribute<bool>(flag);

    public override void OnInit() => Flag?.AddFormular(Raise).UpdateValue();

    public override void OnExit() => Flag?.RemoveFormular(Raise).UpdateValue();

    private static void Raise(bool baseValue, ref bool value) => value = true;
}

/// <summary>Takes no damage.</summary>
[Effect(EffectType.GOD_LOVE)]
public sealed class EffectGodLove() : FlagShow(AttrType.GOD_LOVE);

/// <summary>Keeps a last hit point.</summary>
[Effect(EffectType.NO_DIE)]
public sealed class EffectNoDie() : FlagShow(AttrType.NO_DIE);

/// <summary>Nothing holds or turns him.</summary>
[Effect(EffectType.IMMUNE_CTRL)]
public sealed class ImmuneCtrlShow() : FlagShow(AttrType.IMMUNE_CTRL);

/// <summary>Cannot be seen or hurt.</summary>
[Effect(EffectType.IN_VISIBLE)]
public sealed class EffectInVisible() : FlagShow(AttrType.IN_VISIBLE)
{
    public override void OnInit()
    {
        base.OnInit();
        Battle.SetVisable(false, Caster);
    }

    public override void OnExit()
    {
        base.OnExit();
        Battle.SetVisable(!IsRaised, Caster);
    }
}
