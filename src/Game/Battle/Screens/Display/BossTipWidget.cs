namespace Vexa.Game.Battle.Screens;

/// <summary>Marks on the way through a level where a boss waits.</summary>
public sealed partial class BossTipWidget : UIWindowWidget
{
    public void SetDie(bool isBeaten) => m_go_die.Active = isBeaten;
}
