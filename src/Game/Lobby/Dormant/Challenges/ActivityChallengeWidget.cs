/*
 * Fills its content area with a ComingsoomWidget once, on creation; entering merely shows the
 * page.
 */
namespace Vexa.Game.Lobby;

/// <summary>The older fair's page: more is to come.</summary>
public sealed partial class ActivityChallengeWidget : LobbyPageWidget
{
    public override void OnEnter(ActionParam param, bool reEnter) => Show();

    /// <summary>
    /// The page does not close itself but sends the event for going back home.
    /// </summary>
    protected override void OnRegisterEvent() => m_btn_Back.Clicked.Add(() => EventMgr.Send(LobbyEventDefine.LobbyWeightBackHome));

    protected override void OnCreate()
    {
        base.OnCreate();
        CreateWidgetByType<ComingsoomWidget>(m_rect_content);
    }
}
