using Vexa.Engine.UI;

namespace Vexa.Game.Lobby;

/// <summary>A page of the lobby that is a widget on the node made for it.</summary>
public abstract class LobbyPageWidget : UIWindowWidget, ILobbyCenterWeightBase
{
    public Panel RectTransform => transform;

    public void BindGoInst(UIWindow parent, Node go)
    {
        GameUITool.ResetLocal(go);
        Create(parent, go);
        GameUITool.FillRectLayout(go);
    }

    public abstract void OnEnter(ActionParam param, bool reEnter);

    public virtual void OnLeave() { }
}
