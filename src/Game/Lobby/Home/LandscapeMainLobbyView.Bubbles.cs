using Vexa.Engine.UI;

namespace Vexa.Game.Lobby;

/// <summary>Small explanations over whatever is open in the lobby. Each kind is made once.</summary>
public partial class LandscapeMainLobbyView
{
    private InfoBubbleWidget? bubbleWidget;
    private SimpleInfoBubbleWidget? infoBubbleWidget;
    private InfoPropBubbleWidget? _propBubbleWidget;
    private LobbyGuideHanderWidget? guideHand;

    /// <summary>Says something in the player's language beside a place of the world.</summary>
    public void ShowSimpleInfoBubble(Vector3 pos, string info, Action? callBack = null, Vector3 offset = default)
    {
        if (Take(ref infoBubbleWidget, UIManager.Instance.HighTipLayer, pos, offset) is { } room)
            infoBubbleWidget!.Init(room.X, room.Y, info, callBack);
    }

    /// <summary>Explains an item in the middle of the screen, wherever it was tapped.</summary>
    public void ShowInfoBubble(Vector3 pos, int ID, Action? callBack = null, Vector3 offset = default, string expandStr = "")
    {
        if (Take(ref bubbleWidget, UIManager.Instance.HighTipLayer) is { } room)
            bubbleWidget!.Init(room.X, room.Y, ID, callBack, expandStr);
    }

    /// <summary>The same with words in the player's language.</summary>
    public void ShowInfoBubble(Vector3 pos, string info, string title, Action? callBack = null, Vector3 offset = default)
    {
        if (Take(ref bubbleWidget, UIManager.Instance.HighTipLayer) is { } room)
            bubbleWidget!.Init(room.X, room.Y, info, title, callBack);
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
        if (Take(ref bubble, layer) is not { } room)
            return null;
        bubble!.Node.Position = pos;
        bubble.Node.LocalPosition += offset;
        return room;
    }

    private Vector2? Take<T>(ref T? bubble, Node? layer) where T : UIWindowWidget, new()
    {
        if (layer is not Panel screen)
            return null;
        bubble ??= CreateWidgetByResPath<T>($"Prefab/UI/Lobby/Widget/{typeof(T).Name}{AssetEndings.Template}", screen, visible: false);
        return bubble is null ? null : screen.Size;
    }
}
