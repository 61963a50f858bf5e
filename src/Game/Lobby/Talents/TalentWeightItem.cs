/*
 * Paints one row of the older talent list: a normal step, its key talent, and the light behind
 * them. Show fills the row and HideItem empties it, and both first finish running tweens. Open
 * comes after Show, because it animates towards the size and colour it finds.
 */
using GameConfig.Player;
using Vexa.Engine.UI;

namespace Vexa.Game.Lobby;

/// <summary>A step of the older talents, and the key talent beside it if there is one.</summary>
public sealed partial class TalentWeightItem : UIWindowWidget
{
    private const double OpenTime = 0.5;

    private const float OpenSize = 1.4f;

    public void Show(TalentEntry step, Action<TalentType> tap)
    {
        // A jump still under way would go on writing its own size and colour over what is set
        // here.
        Tween.FinishAll(Node);
        var isOpen = GameDataManager.Instance.TalentModule.GetTalentData(TalentType.Normal) >= step.ID;
        var before = TableManager.Instance.Config.TbTalentEntry.GetOrDefault(step.ID - 1);
        Light(m_img_Hight, isOpen);
        m_go_Way.Active = true;
        // The level stands only where it rises: with levels 1, 1, 2 the first and third rows show
        // it. The first step is compared with 0.
        m_go_Level.Active = step.Level > (before?.Level ?? 0);
        m_text_Level.Text = GameUITool.FormatLevel(step.Level);
        m_go_LevelLimit.Active = step.ID == TalentModule.GetLevelLimit();
        WidgetOn<TalentStepWidget>(m_go_Normal).Show(step, TalentType.Normal, tap);
        WidgetOn<TalentStepWidget>(m_go_Vital).Show(step, TalentType.Vital, tap);
    }

    /// <summary>Leaves the row empty, beyond the last step.</summary>
    public void HideItem(bool isAllOpen)
    {
        Tween.FinishAll(Node);
        Light(m_img_Hight, isAllOpen);
        m_go_Way.Active = m_go_Level.Active = m_go_LevelLimit.Active = m_go_Normal.Active = m_go_Vital.Active = false;
    }

    /// <summary>A talent that was just taken jumps, and its row lights up.</summary>
    public void Open(TalentType line)
    {
        var talent = line == TalentType.Vital ? m_go_Vital : m_go_Normal;
        var size = talent.Scale;
        talent.Scale *= OpenSize;
        Tween.Of(Node).Scale(talent, size, OpenTime, Ease.OutBack);
        // The light of the row follows the normal talent alone, so a key talent only jumps.
        if (line == TalentType.Vital)
            return;
        var lit = m_img_Hight.Colour;
        Light(m_img_Hight, false);
        Tween.Of(Node).Tint(m_img_Hight, lit, OpenTime);
    }

    public Node GetItemBtn() => m_go_Normal;

    internal static void Light(Image ground, bool isOpen) => ground.Colour = ground.Colour.WithAlpha(isOpen ? 0.3f : 0);
}
