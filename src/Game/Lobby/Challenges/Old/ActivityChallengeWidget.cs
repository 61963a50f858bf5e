/*
 * Fills a lobby page with a ComingsoomWidget. BindGoInst comes first, building the widget on a
 * reset node and stretching it; OnEnter then only shows it, whatever its arguments, and the back
 * button leaves through a lobby event.
 */
using Vexa.Engine;
using Vexa.Engine.UI;
using Vexa.Game.UI;

namespace Vexa.Game.Lobby;

/// <summary>The older fair's page: more is to come.</summary>
public sealed partial class ActivityChallengeWidget : UIWindowWidget, ILobbyCenterWeightBase
{
    public Panel RectTransform => transform;

    public void BindGoInst(UIWindow parent, Node go)
    {
        GameUITool.ResetLocal(go);
        Create(parent, go);
        GameUITool.FillRectLayout(go);
    }

    public void OnEnter(ActionParam param, bool reEnter) => Show();

    public void OnLeave() { }

    protected override void OnRegisterEvent() => m_btn_Back.Clicked.Add(() => EventMgr.Send(LobbyEventDefine.LobbyWeightBackHome));

    protected override void OnCreate()
    {
        base.OnCreate();
        CreateWidgetByType<ComingsoomWidget>(m_rect_content);
    }
}
