/*
 * Looks up the hero's gifts by their IDs in OnVisible, fills one cell for each in rising order of
 * Quality, and sends PopProcedure when the window is destroyed.
 */
namespace Vexa.Game.Battle.Screens;

/// <summary>The gifts that the hero has found on this run.</summary>
public sealed partial class MysteryBagView : UIWindow
{
    public override string UIPath => "Battle/";

    public override UIWindowType GetWindowType() => UIWindowType.WindowTop;

    public override MaskType GetModalType() => MaskType.NormalNoClose;

    protected override void OnRegisterEvent() => m_btn_close.Clicked.Add(Close);

    protected override void OnVisible()
    {
        var rows = TableManager.Instance.Config.InSkillBuff;
        var held = GameBattleManager.Instance.SceService.HeroService.SkillBuffs.Select(id => rows[id]).OrderBy(static buff => buff.Quality);
        ShowList<SkillBuffBagWidget, SkillBuffCfg>(m_list_view, held, static (cell, buff) => cell.Display(buff));
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        // Sent from here and not from the button, so it goes out however the window comes to be
        // destroyed.
        EventMgr.Send(BattleEvent.PopProcedure);
    }
}
