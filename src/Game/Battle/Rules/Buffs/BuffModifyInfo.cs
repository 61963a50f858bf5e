namespace Vexa.Game.Battle.Rules;

/// <summary>The change that a row describes.</summary>
public sealed class BuffModifyInfo : BuffModifyBase
{
    private EffectModifyBuffCfg config = new();

    /// <summary>The effects changed last, and what became of them: the same buff is given again and again.</summary>
    private (EffetInfo[]? Old, EffetInfo[] New) last;

    public override void OnInit(int _id, int[] targets)
    {
        base.OnInit(_id, targets);
        config = TableManager.Instance.Config.InEffectModifyBuff.Get(_id);
    }

    public override void Modify(ref float value, ref EffetInfo[] effects)
    {
        value += config.Duration;
        if (last.Old != effects)
            last = (effects, config.EffectsIsReplace ? config.Effects : [.. config.Effects, .. effects]);
        effects = last.New;
    }
}
