/*
 * Fills the name, description and icon for both the bag's cells and the shop's cards, putting
 * buff.Value into the description's format.
 */
using Vexa.Engine.Text;
using Vexa.Engine.UI;

namespace Vexa.Game.Battle.Screens;

internal static class SkillBuffText
{
    /// <summary>Writes what a gift is and does.</summary>
    public static void Show(SkillBuffCfg buff, Label name, Label what, Image icon)
    {
        name.SetLocalText(buff.Name, TextSheet.UI);
        what.SetLocalTextFormat(buff.Desc, TextSheet.UI, buff.Value);
        icon.Sprite = IconMgr.Instance.SkillArt.Get(buff.Icon);
    }
}
