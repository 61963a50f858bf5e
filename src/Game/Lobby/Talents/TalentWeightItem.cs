using GameConfig.Player;

namespace Vexa.Game.Lobby;

/// <summary>A step of the older talents, and the key talent beside it if there is one.</summary>
public sealed partial class TalentWeightItem : UIWindowWidget
{
    public void Show(TalentEntry step, Action<TalentType> tap)
    {
        var isOpen = GameDataManager.Instance.TalentModule.GetTalentData(TalentType.Normal) >= step.ID;
        var before = TableManager.Instance.Config.TbTalentEntry.GetOrDefault(step.ID - 1);
        m_img_Hight.Colour = m_img_Hight.Colour.WithAlpha(isOpen ? 0.3f : 0);
        m_go_Level.Active = step.Level > (before?.Level ?? 0);
        m_text_Level.Text = GameUITool.FormatLevel(step.Level);
        m_go_LevelLimit.Active = step.ID == TalentModule.GetLevelLimit();
        WidgetOn<TalentStepWidget>(m_go_Normal).Show(step, TalentType.Normal, tap);
        WidgetOn<TalentStepWidget>(m_go_Vital).Show(step, TalentType.Vital, tap);
    }
}
