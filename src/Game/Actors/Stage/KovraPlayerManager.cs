using CManager;
using CTools;
using static Vexa.Game.Actors.KovraStructManager;

namespace Vexa.Game.Actors;

/// <summary>Knows the actors of a stage by their uid, in the order in which they came.</summary>
public sealed class KovraPlayerManager : KovraBase
{
    public OrderedDictionary<int, KovraPlayerControl> AllPlayerDic { get; } = [];

    /// <summary>The player's own hero.</summary>
    public KovraPlayerControl? MainPlayer { get; private set; }

    /// <summary>Puts an actor whose record and nodes are there on the stage.</summary>
    public void Add(KovraPlayerControl actor)
    {
        AllPlayerDic.Add(actor.PlayerData.uid, actor);
        if (actor.PlayerData.character_type == CHARACTER_TYPE.MainPlayer)
            MainPlayer = actor;
        actor.InitManager(RPG);
    }

    public KovraPlayerControl? FindPlayerByUid(int uid) => AllPlayerDic.GetValueOrDefault(uid);

    public void RemovePlayerByCharacterUid(int uid)
    {
        OutLogManager.Instance.LogError("移除一个玩家,uid:" + uid);
        if (!AllPlayerDic.Remove(uid, out var actor))
            return;
        if (ReferenceEquals(actor, MainPlayer))
            MainPlayer = null;
        actor.RecoverManager();
        NotifyManager.Instance.Notify(EventEnum.E.KOV_REMOVE_PLAYER, RPG, uid);
    }

    /// <summary>The actors of the other side, or none at all; the dead ones only when asked for.</summary>
    public List<KovraPlayerControl>? GetAllEnemyList(KovraPlayerControl player, bool isRemove)
    {
        var enemies = AllPlayerDic.Values
            .Where(actor => actor.PlayerData.isA != player.PlayerData.isA && (isRemove || !actor.PlayerAIControl.PlayerIsDeath)).ToList();
        return enemies.Count > 0 ? enemies : null;
    }
}
