namespace Vexa.Game.Player;

public sealed partial class EquipmentModule
{
    private readonly Dictionary<ChangeReason, Dictionary<int, float>> cachePropInfoDic = [];
    private readonly Dictionary<ChangeReason, List<int>> cacheEquipmentArr = [];

    /// <summary>For which reason a reward window wants to know what came in. It sets this before it grants anything.</summary>
    public ChangeReason curReason { get; set; }

    public override void Init() =>
        AtEnd(GameEventMgr.Instance.Listen(LobbyEventDefine.PlayerOnCurrencyChangeEvent, OnPropChange));

    /// <summary>Items that came in for that reason, and how many of each.</summary>
    public Dictionary<int, float> GetCachePropInfoDic() => GainsOf(cachePropInfoDic, curReason);

    /// <summary>Pieces of equipment that came in for it.</summary>
    public List<int> GetCacheEquipmentArr() => GainsOf(cacheEquipmentArr, curReason);

    /// <summary>Something has come in that no reward window has shown.</summary>
    public bool HasGains => GetCachePropInfoDic().Count + GetCacheEquipmentArr().Count > 0;

    public void ClearCacheInfo()
    {
        ForgetGains(curReason);
        curReason = ChangeReason.Normal;
    }

    /// <summary>For whoever grants something with a reward window of its own: what came in before for the same reason is no news there.</summary>
    public void ForgetGains(ChangeReason reason)
    {
        cachePropInfoDic.Remove(reason);
        cacheEquipmentArr.Remove(reason);
    }

    private void AddCachePropInfo(int ID, float Count, ChangeReason Reason)
    {
        var gains = GainsOf(cachePropInfoDic, Reason);
        gains[ID] = gains.GetValueOrDefault(ID) + Count;
    }

    private void AddCacheEquipment(int UID, ChangeReason Reason) => GainsOf(cacheEquipmentArr, Reason).Add(UID);

    private void OnPropChange(PlayerCurrencyType Type, float Val, float Change, int reason)
    {
        if (Type == PlayerCurrencyType.Diamonds)
            GameDataManager.Instance.AddDataField(Change < 0 ? DataFieldName.GemExpend : DataFieldName.GemGet, Math.Abs(Change));
        // With more gold, a piece may be ready to be raised.
        if (Type == PlayerCurrencyType.GoldCoin)
            SetDirty();
        if (Change > 0 && GameDataManager.CurrencyPropDic.TryGetValue(Type, out var prop))
            AddCachePropInfo((int)prop, Change, (ChangeReason)reason);
    }

    private static T GainsOf<T>(Dictionary<ChangeReason, T> gains, ChangeReason reason) where T : new()
    {
        if (!gains.TryGetValue(reason, out var known))
            gains.Add(reason, known = new T());
        return known;
    }
}
