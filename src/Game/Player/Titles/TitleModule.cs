namespace Vexa.Game.Player;

/// <summary>The saved titles: all that were earned, and the one that is worn, 0 for none.</summary>
public sealed class TitleData : IModuleData
{
    public List<int> unlockDt { get; set; } = [];
    public int equipTitle { get; set; }
}

/// <summary>Titles are earned for good, and the one that the player wears makes his heroes stronger.</summary>
[Module(33)]
public sealed class TitleModule : ModuleBase<TitleData>, IAttributeSource
{
    public int AttributePlace => 7;

    /// <summary>The title worn; none for somebody without one.</summary>
    public TitleCfg? Worn => Rows.GetOrDefault(data.equipTitle);

    private static Table<int, TitleCfg> Rows => TableManager.Instance.Config.TbTitleCfg;

    public bool Has(int id) => data.unlockDt.Contains(id);

    public override void StartLogic() => UpdateValue();

    /// <summary>A mark tells of a title that gives more than the one worn. All give attack.</summary>
    public override void UpdateValue() => RedotMgr.Instance.SetRedNodeState(
        RedotMgr.RedPathType.Title, data.unlockDt.Exists(id => Rows.GetOrDefault(id)?.Attributes.Value > (Worn?.Attributes.Value ?? 0)) ? 1 : 0);

    public void RefreshAllUnlock()
    {
        foreach (var row in Rows.DataList)
            CheckHaveUnock(row.ID);
    }

    /// <summary>Earns a title when all that it takes is done; true for one that was earned before as well.</summary>
    public bool CheckHaveUnock(int id)
    {
        if (Has(id))
            return true;
        if (!Rows[id].UnlockLimit.All(RoadModule.CheckHaveUnockOne))
            return false;
        data.unlockDt.Add(id);
        SetDirty();
        return true;
    }

    public bool RequestEquipTitle(int id)
    {
        if (!Has(id))
            return false;
        Wear(id);
        return true;
    }

    public void RequestUnEquipTitle() => Wear(0);

    public ModuleAttributeInfo GetAttributeInfo()
    {
        var info = new ModuleAttributeInfo();
        if (Worn is { } title)
            info.AttrDic[title.Attributes.Type] = title.Attributes.Value;
        return info;
    }

    private void Wear(int id)
    {
        data.equipTitle = id;
        SetDirty();
        GameEventMgr.Instance.Send(LobbyEventDefine.PlayerTitleChange);
    }
}
