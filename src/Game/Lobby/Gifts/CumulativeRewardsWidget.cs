/*
 * Shows one gift with its rewards, its progress in money, a bar filled by spent / needed, and
 * marks for ready or taken.
 */
namespace Vexa.Game.Lobby;

/// <summary>A gift, and how much has to be spent for it.</summary>
public sealed partial class CumulativeRewardsWidget : UIWindowWidget
{
    public void Display(CumulativeRewards gift, float spent, float needed, GiftState state)
    {
        this.ShowRewards(m_rect_content, gift.Rewards);
        m_text_progress.Text = $"{Price(Math.Min(spent, needed))} / {Price(needed)}";
        m_img_bar.FillAmount = Math.Clamp(spent / needed, 0, 1);
        m_go_glow.Active = state == GiftState.Ready;
        m_go_arrow.Active = state == GiftState.Taken;
    }

    /// <summary>
    /// Whole sums drop their decimals; others keep as many as the current culture gives its
    /// currency.
    /// </summary>
    private static string Price(float money) => money.ToString(float.IsInteger(money) ? "C0" : "C", null);
}
