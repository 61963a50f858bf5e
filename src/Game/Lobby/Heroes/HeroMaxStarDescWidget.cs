/*
 * Shows one row of the star rewards against the total it is given. Reaching the number exactly is
 * enough to light it up.
 */
using Vexa.Engine.Drawing;

namespace Vexa.Game.Lobby;

/// <summary>What so many stars of all heroes together bring.</summary>
public sealed partial class HeroMaxStarDescWidget : UIWindowWidget
{
    private static readonly Colour Faint = Colour.Parse("#A9A0D6");
    private static readonly Colour Bright = Colour.Parse("#FFF6E0");

    public void Display(HeroMaxStarEntryCfg entry, int count)
    {
        var isReached = count >= entry.ActiveCount;
        var texts = entry.ActiveEntry.Select(TableManager.Instance.Config.InSkillExt.Get)
            .Select(static ext => LocalizationMgr.Instance.GetTextFormatFloatArgs(ext.Desc, ext.DescValue));
        m_text_desc.Text = string.Join("  ", texts);
        // The count stops at the goal: with a goal of 30, a total of 12 reads 12/30 and a total of
        // 35 reads 30/30.
        m_text_count.Text = $"{Math.Min(count, entry.ActiveCount)}/{entry.ActiveCount}";
        m_text_count.Colour = m_text_desc.Colour = isReached ? Bright : Faint;
        m_go_reached.Active = isReached;
    }
}
