using Vexa.Engine.Text;
using Vexa.Engine.UI;

namespace Vexa.Game.UI;

/// <summary>How much the player has of something, always up to date. A tap leads to where he can get more. Goes onto a panel of the style "value".</summary>
public sealed class PropCounter : Component
{
    private const float Pop = 1.18f;

    /// <summary>All on the screen, the topmost last.</summary>
    private static readonly List<PropCounter> Shown = [];

    private int count = -1;

    [Setting] public PropDefine Prop { get; private set; } = PropDefine.Diamonds;

    /// <summary>Where things of a kind are counted now.</summary>
    public static Node? Find(int propId) => Shown.FindLast(counter => (int)counter.Prop == propId && counter.IsShown)?.Node.Find("Icon");

    /// <summary>Counts something else from now on.</summary>
    public void Count(PropDefine prop)
    {
        (Prop, count) = (prop, -1);
        Paint();
    }

    protected override void OnCreated() => Get<Button>()?.Clicked.Add(GetMore);

    protected override void OnShown()
    {
        Shown.Add(this);
        GameEventMgr.Instance.AddEventListener(LobbyEventDefine.PropChange, OnPropChange);
        count = -1;
        Paint();
    }

    protected override void OnHidden()
    {
        Shown.Remove(this);
        if (GameRun.IsRunning)
            GameEventMgr.Instance.RemoveEventListener(LobbyEventDefine.PropChange, OnPropChange);
    }

    /// <summary>Its window may have been closed in this very step.</summary>
    private void OnPropChange(int id, int held, int change)
    {
        if (id == (int)Prop && IsShown)
            Paint();
    }

    private void Paint()
    {
        var held = GameDataManager.Instance.GetPropCount((int)Prop);
        Node.Find("Count")!.Get<Label>()!.Text = GameUITool.GetSimpleNumber(held);
        var icon = Node.Find("Icon")!;
        icon.Get<Image>()!.Sprite = IconMgr.Instance.Equip.Get(EquipmentHelper.GetIconID((int)Prop, PropQuality.White));
        if (count >= 0 && held > count)
        {
            Tween.StopAll(icon);
            Tween.Of(icon).Scale(icon, Pop, 0.08).Scale(icon, 1, 0.2);
        }
        count = held;
    }

    private void GetMore()
    {
        if (TableManager.Instance.Config.TbPropItemBuy.GetOrDefault((int)Prop) is { ID: var forSale })
        {
            UIManager.Instance.ShowWindow<LandscapeCommonBuyingView>(view => view.SetData(forSale));
            return;
        }
        var way = Prop switch
        {
            PropDefine.Diamonds => NavigateType.ShopDiamonds,
            PropDefine.GoldCoin => NavigateType.ShopGoldCoin,
            _ => NavigateType.None,
        };
        if (way == NavigateType.None || !InsufficientNavigationView.IsAtHome)
        {
            GameDataManager.ShowInfoBubble(Node.Position, (int)Prop);
            return;
        }
        var doors = FunctionUnlockMgr.Instance;
        if (!doors.TryUnlock(FunctionUnlockMgr.FunctionType.Shop))
        {
            GameDataManager.ShowMessageTip(doors.GetCantLockMsg(FunctionUnlockMgr.FunctionType.Shop));
            return;
        }
        UIManager.Instance.ComeBackWidow<LandscapeMainLobbyView>();
        GameEventMgr.Instance.Send(GuideModule.NavigateEvent, way);
    }
}
