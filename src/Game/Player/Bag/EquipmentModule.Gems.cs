namespace Vexa.Game.Player;

public sealed partial class EquipmentModule
{
    public const int GemsForNext = 5;

    /// <summary>The gem that so many equal ones make. The highest have none.</summary>
    public static int NextOf(int gem) => gem + 1000;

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
