namespace Vexa.Game.Lobby;

/// <summary>Celebrates a new star of a pet, a pair of wings or an artifact.</summary>
public sealed partial class CompanionUpgradeStarSucView : DialogView
{
    public void Display(ICompanions all, int id)
    {
        m_go_Figure.ShowFigure(all, id);
        WidgetOn<CompanionStarGainWidget>(m_go_Gains).Show(all, id, all.StarsOf(id) - 1);
    }

    protected override void OnRegisterEvent() => m_btn_Close.Clicked.Add(Close);
}
