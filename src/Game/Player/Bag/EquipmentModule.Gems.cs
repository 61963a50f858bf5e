namespace Vexa.Game.Player;

public sealed partial class EquipmentModule
{
    public const int GemsForNext = 5;

    /// <summary>The gem that so many equal ones make. The highest have none.</summary>
    public static int NextOf(int gem) => gem + 1000;

    /// <summary>What can be merged now, each five equal gems together. Gems in sockets stay there.</summary>
    public IEnumerable<EquipmentStructInfo[]> GetMergeableGems() =>
        from gem in GemInfoDic.Values
        where !GameDataManager.Instance.EquipmentGemModule.GemIsEquip(gem.UID) && Items.GetOrDefault(NextOf(gem.ID)) is not null
        group gem by gem.ID into equal
        from five in equal.Chunk(GemsForNext)
        where five.Length == GemsForNext
        select five;

    /// <summary>Makes each five gems at the head of the list into one of the next level, and takes them off the list. Gems of the last level stay.</summary>
    public void MergeGem(List<EquipmentStructInfo> mergeDt)
    {
        for (var first = 0; first + GemsForNext <= mergeDt.Count;)
        {
            var next = NextOf(mergeDt[first].ID);
            if (Items.GetOrDefault(next) is null)
            {
                first += GemsForNext;
                continue;
            }
            foreach (var gem in mergeDt.GetRange(first, GemsForNext))
                GemInfoDic.Remove(gem.UID);
            mergeDt.RemoveRange(first, GemsForNext);
            SetDirty();
            GameDataManager.Instance.AddProp(next, 1, reason: ChangeReason.Add);
        }
        GameEventMgr.Instance.Send(LobbyEventDefine.MergeGem);
    }
}
