namespace Vexa.Game.Battle.Services;

/// <summary>Owns the battle's services and takes them through its life, always in the same order; systems get them from here.</summary>
public sealed partial class ServiceCenter : IServiceProvider
{
    private readonly List<ServiceBase> datas = [];

    /// <summary>Takes the interrupted battle's record, or a new one from what the player has.</summary>
    public ServiceCenter() : this(AttributeBridgeManager.Instance.GetAllOutSideAttributeInfo(false)) { }

    public ServiceCenter(OutSideAttributeInfo record)
    {
        OutSideAttributeInfo = record;
        GameEventMgr.Instance.AddEventListener(BattleEvent.OnTimeLineEvent, OnTimeLineEvent);
        GameEventMgr.Instance.AddEventListener(CommonGameEvent.OnGameStart, OnGameStart);
    }

    /// <summary>All that the battle was given, and what it saves.</summary>
    public OutSideAttributeInfo OutSideAttributeInfo { get; private set; }

    /// <summary>A new player's first one.</summary>
    public bool IsFirstBattle => OutSideAttributeInfo.EchoInfo is { Type: WarType.AreaChapter, Index: 0 };

    public MapService MapService { get; private set; } = null!;
    public GlobalService GlobalService { get; private set; } = null!;
    public CameraService CameraService { get; private set; } = null!;
    public SkillGroupService SkillGroupService { get; private set; } = null!;
    public MagicCardService MagicCardService { get; private set; } = null!;
    public HeroService HeroService { get; private set; } = null!;
    public MonsterService MonsterService { get; private set; } = null!;
    public SkillService SkillService { get; private set; } = null!;
    public EffectService EffectService { get; private set; } = null!;
    public BulletService BulletService { get; private set; } = null!;
    public TextService TextService { get; private set; } = null!;
    public StatisticsService StatisticsService { get; private set; } = null!;
    public TaskService TaskService { get; private set; } = null!;
    public BattleShopService BattleShopService { get; private set; } = null!;

    /// <summary>Why they could not start: an event tells nobody.</summary>
    public Exception? Failure { get; private set; }

    /// <summary>Makes the services. Every later step goes through them in this order.</summary>
    public void InitService()
    {
        MapService = AddService<MapService>();
        GlobalService = AddService<GlobalService>();
        CameraService = AddService<CameraService>();
        SkillGroupService = AddService<SkillGroupService>();
        MagicCardService = AddService<MagicCardService>();
        HeroService = AddService<HeroService>();
        MonsterService = AddService<MonsterService>();
        SkillService = AddService<SkillService>();
        EffectService = AddService<EffectService>();
        BulletService = AddService<BulletService>();
        TextService = AddService<TextService>();
        StatisticsService = AddService<StatisticsService>();
        TaskService = AddService<TaskService>();
        BattleShopService = AddService<BattleShopService>();
    }

    public T AddService<T>() where T : ServiceBase, new()
    {
        var service = new T();
        datas.Add(service);
        return service;
    }

    public T? GetService<T>() where T : ServiceBase => datas.OfType<T>().FirstOrDefault();

    object? IServiceProvider.GetService(Type serviceType) => datas.Find(serviceType.IsInstanceOfType);

    public void InitData()
    {
        foreach (var service in datas)
            service.OnInit();
        Load();
    }

    /// <summary>Files the state of all services in the record, and the record in the player's archive.</summary>
    public void Save()
    {
        OutSideAttributeInfo.userData ??= [];
        foreach (var service in datas)
        {
            if (service.OnSave() is { Length: > 0 } text)
                OutSideAttributeInfo.userData[service.GetType().Name] = text;
        }
        OutSideAttributeInfo.Save();
    }

    /// <summary>Whoever closes the game as the last enemy falls has what that one has lost, need not beat him again, and has won even if he does not go on.</summary>
    public void SaveVictory()
    {
        if (GameState.IsOver || !Victory.IsEarned)
            return;
        if (!GameState.IsWon)
            GameEventMgr.Instance.Send(BattleEvent.OnPassLevel);
        GameBattleManager.Instance.TakeTreasure();
        OutSideAttributeInfo.Victory = Settle(isPass: true, isQuit: false);
        Save();
    }

    /// <summary>Whoever closes the game while his hero lies there finds him so, unless he has won. All else goes on from where it was saved last.</summary>
    public void SaveFallen(bool isFallen)
    {
        var defeat = OutSideAttributeInfo.Defeat = isFallen && !Victory.IsSure ? Settle(isPass: false, isQuit: false) : null;
        Amend(saved => saved.Defeat = defeat);
    }

    /// <summary>What the player has paid for or taken from his bag is gone there, so it stays with his hero.</summary>
    /// <param name="exp">What it was worth, if it brought experience.</param>
    public void SaveBelongings(float exp = 0) =>
        Amend(saved => saved.userData![nameof(HeroService)] = HeroService.AddBelongings(saved.userData[nameof(HeroService)], exp));

    /// <summary>Gear that he has picked up is his, as gold out of a box is, and lies there no more wherever the fight goes on.</summary>
    public void SaveTaken(int item) =>
        Amend(saved => saved.userData![nameof(MapService)] = MapService.Without(saved.userData[nameof(MapService)], item));

    /// <summary>What he has paid for here is forgotten if the game is closed before the next save. Then he gets his coins back.</summary>
    public void SavePrice(int coins) => Amend(saved => saved.PaidSince += coins);

    /// <summary>Takes in what the player has changed about his hero during the battle.</summary>
    public void RefreshAllOutSideAttributeInfo()
    {
        // How the battle began stays, and whether he lies there or had won it before the game was closed.
        var before = OutSideAttributeInfo;
        var now = OutSideAttributeInfo = AttributeBridgeManager.Instance.GetAllOutSideAttributeInfo(true);
        (now.FightId, now.LastHp, now.activeMagicCard, now.Defeat, now.Victory) = (before.FightId, before.LastHp, before.activeMagicCard, before.Defeat, before.Victory);
    }

    public void Destroy()
    {
        GameEventMgr.Instance.RemoveEventListener(BattleEvent.OnTimeLineEvent, OnTimeLineEvent);
        GameEventMgr.Instance.RemoveEventListener(CommonGameEvent.OnGameStart, OnGameStart);
        foreach (var service in datas)
            Guarded.Call(service.OnDestroy);
        datas.Clear();
    }

    private static void Amend(Action<OutSideAttributeInfo> change)
    {
        if (OutSideAttributeInfo.Load() is not { userData: not null } saved)
            return;
        change(saved);
        saved.Save();
    }

    private void Load()
    {
        if (OutSideAttributeInfo.userData is not { } saved)
        {
            foreach (var service in datas)
                service.OnNew();
            return;
        }
        foreach (var service in datas)
        {
            if (saved.TryGetValue(service.GetType().Name, out var text))
                service.OnLoad(text);
        }
        if (OutSideAttributeInfo.PaidSince is not (> 0 and var coins))
            return;
        GameDataManager.Instance.AddProp((int)PropDefine.BattleCoin, coins, PropQuality.White, ChangeReason.InBattleSettlement);
        OutSideAttributeInfo.PaidSince = 0;
        OutSideAttributeInfo.Save();
    }

    private void OnGameStart()
    {
        try
        {
            foreach (var service in datas)
                service.OnStart();
            Save();
        }
        catch (Exception error)
        {
            Failure = error;
            throw;
        }
    }

    private void OnTimeLineEvent(TimeLineEvent what, object about)
    {
        if (what == TimeLineEvent.DtSave)
            Save();
    }
}
