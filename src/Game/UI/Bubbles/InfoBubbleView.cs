namespace Vexa.Game.UI;

/// <summary>Explains an item, or a few words.</summary>
public sealed partial class InfoBubbleView : UIWindow
{
    /// <summary>Over the windows of both stacks and what they have opened.</summary>
    private const int Order = 3100;

    private Action? _callBack;

    public override string UIPath => "Battle/";

    public override UIWindowType GetWindowType() => UIWindowType.WindowTop;

    public override MaskType GetModalType() => MaskType.NormalHaveClose;

    /// <summary>Shows an item, with other words than its own on wish.</summary>
    public void Init(int ID, Action? callBack = null, string expandStr = "")
    {
        var (title, info) = WordsOf(ID, expandStr);
        Init(info, title, callBack);
        m_rect_ItemParent.Active = true;
        WidgetOn<EquipmentItemWidget>(m_rect_ItemParent.Children[0]).ShowPropItemData(ID, 0, false);
    }

    /// <summary>Takes texts in the player's language.</summary>
    public void Init(string info, string title, Action? callBack = null)
    {
        _callBack = callBack;
        m_rect_ItemParent.Active = false;
        m_text_Title.Text = title;
        m_text_Desc.Text = info;
    }

    /// <summary>An item's name, and what is said of it.</summary>
    internal static (string Title, string Info) WordsOf(int ID, string expandStr)
    {
        var item = TableManager.Instance.Config.TbExternalPropItem[ID];
        var texts = LocalizationMgr.Instance;
        var info = !string.IsNullOrEmpty(expandStr) ? expandStr : item.PropType == PropType.Gem ? EquipmentHelper.GetGemDesc(ID) : texts.GetText(item.Desc);
        return (texts.GetText(item.Name), info);
    }

    protected override void OnRegisterEvent() => m_btn_Mask.Clicked.Add(() =>
    {
        var callBack = _callBack;
        _callBack = null;
        callBack?.Invoke();
        Close();
    });

    protected override void OnVisible() => AddUITimer(0.1f, () => SortingOrder = Order);
}
