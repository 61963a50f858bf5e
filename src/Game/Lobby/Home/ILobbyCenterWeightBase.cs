using Vexa.Engine.UI;

namespace Vexa.Game.Lobby;

/// <summary>A page that fills the middle of the lobby.</summary>
public interface ILobbyCenterWeightBase
{
    Panel RectTransform { get; }

    /// <summary>Takes the node that was made from its template.</summary>
    void BindGoInst(UIWindow parent, Node go);

    /// <summary>It is the page now; <paramref name="reEnter"/> when it was already.</summary>
    void OnEnter(ActionParam param, bool reEnter);

    void OnLeave();
}
