namespace Vexa.Game.Battle.Screens;

/// <summary>A line about something that was picked up. It goes by itself.</summary>
public sealed partial class LandscapeMainBattleRewardWidget : UIWindowWidget
{
    private const float SecondsShown = 2.5f;

    private Routine? going;

    public void OnEnter(string text)
    {
        going?.Stop();
        Node.Active = true;
        m_text_reward.Text = text;
        m_uiAnimator_Bg_1.Intro();
        going = m_uiAnimator_Bg_1.After(SecondsShown, () => m_uiAnimator_Bg_1.Outro(then: () => Node.Active = false));
    }
}
