namespace Vexa.Game.UI;

/// <summary>Tells the player in passing why something did not work, or that it did.</summary>
public sealed partial class MessageTipView : RisingTip
{
    private const float OriginOfPages = 0.8f;
    private const float HeightOnPages = 100;
    private const float HeightOverDialogs = 32;

    /// <summary>Shows one of the tips that the tables hold.</summary>
    public void Init(int tip)
    {
        if (TableManager.Instance.Config.TbMessageTip.GetOrDefault(tip) is { } row)
        {
            Init(row.Desc);
            return;
        }
        Log.Error("There is no message tip {0}.", tip);
        HideSef();
    }

    /// <summary>Shows a text, translated if the game knows it.</summary>
    public void Init(string desc) => Paly(LocalizationMgr.Instance.GetText(desc, TextSheet.MessageTip));

    /// <summary>The same with places {0}, {1} and so on to fill.</summary>
    public void Init(string desc, params object[] args) =>
        Paly(LocalizationMgr.Instance.GetTextFormat(desc, TextSheet.MessageTip, args));

    private void Paly(string text)
    {
        m_text_Title.Text = m_text_Title1.Text = text;
        // The upper edge of a dialog is its title.
        var isOverDialog = UIMgr?.GetAllWindowList().Any(static window => window.Visible && window is DialogView) == true;
        transform.Pivot = new Vector2(0.5f, isOverDialog ? 0 : OriginOfPages);
        Rise(m_tf_Plane, isOverDialog ? HeightOverDialogs : HeightOnPages, 1, 1);
        Node.MoveToLast();
    }
}
