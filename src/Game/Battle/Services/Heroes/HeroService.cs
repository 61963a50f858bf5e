using Vexa.Game.Battle.Rules;

namespace Vexa.Game.Battle.Services;

/// <summary>Knows the hero of this battle: where he is, what he can do, and all that the player has given him.</summary>
public sealed partial class HeroService : ServiceBase
{
    private Vector2 heroPosition;

    public HeroService() => GameEventMgr.Instance.AddEventListener(BattleEvent.OnTimeLineEvent, OnTimeLineEvent);

    public int heroEntity { get; set; } = -1;

    public Vector2 HeroPosition
    {
        get => heroPosition;
        set
        {
            HasChangePosition |= value != heroPosition;
            heroPosition = value;
        }
    }

    /// <summary>He has moved since the last frame.</summary>
    public bool HasChangePosition { get; set; }

    /// <summary>Where he looks.</summary>
    public Vector2 HeroDirection { get; set; } = MathCommonFunction.up2;

    /// <summary>The player aims himself, so blows go where the hero looks.</summary>
    public bool IsAiming { get; set; }

    /// <summary>Towards the nearest enemy, or where he looks.</summary>
    public Vector2 LockedDirection { get; set; } = MathCommonFunction.up2;

    public bool IsMoving { get; set; }

    public Attrs HeroAttributes { get; private set; } = null!;

    /// <summary>What is defended, in defence mode.</summary>
    public Attrs? DefenceAttributes { get; private set; }

    public Node? HeroSceneObject { get; set; }

    public Node? DefenceSceneObject { get; set; }

    /// <summary>The weapon's own display.</summary>
    public Node? Weapon { get; set; }

    public bool IsLive => HeroAttributes.IsLive;

    /// <summary>Battle time until which he can start no other skill.</summary>
    public float skillGCD { get; set; }

    /// <summary>Skills whose clips are playing, the last one in front.</summary>
    public List<int> allDoingAnimSkillHistory { get; } = [];

    private static GameBattleManager Battle => GameBattleManager.Instance;

    private static ServiceCenter Services => Battle.SceService;

    private static Tables Rows => TableManager.Instance.Config;

    public override void OnDestroy()
    {
        GameEventMgr.Instance.RemoveEventListener(BattleEvent.OnTimeLineEvent, OnTimeLineEvent);
        SetFootStepSound(false);
    }
}
