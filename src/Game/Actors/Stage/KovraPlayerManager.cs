using CManager;
using Common;
using CTools;
using static Common.CommonEnum;
using static Vexa.Game.Actors.KovraStructManager;
using HeroData = Vexa.Game.Actors.KovraStructManager.HeroData;

namespace Vexa.Game.Actors;

/// <summary>All actors of the stage.</summary>
public sealed class KovraPlayerManager : KovraBase
{
    /// <summary>Layers on which figures stand, by their side.</summary>
    public const int OwnSideLayer = 10, OtherSideLayer = 11;

    private readonly List<KovraPlayerControl> loading = [];

    /// <summary>The actors by their uid, in the order in which they came.</summary>
    public OrderedDictionary<int, KovraPlayerControl> AllPlayerDic { get; } = [];

    /// <summary>Those whose figure is still on its way.</summary>
    public IReadOnlyList<KovraPlayerControl> AllLoadingPlayerList => loading;

    /// <summary>The player's own hero; of several the last one.</summary>
    public KovraPlayerControl? MainPlayer { get; private set; }

    public Node? PlayerRoot { get; private set; }

    public override void InitManager(KovraManager rpg)
    {
        base.InitManager(rpg);
        PlayerRoot = new Node(nameof(PlayerRoot), rpg.RPGRoot);
    }

    public override void RecoverManager()
    {
        ClearAllPlayer();
        PlayerRoot.OrNone()?.Destroy();
        PlayerRoot = default;
        base.RecoverManager();
    }

    /// <summary>Lets a character enter as soon as its figure is there.</summary>
    public void InitPlayer(HeroData? hero)
    {
        if (hero is null)
        {
            OutLogManager.Instance.LogError("加载了一个空数据");
            GiveUp(null);
            return;
        }
        if (hero.heroAvatar is not [var body, ..] || TableManager.Instance.Config.InModelCfg.GetOrDefault(body) is not { } model || !RowEffects.IsSet(model.Path))
        {
            OutLogManager.Instance.LogError("modelConfig == null || modelConfig.path == -1 || modelConfig.path == 0");
            GiveUp(hero);
            return;
        }
        var player = new KovraPlayerControl { PlayerData = hero };
        var start = RPG.CurrResetIndex;
        loading.Add(player);
        KovAvatarManager.Instance.LoadAvatar(this, hero.heroAvatar, avatar => LoadCharacterCallBack(avatar, player, model, start));
    }

    /// <summary>Puts an actor whose record and nodes are there on the stage.</summary>
    public void Add(KovraPlayerControl player)
    {
        AllPlayerDic.Add(player.PlayerData.uid, player);
        if (player.PlayerData.character_type == CHARACTER_TYPE.MainPlayer)
            MainPlayer = player;
        player.InitManager(RPG);
    }

    public KovraPlayerControl? FindPlayerByUid(int uid) => AllPlayerDic.GetValueOrDefault(uid);

    public bool PlayerIsLoading(int uid) => loading.Exists(player => player.PlayerData.uid == uid);

    /// <summary>Takes an actor off the stage. One whose figure is still on its way does not come.</summary>
    public void RemovePlayerByCharacterUid(int uid)
    {
        OutLogManager.Instance.LogError("移除一个玩家,uid:" + uid);
        if (Forget(uid) is { } player)
        {
            player.RecoverManager();
            NotifyManager.Instance.Notify(EventEnum.E.KOV_REMOVE_PLAYER, RPG, uid);
        }
        else if (loading.Find(other => other.PlayerData.uid == uid) is { } coming)
        {
            loading.Remove(coming);
            GiveUp(coming.PlayerData);
        }
    }

    /// <summary>The same by the uid in the actor's record.</summary>
    public void RemovePlayerByPlayerUid(int uid) => RemovePlayerByCharacterUid(
        AllPlayerDic.FirstOrDefault(pair => pair.Value.PlayerData.uid == uid, new(PlayerIsLoading(uid) ? uid : -1, null!)).Key);

    public void ClearAllPlayer()
    {
        loading.Clear();
        foreach (var player in AllPlayerDic.Values.ToArray())
            player.RecoverManager();
        AllPlayerDic.Clear();
        MainPlayer = null;
    }

