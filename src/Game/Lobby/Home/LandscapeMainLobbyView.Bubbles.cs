using System.Numerics;
using Vexa.Engine;
using Vexa.Engine.UI;
using Vexa.Game.UI;

namespace Vexa.Game.Lobby;

/// <summary>Small explanations over whatever is open in the lobby. Each kind is made once.</summary>
public partial class LandscapeMainLobbyView
{
    private SimpleInfoBubbleWidget? infoBubbleWidget;
    private InfoPropBubbleWidget? _propBubbleWidget;
    private LobbyGuideHanderWidget? guideHand;

    /// <summary>Says something in the player's language beside a place of the world.</summary>
    public void ShowSimpleInfoBubble(Vector3 pos, string info, Action? callBack = null, Vector3 offset = default)
    {
        if (Take(ref infoBubbleWidget, UIManager.Instance.HighTipLayer, pos, offset) is { } room)
            infoBubbleWidget!.Init(room.X, room.Y, info, callBack);
    }

    public void ShowInfoPropBubble(Vector3 pos, IEnumerable<KeyValuePair<int, int>> propDic, Vector3 offset = default)
    {
        if (Take(ref _propBubbleWidget, UIManager.Instance.MidTipLayer, pos, offset) is { } room)
            _propBubbleWidget!.Init(room.X, propDic);
    }

    public void ShowGuideHand(Vector3 position)
    {
        guideHand ??= CreateWidgetByType<LobbyGuideHanderWidget>(UIManager.Instance.MidTipLayer);
        if (guideHand is null)
            return;
        guideHand.Node.Position = position;
        guideHand.Node.Active = true;
    }

    public void HideGuideHand() => guideHand?.Node.Active = false;

    /// <summary>Puts a bubble to its place and answers how much room its layer has.</summary>
    private Vector2? Take<T>(ref T? bubble, Node? layer, Vector3 pos, Vector3 offset) where T : UIWindowWidget, new()
    {
        if (layer is not Panel screen)
            return null;
        bubble ??= CreateWidgetByResPath<T>($"Prefab/UI/Lobby/Widget/{typeof(T).Name}{AssetEndings.Template}", screen, visible: false);
        if (bubble is null)
            return null;
        bubble.Node.Position = pos;
        bubble.Node.LocalPosition += offset;
        return screen.Size;
    }
}
