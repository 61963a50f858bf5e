namespace Vexa.Game.Lobby;

/// <summary>A place in the treasury, with or without an artifact on it.</summary>
public sealed partial class PlinthWidget : UIWindowWidget
{
    public void Show(ICompanions all, int id, Action<int> open)
    {
        m_go_VFX.Active = id > 0;
        m_go_Empty.Active = id == 0;
        m_go_Wing_skeleton.ShowFigure(all, id);
        m_btn_Open.Clicked.Clear();
        if (id > 0)
            m_btn_Open.Clicked.Add(() => open(id));
    }
}
