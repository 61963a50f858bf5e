namespace Vexa.Game.UI;

/// <summary>Explains something in a few sentences.</summary>
public partial class LandscapeCommonTipsView : UIWindow
{
    public override string UIPath => "Lobby/View/";

    public override UIWindowType GetWindowType() => UIWindowType.WindowTop;

    public override MaskType GetModalType() => MaskType.NormalHaveClose;

    /// <summary>Takes a text in the player's language.</summary>
    public void SetTipsInfo(string desc) => m_text_desc.Text = desc;

    protected override void OnRegisterEvent() => m_btn_close.Clicked.Add(Close);
}
