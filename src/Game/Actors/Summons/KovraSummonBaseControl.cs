namespace Vexa.Game.Actors;

/// <summary>Something that a skill has put into the world, with a node of its own.</summary>
public abstract class KovraSummonBaseControl : KovraBase
{
    private readonly List<int> allSummonEffecCatchList = [];
    private Node? summonTarget;
    private KovraPlayerControl? targetPlayer;

    protected KovraPlayerControl Player { get; private set; } = null!;
    protected BattleSkillCfg Skill { get; private set; } = null!;
    protected BattleSkillShowCfg Show { get; private set; } = null!;
    protected BattleSkillBulletCfg? Bullet { get; private set; }

    /// <summary>Whom it is for; none once he has left the stage.</summary>
    protected KovraPlayerControl? Target => targetPlayer is { IsActivity: true } ? targetPlayer : null;

    protected Vector2 TargetPos { get; private set; }

    /// <summary>Where the target stands, or what was aimed at without one.</summary>
    protected Vector2 TargetPoint => Target?.Place ?? TargetPos;

    /// <summary>Called while the node is still switched off.</summary>
    public virtual void Init(KovraPlayerControl player, Node summonTarget, BattleSkillCfg skillCfg, BattleSkillShowCfg showCfg,
        BattleSkillBulletCfg? bulletCfg, KovraPlayerControl? targetPlayer, Vector2 targetPos)
    {
        (Player, this.summonTarget, this.targetPlayer) = (player, summonTarget, targetPlayer);
        (Skill, Show, Bullet, TargetPos) = (skillCfg, showCfg, bulletCfg, targetPos);
    }

    public Node? GetSummonTarget() => summonTarget;

    /// <summary>It has done its work.</summary>
    public void OnFinish()
    {
        if (IsActivity)
            Player.PlayerSummonControl.RemoveSummon(this);
    }

    public override void RecoverManager()
    {
        base.RecoverManager();
        allSummonEffecCatchList.ForEach(Player.PlayerEffectControl.StopEffect);
        allSummonEffecCatchList.Clear();
        summonTarget = null;
    }

    /// <summary>Shows an effect that ends with this.</summary>
    protected void ShowEffect(string name, Node? parent, Vector2 place = default, float turn = 0) =>
        allSummonEffecCatchList.Add(Player.ShowEffect(name, parent, place, new Vector3(0, 0, turn)));
}
