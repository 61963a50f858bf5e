using Vexa.Engine.UI;

namespace Vexa.Game.UI;

/// <summary>What windows and widgets have in common: binding, the order of their hooks, showing, hiding and their end.</summary>
public abstract partial class UIWindowBase : UIBase
{
    private readonly List<UIWindowBase> m_listChild = [];
    private UIWindowBase? m_parent;
    private bool m_firstVisible;
    private bool m_visible;

    /// <summary>Whether fingers reach the window.</summary>
    public virtual bool DefaultTouchEnabled => true;

    public virtual UIAnimation DefaultUIAnimation => UIAnimation.Open | UIAnimation.Close;

    public virtual UIWindowBaseType BaseType => UIWindowBaseType.None;

    /// <summary>Shown; false from the moment at which hiding begins.</summary>
    public bool Visible => m_visible;

    /// <summary>The window or widget to which this widget belongs.</summary>
    public UIWindowBase? Parent => m_parent;

    public UIManager? UIMgr => m_ownUIManager ?? m_parent?.UIMgr;

    public bool TouchEnabled
    {
        set
        {
            if (m_canvas.Exists())
                m_canvas.TakesHits = value;
        }
    }

    private protected UIManager? m_ownUIManager { get; set; }

    /// <summary>The canvas on the node itself.</summary>
    private protected Canvas? m_canvas { get; private set; }

    /// <summary>Written by Forge: fills the fields that bear the names of nodes.</summary>
    protected virtual void OnScriptGenerator() { }

    protected virtual void OnBindMemberProperty() { }

    /// <summary>The place to listen to buttons and events.</summary>
    protected virtual void OnRegisterEvent() { }

    protected virtual void OnCreate() => IsActivity = true;

    protected virtual void OnDestroy() => IsActivity = false;

    protected virtual void OnFirstVisible() { }

    /// <summary>At each showing.</summary>
    protected virtual void OnVisible() { }

    protected virtual void OnHidden() { }

    protected virtual void OnAnimationOpen() { }

    protected virtual void OnAnimationClose() { }

    protected virtual void OnSortingOrderChg() { }

    /// <summary>Shows or hides this with its widgets, with the animations that <see cref="DefaultUIAnimation"/> names.</summary>
    public void Show(bool visible = true)
    {
        if (IsDestroyed || !HasNode || m_visible == visible)
            return;
        m_visible = visible;
        ListsChanged();
        if (visible)
            Appear();
        else if (DefaultUIAnimation.HasFlag(UIAnimation.Close))
            CloseAnimFucntion();
        else
            HideNow();
    }

    /// <summary>Ends this: first itself, then its widgets, its node last.</summary>
    public void Destroy()
    {
        if (IsDestroyed)
            return;
        IsDestroyed = true;
        CancelHide();
        try
        {
            OnDestroy();
        }
        catch (Exception error)
        {
            // What goes wrong here must neither leave the window on the screen nor keep others from closing.
            EngineLog.Exception(error);
        }
        ClearAllRegisterEvent();
        ClearTimers();
        StopAllStepRoutines();
        foreach (var child in m_listChild.ToArray())
            child.Destroy();
        m_listChild.Clear();
        if (m_parent is { IsDestroyed: false })
            m_parent.Forget(this);
        m_parent = null;
        if (HasNode)
            Node.Destroy();
        BindNode(null);
    }

    /// <summary>Plays a sound once, "Lobby/Sound_Pop_Open" for instance.</summary>
    protected static void PlaySound(string clip)
    {
        if (GameRun.IsRunning)
            AudioMgr.Instance.Play(AudioType.Sound, $"Sound/{clip}{AssetEndings.Sound}");
    }

    private protected bool CreateBase(Node? node)
    {
        if (IsCreated || !node.Exists())
            return false;
        BindNode(node);
        IsDestroyed = false;
        m_canvas = node.Get<Canvas>();
        if (m_canvas.Exists())
            node.GetOrAdd<PanelGroup>().TakesHits = DefaultTouchEnabled;
        if (node is not Panel)
            Log.Error("{0} is bound to a node without a rectangle; an element of the interface needs a Panel.", node.Name);
        return true;
    }

    /// <summary>Runs the hooks of creation, in their order.</summary>
    private protected void RunCreation()
    {
        OnScriptGenerator();
        OnBindMemberProperty();
        OnRegisterEvent();
        OnCreate();
    }

    private protected void BelongTo(UIWindowBase? parent)
    {
        m_parent = parent;
        if (parent is null)
            return;
        parent.m_listChild.Add(this);
        parent.ListsChanged();
    }

    private protected void RunSortingHooks()
    {
        foreach (var child in m_listChild.ToArray())
        {
            if (child.m_visible)
                child.RunSortingHooks();
        }
        OnSortingOrderChg();
    }

    private void Forget(UIWindowBase child)
    {
        m_listChild.Remove(child);
        ListsChanged();
    }

    private void Appear()
    {
        var wasClosing = CancelHide();
        Tween.FinishAll(Node);
        if (wasClosing)
        {
            SetOpenness(1);
            SetHits(DefaultTouchEnabled);
        }
        Node.Active = true;
        RunVisibleHooks();
        if (m_visible && IsCreated && DefaultUIAnimation.HasFlag(UIAnimation.Open))
            OpenAnimFunction();
    }

    private void HideNow()
    {
        if (!HasNode)
        {
            Log.Error("{0} is hidden after its node was destroyed.", name);
            return;
        }
        animation?.Stop();
        RunHiddenHooks();
        if (HasNode)
            Node.Active = false;
    }

    private void RunVisibleHooks()
    {
        foreach (var child in m_listChild.ToArray())
        {
            if (child.HasNode && child.Node.IsActiveInTree)
                child.RunVisibleHooks();
        }
        if (!m_firstVisible)
        {
            m_firstVisible = true;
            OnFirstVisible();
        }
        OnVisible();
    }

    private void RunHiddenHooks()
    {
        foreach (var child in m_listChild.ToArray())
        {
            if (child.HasNode && child.Node.IsActiveInTree)
                child.RunHiddenHooks();
        }
        OnHidden();
    }
}
