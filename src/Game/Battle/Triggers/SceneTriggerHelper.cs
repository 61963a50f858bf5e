using System.Globalization;

namespace Vexa.Game.Battle;

/// <summary>A place on a map that tells when the hero walks in: a chest, a gate, somebody to talk to.</summary>
public sealed class SceneTriggerHelper : Component
{
    private const int Success = 1;

    [NotCopied] private readonly HashSet<Box> visitors = [];
    [NotCopied] private TriggerBox? box;
    [NotCopied] private bool isDeaf;
    [NotCopied] private int currTriggerCount;

    /// <summary>By which a level opens it.</summary>
    [Setting] public int id { get; set; }

    [Setting] public TriggerType triggerType { get; set; }

    /// <summary>What both say depends on the type.</summary>
    [Setting] public string param { get; set; } = "";
    [Setting] public string param2 { get; set; } = "";

    [Setting] public List<ChatInfo> chatParam { get; set; } = [];

    [Setting] public GenWaveMonsterData WaveMonsterCreateData { get; set; } = new();

    /// <summary>From here to what the screen shows about it.</summary>
    [Setting] public Vector3 offsetPos { get; set; }

    /// <summary>How often it works; 0 or less is without end.</summary>
    [Setting] public int maxTriggerCount { get; set; } = -1;

    /// <summary>Only a visit with success counts.</summary>
    [Setting] public bool needWaitSuccess { get; set; }

    /// <summary>Seconds after it appeared in which it stays deaf.</summary>
    [Setting] public float safeTime { get; set; }

    /// <summary>The level goes on after it.</summary>
    [Setting] public bool backMainProcedure { get; set; }

    /// <summary>It goes away when it is used up.</summary>
    [Setting] public bool isLimitHide { get; set; }

    /// <summary>Seconds that collecting takes.</summary>
    [Setting] public float collectTime { get; set; } = 2;

    /// <summary>It has worked as often as it may.</summary>
    public bool IsUsedUp => maxTriggerCount > 0 && currTriggerCount >= maxTriggerCount;

    public int GetCurrTriggerCount() => currTriggerCount;

    /// <summary>Makes it as good as new.</summary>
    public void Reset()
    {
        currTriggerCount = 0;
        Play("born");
    }

    /// <summary>What happens when a body walks in; without one, the level itself sets it off.</summary>
    public void Enter(Box? body)
    {
        var entity = -1;
        if (body.Exists() && !Concerns(body, out entity))
            return;
        if (body.Exists())
            visitors.Add(body);
        if (isDeaf || IsUsedUp)
            return;
        if (maxTriggerCount > 0 && !needWaitSuccess)
            currTriggerCount++;
        GameEventMgr.Instance.Send(BattleEvent.OnSceneTiggerEnter, this, entity);
        if (!IsUsedUp || needWaitSuccess)
            return;
        if (box.Exists())
            box.On = false;
        if (isLimitHide)
            Node.Active = false;
    }

    /// <summary>It has gone, also for whoever still stands there.</summary>
    public void SayGoodbye()
    {
        foreach (var body in visitors.ToArray())
            Leave(body);
    }

    protected override void OnCreated()
    {
        box = Get<TriggerBox>();
        if (!box.Exists())
            return;
        box.Entered += Enter;
        box.Left += Leave;
    }

    /// <summary>Whoever stood at its old place may not stand at its new one.</summary>
    protected override void OnShown()
    {
        visitors.Clear();
        isDeaf = safeTime > 0;
        if (isDeaf)
            After(safeTime, BeginToHear);
        GameEventMgr.Instance.AddEventListener(BattleEvent.OnSceneTiggerFeedBack, Hear);
    }

    protected override void OnHidden() =>
        GameEventMgr.Instance.RemoveEventListener(BattleEvent.OnSceneTiggerFeedBack, Hear);

    /// <summary>Whoever stands there already need not leave and come back.</summary>
    private void BeginToHear()
    {
        isDeaf = false;
        foreach (var body in visitors.Where(static body => body.Exists()).ToArray())
            Enter(body);
    }

    private void Leave(Box body)
    {
        if (visitors.Remove(body) && !isDeaf)
            GameEventMgr.Instance.Send(BattleEvent.OnSceneTiggerOut, this);
    }

    private void Hear(SceneTriggerHelper trigger, int state)
    {
        if (!ReferenceEquals(trigger, this) || state != Success)
            return;
        if (maxTriggerCount > 0 && needWaitSuccess)
            currTriggerCount++;
        if (triggerType == TriggerType.Collect)
            Play("success");
    }

    /// <summary>Units of the battle lie below a node that is called by their entity: monsters matter to one type, the hero to all others.</summary>
    private bool Concerns(Box body, out int entity)
    {
        entity = -1;
        var unit = body.Node.Parent;
        if (body.Node.Layer == Node.UnseenLayer)
            return false;
        if (!unit.Exists() || !int.TryParse(unit.Name, NumberStyles.None, CultureInfo.InvariantCulture, out var number))
            return true;
        entity = number;
        return GameBattleManager.Instance.EcsCache.PlayerCache.Has(number) != (triggerType == TriggerType.TowerTeleportMonsterKill);
    }

    private void Play(string state)
    {
        var animator = Node.GetBelow<Animator>();
        if (animator.Exists())
            animator.Play(state);
    }
}
