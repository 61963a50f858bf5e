/*
 * Shows a card for each skill given to Reward, then hides itself and sends PopProcedure when the
 * player continues. It only displays: no skill is taught here.
 */
using Vexa.Game.Battle.Services;

namespace Vexa.Game.Battle.Screens;

/// <summary>Shows skills that the hero has just learned.</summary>
public sealed partial class RewardSkillView : UIWindow
{
    public override string UIPath => "Battle/";

    public override UIWindowType GetWindowType() => UIWindowType.WindowTop;

    public override MaskType GetModalType() => MaskType.NormalNoClose;

    public void Reward(IReadOnlyList<SkillGroupUnit> skills)
    {
        // Passes Index, where the wheel passes Next because its cards are filled before the skills
        // are learned.
        ShowRow<Skill2Widget, SkillGroupUnit>(m_go_root, skills, static (card, unit) => card.Display(unit.Config(), unit.Index));
        // Auto battle waits for no click and leaves at once.
        if (GameBattleManager.AutoBattle)
            OnClickContinue();
    }

    protected override void OnRegisterEvent() => m_btn_continue.Clicked.Add(OnClickContinue);

    private void OnClickContinue()
    {
        Show(false);
        EventMgr.Send(BattleEvent.PopProcedure);
    }
}
