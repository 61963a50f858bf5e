namespace Vexa.Game.Lobby;

/// <summary>Asks before the forge melts down a piece of the finest kind.</summary>
public sealed partial class SynthesisConfirmView : DialogView
{
    public Action? OnConfirm { get; set; }

    public Action? OnCancel { get; set; }

    public override MaskType GetModalType() => MaskType.NormalNoClose;

    protected override void OnRegisterEvent()
    {
        m_btn_Confirm.Clicked.Add(() => Answer(OnConfirm));
        m_btn_Cancel.Clicked.Add(() => Answer(OnCancel));
        m_btn_Close.Clicked.Add(() => Answer(OnCancel));
    }

    private void Answer(Action? action)
    {
        action?.Invoke();
        Close();
    }
}
