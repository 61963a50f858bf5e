using Vexa.Game.UI;

namespace Vexa.Game.Battle.Screens;

/// <summary>Points to an item beyond the edge of the screen.</summary>
public sealed partial class ItemTipsWidget : UIWindowWidget
{
    private int id;

    public void Show(int item, float distance, float turn)
    {
        if (item != id)
            m_img_icon.Sprite = IconMgr.Instance.FrameItem.Get(id = item);
        m_text_distance.Text = GameUITool.GetSimpleNumberFloor(distance) + "m";
        m_rect_arow.Turn = turn;
    }
}
