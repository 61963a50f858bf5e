namespace Vexa.Game.Lobby;

/// <summary>A chest on the way to something: closed, shining, or empty. Until it can be opened a tap shows what is in it.</summary>
public sealed partial class StepChestWidget : UIWindowWidget
{
    private Action? open;

    /// <param name="place">The further along its way, the finer the chest; counts from 0.</param>
    public void Show(int place, ReceiveState state, string label, PropInfo[] content, Action collect)
    {
        m_go_Closed.ShowOnly($"{place + 1}");
        m_go_Open.ShowOnly($"{place + 1}");
        m_go_Light.Active = state == ReceiveState.Receivable;
        m_go_Open.Active = m_go_Taken.Active = state == ReceiveState.Received;
        m_go_Closed.Active = state != ReceiveState.Received;
        m_text_Label.Text = label;
        open = state == ReceiveState.Receivable ? collect
            : () => GameDataManager.ShowInfoPropBubble(Node.Position, content, new(0, 50, 0));
    }

    protected override void OnRegisterEvent() => m_btn_Chest.Clicked.Add(() => open?.Invoke());
}
