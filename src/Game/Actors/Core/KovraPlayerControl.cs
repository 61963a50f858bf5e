using static Vexa.Game.Actors.KovraStructManager;
using HeroData = Vexa.Game.Actors.KovraStructManager.HeroData;

namespace Vexa.Game.Actors;

/// <summary>
/// A character on the stage: its record, its rows, its nodes and thirteen controls, each of which looks after one thing. The
/// actor itself decides nothing.
/// </summary>
public sealed class KovraPlayerControl : KovraBase
{
    public JobCfg? HeroCfg { get; private set; }
    public MonsterCfg? MonsterCfg { get; private set; }
    public ModelCfg? ModelCfg { get; private set; }

    /// <summary>Set by whoever makes the actor, as are the two nodes.</summary>
    public HeroData PlayerData { get; set; } = null!;

    /// <summary>The figure.</summary>
    public Node? PlayerModelRoot { get; set; }

    /// <summary>The node that stands on the ground; the figure hangs below it.</summary>
    public Node PlayerObjRoot { get; set; } = null!;

    /// <summary>Where the actor stands.</summary>
    public Vector2 Place => PlayerObjRoot.Position.AsVector2();

    /// <summary>Figures look left by themselves.</summary>
    public bool LooksRight => PlayerObjRoot.IsMirrored;

    public KovraPlayerAIControl PlayerAIControl { get; set; } = null!;
    public KovraPlayer2DAnimControl Player2DAnimControl { get; set; } = null!;
    public KovraPlayerAttrControl PlayerAttrComputeControl { get; set; } = null!;
    public KovraPlayerEffectControl PlayerEffectControl { get; set; } = null!;
    public KovraPlayerNavControl PlayerNavControl { get; set; } = null!;
    public KovraPlayerStateControl PlayerStateControl { get; set; } = null!;
    public KovraPlayerSkillControl PlayerSkillControl { get; set; } = null!;
    public KovraPlayerSummonControl PlayerSummonControl { get; set; } = null!;
    public KovarPlayerModelControl PlayerModelControl { get; set; } = null!;
    public KovraPlayerPassiveSkillControl PlayerPassiveSkillControl { get; set; } = null!;
    public KovraPlayerBuffControl PlayerBuffControl { get; set; } = null!;
    public KovraPlayerFormulaControl PlayerFormulaControl { get; set; } = null!;
    public KovraPlayerUserActionControl PlayerUserActionControl { get; set; } = null!;

    /// <summary>Makes the controls, once. A missing row leaves nothing behind and is thrown on.</summary>
    public override void InitManager(KovraManager rpg)
    {
        if (IsActivity)
            return;
        base.InitManager(rpg);
        try
        {
            ReadRows(TableManager.Instance.Config);
        }
        catch (KeyNotFoundException)
        {
            RecoverManager();
            throw;
        }
        (PlayerAIControl = new()).InitManager(rpg, this);
        (Player2DAnimControl = new()).InitManager(rpg, this);
        (PlayerAttrComputeControl = new()).InitManager(rpg, this);
        (PlayerEffectControl = new()).InitManager(rpg, this);
        (PlayerNavControl = new()).InitManager(rpg, this);
        (PlayerStateControl = new()).InitManager(rpg, this);
        (PlayerSkillControl = new()).InitManager(rpg, this);
        (PlayerSummonControl = new()).InitManager(rpg, this);
        (PlayerModelControl = new()).InitManager(rpg, this);
        (PlayerPassiveSkillControl = new()).InitManager(rpg, this);
        (PlayerBuffControl = new()).InitManager(rpg, this);
        (PlayerFormulaControl = new()).InitManager(rpg, this);
        (PlayerUserActionControl = new()).InitManager(rpg, this);
    }

    /// <summary>Takes the character off the stage for good: whoever comes back is a new actor. Orders to this one do nothing any more.</summary>
    public override void RecoverManager()
    {
        if (!IsActivity)
            return;
        EngineLog.Error("回收一个角色");
        KovraPlayerSubControl?[] controls =
        [
            PlayerAIControl, Player2DAnimControl, PlayerAttrComputeControl, PlayerBuffControl, PlayerEffectControl, PlayerNavControl,
            PlayerStateControl, PlayerSkillControl, PlayerSummonControl, PlayerModelControl, PlayerPassiveSkillControl,
            PlayerFormulaControl, PlayerUserActionControl,
        ];
        foreach (var control in controls)
            control?.RecoverManager();
        var model = PlayerModelRoot;
        KovAvatarManager.Instance.RemoveAvatar(ref model);
        PlayerModelRoot = model;
        PlayerObjRoot.OrNone()?.Destroy();
        base.RecoverManager();
    }

    public bool IsEnemyOf(KovraPlayerControl other) => PlayerData.isA != other.PlayerData.isA;

    public float DistanceTo(KovraPlayerControl other) => Vector2.Distance(Place, other.Place);

    private void ReadRows(Tables tables)
    {
        switch (PlayerData.character_type)
        {
            case CHARACTER_TYPE.MainPlayer or CHARACTER_TYPE.PLAYER or CHARACTER_TYPE.TOWER:
                HeroCfg = tables.TbJob[PlayerData.configId];
                ModelCfg = tables.InModelCfg[HeroCfg.DefModelId];
                break;
            case CHARACTER_TYPE.MONSTER or CHARACTER_TYPE.PET:
                MonsterCfg = tables.InMonster[PlayerData.configId];
                ModelCfg = tables.InModelCfg[MonsterCfg.ModelId];
                break;
        }
    }
}
