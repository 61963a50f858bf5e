namespace Vexa.Game.UI;

/// <summary>Explains something in a few sentences.</summary>
public partial class LandscapeCommonTipsView : UIWindow
{
    public override string UIPath => "Lobby/View/";

    public override UIWindowType GetWindowType() => UIWindowType.WindowTop;

    public override MaskType GetModalType() => MaskType.NormalHaveClose;

    /// <summary>Takes a text in the player's language. A first line that ends with a colon is its heading.</summary>
    public void SetTipsInfo(string desc)
    {
        var end = desc.AsSpan().IndexOfAny('\r', '\n');
        m_text_desc.Text = end > 0 && desc[end - 1] is ':' or '：' ? GameUITool.GetColorTagStr(Tints.Heading, desc[..end]) + desc[end..] : desc;
    }

    protected override void OnRegisterEvent() => m_btn_close.Clicked.Add(Close);
}
