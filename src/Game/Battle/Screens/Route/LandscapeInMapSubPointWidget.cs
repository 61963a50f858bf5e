namespace Vexa.Game.Battle.Screens;

/// <summary>A stage on the map of its area.</summary>
public sealed partial class LandscapeInMapSubPointWidget : UIWindowWidget
{
    public void OnEnter(AreaChapterCfg chapter, int index, bool isPassed)
    {
        m_text_areatitle.Text = $"{index + 1}  {LocalizationMgr.Instance.GetText(chapter.Title)}";
        Node.SetChildGray(showDefault: !isPassed);
    }
}
