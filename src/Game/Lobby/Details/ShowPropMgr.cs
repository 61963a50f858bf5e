namespace Vexa.Game.Lobby;

/// <summary>Shows an item in detail: takes over what was tapped, and hands it to the window that explains it.</summary>
public sealed class ShowPropMgr : VexaSingleton<ShowPropMgr>
{
    private static readonly Dictionary<ShowPropType, ShowPropBaseHandler> handlerDic = typeof(ShowPropMgr).Assembly.GetTypes()
        .Where(static type => !type.IsAbstract && type.IsSubclassOf(typeof(ShowPropBaseHandler)))
        .Select(static type => (ShowPropBaseHandler)Activator.CreateInstance(type)!)
        .ToDictionary(static handler => handler.Type);

    /// <summary>The last of each type: a window may ask again as long as it is open.</summary>
    private readonly Dictionary<ShowPropType, ShowPropInfo> showInfo = [];

    /// <summary>Why the last item was shown.</summary>
    public ShowPropType showType { get; private set; }

    /// <summary>A piece of equipment or a gem that the player has, by its own number.</summary>
    public void ShowProp(ShowPropType type, int focusUID = 0) => Show(new ShowPropInfo(type) { ParamInt1 = focusUID });

    /// <summary>Something for sale; the action runs when the player buys it.</summary>
    public void ShowProp(ShowPropType type, BuyItemInfo buyInfo, Action action) => Show(new ShowPropInfo(type)
    {
        ParamInt2 = buyInfo.PropID, ParamInt3 = buyInfo.PropCount, ParamQuality1 = buyInfo.Quality,
        ParamInt4 = buyInfo.CostID, ParamInt5 = buyInfo.CostCount, CallBack = action,
    });

    public void ShowProp(ShowPropType type, IReadOnlyList<int> PreViewIDs) => Show(new ShowPropInfo(type) { ParamIntArr1 = PreViewIDs });

    public void ShowProp(ShowPropType type, IReadOnlyList<PropInfo> propInfo) => Show(new ShowPropInfo(type) { ParamPropInfo1 = propInfo });

    /// <summary>What a pool holds.</summary>
    public void ShowProp(ShowPropType type, DrawCardPoolType poolType) => Show(new ShowPropInfo(type) { ParamPoolType1 = poolType });

    /// <summary>A piece of equipment that the player does not have.</summary>
    public void ShowProp(ShowPropType type, int equipmentID, PropQuality quality, int level) =>
        Show(new ShowPropInfo(type) { ParamInt1 = equipmentID, ParamInt2 = level, ParamQuality1 = quality });

    public ShowPropInfo GetShowPropInfo() => GetShowPropInfo(showType);

    public ShowPropInfo GetShowPropInfo(ShowPropType type)
    {
        var info = showInfo.GetValueOrDefault(type, new ShowPropInfo(type));
        return handlerDic.TryGetValue(type, out var handler) ? handler.GetShowPropInfo(info) : info;
    }

    private void Show(in ShowPropInfo info)
    {
        if (!handlerDic.TryGetValue(info.type, out var handler))
        {
            Log.Error("Nothing shows items of the kind {0}.", info.type);
            return;
        }
        showType = info.type;
        showInfo[info.type] = info;
        handler.ShowProp(info);
    }
}
