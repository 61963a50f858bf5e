namespace Vexa.Game.Player;

/// <summary>Which gem sits where. Each place on the body has four sockets of its own, whatever is worn there.</summary>
[Module(6)]
public sealed class EquipmentGemModule : ModuleBase<EquipGemData>
{
    private const int SocketsAPlace = 4;

    /// <summary>The sockets of a place on the body.</summary>
    public static IEnumerable<int> SocketsOf(BackpackType place) => Enumerable.Range((int)place * 100 + 1, SocketsAPlace);

    /// <summary>Puts a gem into a socket, and takes out what was there; false when it already sits somewhere.</summary>
    public bool AddGemToSlot(int pos, int itemUid)
    {
        if (GemIsEquip(itemUid))
            return false;
        if (GetGemByPos(pos) != 0)
            RemoveGemBySlot(pos);
        data.gemList.Add(new EquipGemInfo(pos, itemUid));
        Tell(pos, itemUid);
        return true;
    }

    public void RemoveGemBySlot(int pos)
    {
        var uid = GetGemByPos(pos);
        data.gemList.RemoveAll(gem => gem.pos == pos);
        Tell(pos, uid);
    }

    /// <summary>The gem in a socket; 0 for none.</summary>
    public int GetGemByPos(int pos) => data.gemList.Find(gem => gem.pos == pos).uid;

    /// <summary>The same gem as the bag knows it.</summary>
    public EquipmentStructInfo? FindGem(int pos) =>
        GameDataManager.Instance.EquipmentAndBagModule.GemInfoDic.TryGetValue(GetGemByPos(pos), out var gem) ? gem : null;

    public bool GemIsEquip(int uid) => data.gemList.Exists(gem => gem.uid == uid);

    /// <summary>A gem lies in the bag while one of its sockets is empty.</summary>
    public override void UpdateValue() => RedotMgr.Instance.SetRedNodeState(
        RedotMgr.RedPathType.EquipGem, GameDataManager.Instance.EquipmentAndBagModule.GemInfoDic.Values.Any(gem => !GemIsEquip(gem.UID) && HasRoomFor(gem.ID)) ? 1 : 0);

    private bool HasRoomFor(int gem) =>
        TableManager.Instance.Config.TbEquipGem.GetOrDefault(gem) is { } row && SocketsOf(row.BackpackType).Any(socket => GetGemByPos(socket) == 0);

    private void Tell(int pos, int uid)
    {
        SetDirty();
        GameEventMgr.Instance.Send(LobbyEventDefine.GemSlotChange, pos, uid);
    }
}
