namespace Vexa.Game.Battle.Screens;

/// <summary>One line that the level has to say.</summary>
public sealed partial class LandscapeInBattleCommonTipsView() : PassingTip(2)
{
    public void SetId(string text) => m_text_Title_1.Text = text;
}
