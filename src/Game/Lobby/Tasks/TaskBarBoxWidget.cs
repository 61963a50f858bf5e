namespace Vexa.Game.Lobby;

/// <summary>A chest on a way: shut, lit when it can be opened, or open.</summary>
public sealed partial class TaskBarBoxWidget : UIWindowWidget
{
    private Action? tapped;

    public void Show(float target, ReceiveState state, Action tap)
    {
        tapped = tap;
        m_text_Count.Text = $"{target:0.##}";
        m_go_Light.Active = state == ReceiveState.Receivable;
        m_go_BoxOpen.Active = state == ReceiveState.Received;
        m_go_BoxShut.Active = state != ReceiveState.Received;
    }

    protected override void OnRegisterEvent() => m_btn_Box.Clicked.Add(() => tapped?.Invoke());
}
