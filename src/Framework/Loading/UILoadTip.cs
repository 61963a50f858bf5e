/*
 * Asks the player a question at start-up and passes the answer on as a callback. The caller sets
 * Showtype before the window is entered, since OnEnter reads it once to choose the buttons and
 * takes the message from its parameter. OnCreated ties two buttons to Confirm and one to Decline,
 * and both end in Answer.
 */
using Vexa.Engine;
using Vexa.Engine.Text;
using Vexa.Engine.UI;

namespace Vexa.Framework;

/// <summary>The message box of the start-up.</summary>
public sealed class UILoadTip : UIBase
{
    [Setting("update")] private Button _btn_update = null!;
    [Setting("ignore")] private Button _btn_ignore = null!;
    [Setting("package")] private Button _btn_package = null!;
    [Setting("description")] private Label _label_desc = null!;

    public Action? OnOk { get; set; }

    public Action? OnCancle { get; set; }

    public MessageShowType Showtype { get; set; }

    public override void OnEnter(object param)
    {
        base.OnEnter(param);
        // OneButton shows update alone, TwoButton shows package and ignore, ThreeButton shows all
        // three. Update and package lead to the same OnOk.
        _btn_update.Node.Active = Showtype is MessageShowType.OneButton or MessageShowType.ThreeButton;
        _btn_package.Node.Active = _btn_ignore.Node.Active = Showtype is MessageShowType.TwoButton or MessageShowType.ThreeButton;
        _label_desc.Text = param.ToString()!;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _btn_update.Clicked.Add(Confirm);
        _btn_package.Clicked.Add(Confirm);
        _btn_ignore.Clicked.Add(Decline);
    }

    /// <summary>
    /// The callback is read at the click, so OnOk may be set or replaced while the window is open.
    /// </summary>
    private void Confirm() => Answer(OnOk);

    private void Decline() => Answer(OnCancle);

    /// <summary>Closes before it acts, since the action may ask the next question.</summary>
    private void Answer(Action? action)
    {
        if (action is null)
        {
            _label_desc.Text = "";
            return;
        }
        UILoadMgr.Hide(UIDefine.UILoadTip);
        action();
    }
}
