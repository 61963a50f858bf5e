/*
 * Shows the older fair as a window of its own, with a sound on opening and ActivityChallengeWidget
 * on the background.
 */
namespace Vexa.Game.Lobby;

/// <summary>The older fair.</summary>
public sealed partial class ActivityChallengeView : UIWindow
{
    public override string UIPath => "Lobby/View/";

    protected override void OnRegisterEvent() => m_btn_Back.Clicked.Add(Close);

    protected override void OnCreate()
    {
        base.OnCreate();
        PlaySound("Lobby/Sound_Pop_Open");
        // Needs m_go_BG to have at least one child.
        WidgetOn<ActivityChallengeWidget>(m_go_BG.Children[0]);
    }
}
