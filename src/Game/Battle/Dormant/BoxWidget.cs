namespace Vexa.Game.Battle.Screens;

/// <summary>A chest on the field, and how far it is.</summary>
public sealed partial class BoxWidget : UIWindowWidget
{
    public void Show(float distance) => m_text_distance.Text = GameUITool.GetSimpleNumberFloor((int)distance) + "m";
}
