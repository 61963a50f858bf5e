using Vexa.Engine.Drawing;
using Vexa.Engine.UI;

namespace Vexa.Game.UI;

/// <summary>A screen. <see cref="UIManager"/> makes it from the template that bears its class name.</summary>
public abstract class UIWindow : UIWindowBase
{
    /// <summary>How many orders a window owns from its own one on.</summary>
    public const int MaxCanvasSortingOrder = 50;

    private static readonly Vector2 MaskScale = new(1000);
    private static uint m_nextWindowId;

    private bool m_isClosed;
    private bool m_isCreating;
    private bool isPlaced;

    /// <summary>Windows over others open and close with an animation; the normal ones are simply there.</summary>
    public override UIAnimation DefaultUIAnimation =>
        GetWindowType() == UIWindowType.WindowNormal ? UIAnimation.None : UIAnimation.Open | UIAnimation.Close;

    public override UIWindowBaseType BaseType => UIWindowBaseType.Window;

    /// <summary>The folder of the template below Prefab/UI/, with a slash at its end.</summary>
    public virtual string UIPath => "";

    public virtual bool IsFullScreen => true;

    public virtual bool IsFullScreenMaskScene => false;

    /// <summary>Stretches over the whole canvas when created.</summary>
    public virtual bool NeedCenterUI => true;

    /// <summary>Stays at one distance from the stack's first order, whatever else is open.</summary>
    public virtual bool IsFixedSortingOrder => false;

    public virtual int FixedAdditionalOrder => MaxCanvasSortingOrder;

    /// <summary>Unique in a run; counts from 1.</summary>
    public uint WindowId { get; private set; }

    /// <summary>When it was last asked for, against the other windows.</summary>
    internal int AskedAt { get; set; }

    public int SortingOrder
    {
        get => OwnOrder;
        set
        {
            if (!m_canvas.Exists() || value == OwnOrder)
                return;
            var shift = value - OwnOrder + (isPlaced ? 0 : 1);
            isPlaced = true;
            MoveCanvases(value, shift);
        }
    }

    public virtual UIWindowType GetWindowType() => UIWindowType.WindowNormal;

    public virtual MaskType GetModalType() =>
        IsFullScreen || GetWindowType() == UIWindowType.WindowTop ? MaskType.TransparentType : MaskType.NormalType;

    /// <summary>Destroys the window; inside <see cref="UIWindowBase.OnCreate"/> it makes the opening fail.</summary>
    public virtual void Close()
    {
        if (m_isCreating)
            m_isClosed = true;
        else
            UIMgr?.CloseWindow(this);
    }

    /// <summary>Binds the window to its node and runs its hooks; <see cref="UIManager"/> calls it.</summary>
    public bool Create(UIManager uiMgr, Node? uiGo)
    {
        if (IsCreated)
            return true;
        if (!CreateBase(uiGo))
            return false;
        if (!m_canvas.Exists())
        {
            Log.Error("{0}: the top of a window's template needs a Canvas.", name);
            Destroy();
            return false;
        }
        m_canvas.Order ??= 0;
        if (!Begin(uiMgr))
            return false;
        SetModalState(GetModalType());
        return true;
    }

    /// <summary>The same for tips, which stand in a layer instead of a stack.</summary>
    public bool CreatUnCanvas(UIManager uiMgr, Node? uiGo) => IsCreated || CreateBase(uiGo) && Begin(uiMgr);

    public void AllocWindowId()
    {
        m_nextWindowId = Math.Max(1, m_nextWindowId);
        WindowId = m_nextWindowId++;
    }

    /// <summary>Lays a mask between the window and what is beneath it.</summary>
    public void SetModalState(MaskType maskType)
    {
        var (alpha, closes) = maskType switch
        {
            MaskType.TransparentType => (0.01f, false),
            MaskType.NormalHaveClose => (0.8f, true),
            MaskType.NormalNoClose => (0.8f, false),
            MaskType.TransparentHaveClose => (0.01f, true),
            _ => (0f, false),
        };
        if (alpha == 0)
            return;
        var mask = BuiltInResources.Load<Template>("ModalSprite")!.Make(Node);
        mask.MoveToFirst();
        mask.LocalPosition = Vector3.Zero;
        mask.Scale = MaskScale;
        mask.GetOrAdd<Image>().Colour = Colour.Black.WithAlpha(alpha);
        if (!closes)
            return;
        var button = mask.GetOrAdd<Button>();
        button.ShowsState = false;
        button.Key = Key.Escape;
        button.Clicked.Add(() =>
        {
            // The second tap of a double one that has opened the window must not close it again.
            if (!IsMoving)
                Show(false);
        });
    }

    protected override void OnAnimationClose() => Close();

    private bool Begin(UIManager uiMgr)
    {
        m_ownUIManager = uiMgr;
        m_isCreating = true;
        RunCreation();
        m_isCreating = false;
        if (m_isClosed)
            Destroy();
        return IsCreated;
    }
}
