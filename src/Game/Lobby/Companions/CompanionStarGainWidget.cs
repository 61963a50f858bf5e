using Vexa.Engine.Drawing;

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
        List<(Sprite? Icon, float Now, float Next)> gifts =
            [.. now.Attributes.Zip(next.Attributes, static (now, next) => (IconMgr.Instance.OfAttribute(now.Type), now.Value, next.Value))];
        if (CompanionsExtension.TrickOf(now) is { } trick)
            gifts.Add((IconMgr.Instance.Equip.Get(now.Icon), trick.DamageRatio, CompanionsExtension.TrickOf(next)!.DamageRatio));
        ShowRow<CompareWidget, (Sprite? Icon, float Now, float Next)>(m_go_Gifts, gifts, static (line, gift) => line.ShowPercent(gift.Icon, gift.Now, gift.Next));
    }
}
