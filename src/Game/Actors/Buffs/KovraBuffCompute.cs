using CManager;
using static Common.ANIMTION_TYPE;
using static Vexa.Game.Actors.KovraStructManager;

namespace Vexa.Game.Actors;

/// <summary>What one running buff does to its bearer. Every buff shows effects and may change an attribute; some kinds do more.</summary>
public class KovraBuffCompute : KovraBase
{
    private readonly List<int> effectCatchList = [];

    /// <summary>By how much the attribute is changed for as long as the buff lasts.</summary>
    public int currChangeValue { get; private set; }

    /// <summary>What the row writes in brackets.</summary>
    protected string[] Param { get; private set; } = [];

    protected BuffInfo BuffInfo { get; private set; } = null!;
    protected KovraPlayerControl Player { get; private set; } = null!;

    private BuffCfg Row => BuffInfo.buffCfg!;

    private ATTR_TYPE Attribute => (ATTR_TYPE)Row.AttributeSubtype;

    /// <summary>An attribute that stays changed, unlike health, which goes up and down.</summary>
    private bool ChangesForGood => Attribute is >= ATTR_TYPE.LIMIT_HP and < ATTR_TYPE.MAX;

    /// <summary>The buff begins.</summary>
    public virtual void InitManager(KovraManager rpg, BuffInfo buffInfo, KovraPlayerControl player, string[] param)
    {
        InitManager(rpg);
        (BuffInfo, Player, Param) = (buffInfo, player, param);
        effectCatchList.Add(Show(Row.BuffStartEffectName));
        effectCatchList.Add(Show(Row.BuffLoopEffectName));
        InitComputeAttr();
    }

    /// <summary>The buff takes effect.</summary>
    public virtual void GenBuffInfo()
    {
        if (!IsActivity)
            return;
        ComputeAttr();
        effectCatchList.Add(Show(Row.BuffHitEffectName));
    }

    /// <summary>The buff ends.</summary>
    public override void RecoverManager()
    {
        base.RecoverManager();
        Show(Row.BuffEndEffectName);
        effectCatchList.ForEach(Player.PlayerEffectControl.StopEffect);
        effectCatchList.Clear();
        RecoverComputeAttr();
    }

    public void InitComputeAttr()
    {
        if (!ChangesForGood)
            return;
        currChangeValue = Amount();
        HandOver(currChangeValue);
    }

    public void ComputeAttr()
    {
        if ((BUFF_TYPE)Row.BuffType is not (BUFF_TYPE.FIRE or BUFF_TYPE.ADD_HP) || ChangesForGood)
            return;
        if (Attribute == ATTR_TYPE.REAL_HP)
            HandOver(Amount());
        else
            OutLogManager.Instance.LogError("类型错误。buffInfo.buffCfg.attribute_subtype:" + Row.AttributeSubtype);
    }

    public void RecoverComputeAttr()
    {
        if (ChangesForGood)
            HandOver(-currChangeValue);
    }

    /// <summary>Plays an animation, and what the living do afterwards.</summary>
    protected void Play(Common.ANIMTION_TYPE animation)
    {
        if (!Player.PlayerAIControl.PlayerIsDeath)
            Player.Player2DAnimControl.Play(animation, BATTLE_IDLE);
    }

    private int Amount() => Row.AttributeValueIsPro < 1
        ? Row.AttributeValue : (int)(Row.AttributeValue / 100f * Player.PlayerAttrComputeControl.GetAttrValue(Attribute));

    /// <summary>The buffs that an actor starts with come before its formulas.</summary>
    private void HandOver(int amount) => Player.PlayerFormulaControl?.ComputeBuffAttr(Player, Attribute, amount);

    private int Show(string effect) => Player.ShowEffect(effect, Player.PlayerObjRoot);
}
