using Vexa.Engine.UI;
using Vexa.Game.Lobby;
using Vexa.Game.Player;

namespace Vexa.Game.UI;

/// <summary>How much the player has of something, on the upper edge of a page. A tap explains it.</summary>
public sealed partial class CurrencyWidget : UIWindowWidget
{
    private int id;

    public void Init(PropDefine prop)
    {
        id = (int)prop;
        m_img_Icon.Sprite = IconMgr.Instance.Equip.Get(id);
        Node.Get<Button>()!.Clicked.Add(() => GameDataManager.ShowInfoBubble(Node.Position, id));
        AddUIEvent(LobbyEventDefine.PropChange, (changed, _, _) =>
        {
            if (changed == id)
                Paint();
        });
        Paint();
    }

    private void Paint() => m_text_Count.Text = GameUITool.GetSimpleNumber(GameDataManager.Instance.GetPropCount(id));
}
