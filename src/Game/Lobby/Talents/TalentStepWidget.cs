using GameConfig.Player;
using Vexa.Engine.Drawing;

namespace Vexa.Game.Lobby;

/// <summary>An older talent as a button: dark until the player has it, marked when he can have it now.</summary>
public sealed partial class TalentStepWidget : UIWindowWidget
{
    private static readonly Colour Asleep = Colour.Parse("#5A5482");

    public void Show(TalentEntry step, TalentType line, Action<TalentType> tap)
    {
        var (talents, isKey) = (GameDataManager.Instance.TalentModule, line == TalentType.Vital);
        Node.Active = (isKey ? step.VitalEntry : step.Entry) > 0;
        m_btn_Step.Clicked.Clear();
        m_btn_Step.Clicked.Add(() => tap(line));
        m_img_Icon.Sprite = IconMgr.Instance.Talent.Get(isKey ? step.VitalIconSource : step.IconSource);
        m_img_Ring.Colour = m_img_Icon.Colour = talents.GetTalentData(line) >= step.ID ? Colour.White : Asleep;
        m_go_Ready.Active = talents.IsCanUnlcokTalent(step.ID, line);
    }
}
