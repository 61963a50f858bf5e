namespace Vexa.Game.UI;

/// <summary>Says something and offers up to two ways on.</summary>
public sealed partial class MessageBoxView : UIWindow
{
    private Setting _setting;
    private bool isAnswered;

    public override string UIPath => "Common/";

    public override bool IsFullScreen => false;

    public override UIWindowType GetWindowType() => UIWindowType.WindowTop;

    public override MaskType GetModalType() => MaskType.NormalHaveClose;

    /// <summary>Shows these texts, translated if the game knows them, in place of all earlier ones.</summary>
    public void Display(Setting setting)
    {
        isAnswered = false;
        _setting = setting;
        m_text_Title.SetLocalText(setting.titleStr, TextSheet.UI);
        m_text_Title2.SetLocalText(setting.titleStr, TextSheet.UI);
        m_text_content.SetLocalText(setting.contentStr, TextSheet.UI);
        m_text_yes.SetLocalText(setting.continueStr, TextSheet.UI);
        m_text_no.SetLocalText(setting.exitStr, TextSheet.UI);
        m_btn_continue.Node.Active = !string.IsNullOrEmpty(setting.continueStr);
        m_btn_exit.Node.Active = !string.IsNullOrEmpty(setting.exitStr);
    }

    protected override void OnRegisterEvent()
    {
        m_btn_continue.Clicked.Add(OnClickContinue);
        m_btn_exit.Clicked.Add(OnClickExit);
        m_btn_Close.Clicked.Add(OnClickClose);
    }

    /// <summary>A tap beside the box closes it as its cross does.</summary>
    protected override void OnAnimationClose()
    {
        base.OnAnimationClose();
        if (!isAnswered)
            _setting.CloseAction?.Invoke();
    }

    private void OnClickContinue() => Answer(_setting.ContinueAction);

    private void OnClickExit()
    {
        EventMgr.Send(GuideModule.ReSetCurrentGuideEvent);
        Answer(_setting.ExitAction);
    }

    private void OnClickClose()
    {
        EventMgr.Send(GuideModule.ReSetCurrentGuideEvent);
        Answer(_setting.CloseAction);
    }

    /// <summary>Hides the box, unless the action shows the next message in it.</summary>
    private void Answer(Action? action)
    {
        isAnswered = true;
        action?.Invoke();
        if (isAnswered)
            Show(false);
    }

    /// <summary>What a box says. A button without a text is not there.</summary>
    public record struct Setting
    {
        public string? titleStr;
        public string? contentStr;
        public string? continueStr;
        public string? exitStr;
        public Action? ContinueAction;
        public Action? ExitAction;
        public Action? CloseAction;
    }
}
