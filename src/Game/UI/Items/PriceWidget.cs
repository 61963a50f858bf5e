/*
 * Fills a price cell with an icon, an amount in one of two colours, and a tap handler that opens
 * an info bubble.
 */
using Vexa.Engine.Drawing;

namespace Vexa.Game.UI;

/// <summary>One part of a price; of things in the bag also how many the player has.</summary>
public sealed partial class PriceWidget : UIWindowWidget
{
    private static readonly Colour TooLittle = Colour.Parse("#" + Tints.TooLittle);
    private static readonly Colour Enough = Colour.Parse("#FFF6E0");

    public void ShowPrice(int propId, int count)
    {
        var player = GameDataManager.Instance;
        m_img_Icon.Sprite = IconMgr.Instance.Equip.Get(EquipmentHelper.GetIconID(propId, PropQuality.White));
        // A currency shows just its cost; other things show held/needed, so 3 held of 5 reads
        // "3/5".
        m_text_Count.Text = GameDataManager.IsCurrencyProp(propId)
            ? GameUITool.GetSimpleNumber(count)
            : $"{GameUITool.GetSimpleNumber(player.GetPropCount(propId))}/{GameUITool.GetSimpleNumber(count)}";
        m_text_Count.Colour = player.EnoughProp(propId, count) ? Enough : TooLittle;
        // Without clearing, each further call on this cell would add another handler with an older
        // propId.
        m_btn_Icon.Clicked.Clear();
        m_btn_Icon.Clicked.Add(() => GameDataManager.ShowInfoBubble(Node.Position, propId));
    }
}
