namespace Vexa.Game.Player;

/// <summary>Knows where in the lobby something waits for the player. Each place shows the sum of the places behind it.</summary>
public sealed partial class RedotMgr : VexaSingleton<RedotMgr>
{
    private readonly RedotTreeNode Root = new(RedotPath.Root);
    private readonly Dictionary<int, IRedotTreeNode> _redNodeDic = [];
    private readonly Dictionary<int, RedotWidget> _redItem = [];

    /// <summary>What waits, whether its functions are open or not.</summary>
    private readonly Dictionary<int, int> counts = [];
    private List<IRedotTreeNode> DirtyNodes = [];
    private List<IRedotTreeNode> UpdateDirtyNodes = [];

    private static Table<int, GameConfig.External.Redot> Rows => TableManager.Instance.Config.TbRedot;

    public override void Release()
    {
        if (GameRun.IsRunning)
        {
            FrameUtility.RemoveLateUpdateListener(Update);
            GameEventMgr.Instance.RemoveEventListener(GameEnterEvent.OnChangeEnter, OnChangeEntry);
            GameEventMgr.Instance.RemoveEventListener(LobbyEventDefine.FunctionUnlockEvent, OnUnlock);
        }
        base.Release();
    }

    /// <summary>Tells how much waits at the end of a path; nothing does while its functions are closed.</summary>
    public void SetRedNodeState(int redId, int ShowCount)
    {
        if (!_redNodeDic.TryGetValue(redId, out var node))
            return;
        counts[redId] = ShowCount;
        node.Value = IsRedCanShow(redId) ? ShowCount : 0;
    }

    public void SetRedNodeState(RedPathType redId, int ShowCount) => SetRedNodeState((int)redId, ShowCount);

    public static bool IsRedCanShow(int redId) => Rows.GetOrDefault(redId) is { } row
        && row.FuncID.All(static function => FunctionUnlockMgr.Instance.IsAction((FunctionUnlockMgr.FunctionType)function));

    /// <summary>How much waits at a place now.</summary>
    public int GetNodeValue(RedPathType redId) => _redNodeDic.GetValueOrDefault((int)redId)?.Value ?? 0;

    public int GetNodeValue(IEnumerable<RedotPath> path) => GetTreeNode(path)?.Value ?? 0;

    /// <summary>The place at the end of a path, made where there is none yet.</summary>
    public IRedotTreeNode GetOrAddTreeNode(IEnumerable<RedotPath> path) => path.Aggregate((IRedotTreeNode)Root, static (node, name) => node.GetOrAddChild(name));

    public IRedotTreeNode? GetTreeNode(IEnumerable<RedotPath> path) => path.Aggregate((IRedotTreeNode?)Root, static (node, name) => node?.Children.GetValueOrDefault(name));

    /// <summary>Takes a place out of the tree with all behind it; false when there is none.</summary>
    public bool RemoveTreeNode(IEnumerable<RedotPath> path) => GetTreeNode(path) is { Parent: { } parent } node && parent.RemoveChildrenNode(node.Name);

    /// <summary>Takes all places out of the tree.</summary>
    public void RemoveAllTreeNode() => Root.Dispose();

    public bool RemoveTreeNode(int redId) => _redNodeDic.Remove(redId, out var node) && node.Parent?.RemoveChildrenNode(node.Name) == true;

    /// <summary>Calls at once with what waits at a place, and at each change. None when there is no such place.</summary>
    public IRedotTreeNode? AddListener(Action<int> listener, RedPathType redId)
    {
        var node = _redNodeDic.GetValueOrDefault((int)redId);
        node?.AddListener(listener);
        return node;
    }

    public IRedotTreeNode AddListener(Action<int> listener, IEnumerable<RedotPath> path)
    {
        var node = GetOrAddTreeNode(path);
        node.AddListener(listener);
        return node;
    }

    public void RemoveListener(Action<int> listener, RedPathType redId) => _redNodeDic.GetValueOrDefault((int)redId)?.RemoveListener(listener);

    public void RemoveListener(Action<int> listener, IEnumerable<RedotPath> path) => GetTreeNode(path)?.RemoveListener(listener);

    public void RemoveAllListener(IEnumerable<RedotPath> path) => GetTreeNode(path)?.ClearListener();

    /// <summary>Lets a badge follow a place.</summary>
    public bool BindWidget(RedotWidget badge, int redId)
    {
        if (!_redNodeDic.TryGetValue(redId, out var node))
            return false;
        badge.Init(Rows[redId].Type, node);
        return true;
    }

    /// <summary>Puts a badge on a button, at its node "RedotRoot".</summary>
    public bool CreatRedPoint(UIWindowBase win, Node redParent, RedPathType id) => MakeBadge(win, redParent, (int)id) is { } badge && BindWidget(badge, (int)id);

    /// <summary>Puts a badge on a button that asks for its count itself, now and at each <see cref="Track"/>.</summary>
    public void RegistView(UIWindowBase win, Node redParent, RedPathType id, Func<int> count, RedotType type)
    {
        if (_redItem.ContainsKey((int)id) || MakeBadge(win, redParent, (int)id) is not { } badge)
            return;
        _redItem.Add((int)id, badge);
        badge.Register(count, type);
    }

    public void Track(RedPathType id)
    {
        if (_redItem.TryGetValue((int)id, out var badge))
            badge.Track();
    }

    public void AddDirtyNode(IRedotTreeNode node)
    {
        if (!DirtyNodes.Contains(node))
            DirtyNodes.Add(node);
    }

    protected override void Init()
    {
        FrameUtility.AddLateUpdateListener(Update);
        GameEventMgr.Instance.AddEventListener(GameEnterEvent.OnChangeEnter, OnChangeEntry);
        GameEventMgr.Instance.AddEventListener(LobbyEventDefine.FunctionUnlockEvent, OnUnlock);
        foreach (var row in Rows.DataList)
            _redNodeDic.Add(row.ID, GetOrAddTreeNode(row.RedotPath));
    }

    private static RedotWidget? MakeBadge(UIWindowBase win, Node redParent, int id)
    {
        if (redParent.FindSceneObjectInChildren("RedotRoot") is { } place)
        {
            // A copied button brings a copy of its badge, which follows nothing.
            foreach (var copy in place.Children.ToArray())
                copy.Destroy();
            return win.CreateWidgetByType<RedotWidget>(place);
        }
        Log.Error("红点没有找到RedotRoot id{0}", id);
        return null;
    }

    /// <summary>A change climbs one step of the tree in each frame.</summary>
    private void Update()
    {
        (DirtyNodes, UpdateDirtyNodes) = (UpdateDirtyNodes, DirtyNodes);
        foreach (var node in UpdateDirtyNodes)
            node.GetNodeValue();
        UpdateDirtyNodes.Clear();
    }

    /// <summary>What has waited behind the door is shown now.</summary>
    private void OnUnlock(int function)
    {
        foreach (var (id, count) in counts.ToArray())
            SetRedNodeState(id, count);
    }

    /// <summary>The windows have gone with their badges; what waits still waits.</summary>
    private void OnChangeEntry(GameEnterDefine entry)
    {
        foreach (var node in _redNodeDic.Values)
            node.ClearListener();
        _redItem.Clear();
    }
}