    /// <summary>The enemies of an actor in the order in which they came, without the dead unless they are asked for; nothing when there are none.</summary>
    public List<KovraPlayerControl>? GetAllEnemyList(KovraPlayerControl player, bool isRemove)
    {
        List<KovraPlayerControl> enemies =
        [
            .. AllPlayerDic.Values.Where(other => player.IsEnemyOf(other) && (isRemove || !other.PlayerAIControl.PlayerIsDeath)),
        ];
        return enemies.Count > 0 ? enemies : null;
    }

    private KovraPlayerControl? Forget(int uid)
    {
        if (AllPlayerDic.Remove(uid, out var player) && ReferenceEquals(MainPlayer, player))
            MainPlayer = null;
        return player;
    }

    private void LoadCharacterCallBack(Node? avatar, KovraPlayerControl player, ModelCfg model, int start)
    {
        if (start != RPG.CurrResetIndex || !loading.Remove(player))
        {
            KovAvatarManager.Instance.RemoveAvatar(ref avatar);
            return;
        }
        var hero = player.PlayerData;
        if (!avatar.Exists())
        {
            GiveUp(hero);
            return;
        }
        // Another player who has the number of one of the stage's own characters gives way.
        if (hero.character_type != CHARACTER_TYPE.PLAYER && FindPlayerByUid(hero.uid) is { PlayerData.character_type: CHARACTER_TYPE.PLAYER } guest)
        {
            Forget(hero.uid);
            guest.RecoverManager();
        }
        if (AllPlayerDic.ContainsKey(hero.uid))
        {
            OutLogManager.Instance.LogError("严重错误，角色初始化严重错误。重复的userid");
            KovAvatarManager.Instance.RemoveAvatar(ref avatar);
            return;
        }
        try
        {
            Enter(player, avatar, model);
        }
        catch (KeyNotFoundException error)
        {
            OutLogManager.Instance.LogError(error.Message);
            Forget(hero.uid);
            GiveUp(hero);
            return;
        }
        NotifyManager.Instance.Notify(EventEnum.E.KOVRA_LOAD_CHARACTER_ONE_FINISH, RPG, player);
        if (IsActivity && MainPlayer is not null && RPG.PlayerInitManager.PreHeroList.TrueForAll(id => id == 0 || AllPlayerDic.ContainsKey(id)))
            RPG.LoadRPGFinish();
    }

    private void Enter(KovraPlayerControl player, Node avatar, ModelCfg model)
    {
        var hero = player.PlayerData;
        player.PlayerModelRoot = avatar;
        player.PlayerObjRoot = new Node(hero.uid.ToString()) { Layer = hero.isA ? OwnSideLayer : OtherSideLayer };
        CommonFun.SetSceneObjectParent(PlayerRoot, player.PlayerObjRoot, show: true);
        CommonFun.SetSceneObjectParent(player.PlayerObjRoot, avatar, show: true);
        player.PlayerObjRoot.Add<RuntimePlayerOrderLayerToY>();
        Add(player);
        player.PlayerNavControl.SetRootPos(hero.station.pos);
        player.PlayerNavControl.SetRootLocalScale(model.Scale);
        var body = player.PlayerObjRoot.GetOrAdd<Box>();
        if (hero.character_type == CHARACTER_TYPE.TOWER)
            return;
        // Shots are aimed at the middle of a figure.
        body.Offset = player.PlayerObjRoot.ToLocal(player.PlayerModelControl.GetModelPointPos(ModelPoint.Center));
        if (AllPlayerDic.Values.FirstOrDefault(player.IsEnemyOf) is { } enemy)
            player.PlayerNavControl.PlayerLookAtPos(enemy.Place);
    }

    /// <summary>Somebody does not enter. A start that waits for him ends, since it could never finish; anybody else counts as removed.</summary>
    private void GiveUp(HeroData? hero)
    {
        if (RPG.RPGIsLoading && (hero is null || RPG.PlayerInitManager.PreHeroList.Contains(hero.uid)))
            RPG.StopRPG();
        else if (hero is not null)
            NotifyManager.Instance.Notify(EventEnum.E.KOV_REMOVE_PLAYER, RPG, hero.uid);
    }
}
