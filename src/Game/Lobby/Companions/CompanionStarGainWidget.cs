namespace Vexa.Game.Lobby;

/// <summary>What another star does for a pet, a pair of wings or an artifact.</summary>
public sealed partial class CompanionStarGainWidget : UIWindowWidget
{
    /// <summary>Compares a number of stars with one more.</summary>
    public void Show(ICompanions all, int id, int stars)
    {
        var (now, next) = (all.Row(id, stars), all.Row(id, stars + 1));
        WidgetOn<StarWidget>(m_go_Now).Level = stars;
        WidgetOn<StarWidget>(m_go_Next).Level = stars + 1;
        ShowRow<CompareWidget, int>(m_go_Gifts, Enumerable.Range(0, now.Attributes.Length), (line, i) =>
            line.ShowPercent(IconMgr.Instance.OfAttribute(now.Attributes[i].Type), now.Attributes[i].Value, next.Attributes[i].Value));
    }
}
