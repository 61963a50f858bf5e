namespace Vexa.Game.UI;

/// <summary>Asks a question that only one of its buttons can end.</summary>
public sealed partial class LandscapeCommonOkCancelView : DialogView
{
    private Action? okAction;
    private Action? cancelAction;
    private int questions;

    public override MaskType GetModalType() => MaskType.NormalNoClose;

    /// <summary>Takes a question in the player's language, and what follows either answer.</summary>
    public void ShowOkCancel(string desc, Action? okAction = null, Action? cancelAction = null)
    {
        questions++;
        m_text_Msg.Text = desc;
        (this.okAction, this.cancelAction) = (okAction, cancelAction);
    }

    protected override void OnRegisterEvent()
    {
        m_btn_Confirm.Clicked.Add(() => Answer(okAction));
        m_btn_Cancel.Clicked.Add(() => Answer(cancelAction));
        m_btn_Close.Clicked.Add(() => Answer(cancelAction));
    }

    /// <summary>Ends the dialog, unless the answer has led to a next question.</summary>
    private void Answer(Action? action)
    {
        var answered = questions;
        action?.Invoke();
        if (answered == questions)
            Close();
    }
}
