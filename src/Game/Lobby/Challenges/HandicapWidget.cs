/*
 * Shows one handicap as an icon and a description, whose placeholders are filled from the row's
 * DescValue.
 */
namespace Vexa.Game.Lobby;

/// <summary>Something that makes a battle harder.</summary>
public sealed partial class HandicapWidget : UIWindowWidget
{
    public void Display(MapEffectCfg handicap)
    {
        m_img_Icon.Sprite = IconMgr.Instance.Common.Get(handicap.DebuffIcon);
        m_text_Desc.SetLocalTextFormat(handicap.Desc, TextSheet.Common, [.. handicap.DescValue]);
    }
}
