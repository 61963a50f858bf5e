namespace Vexa.Game.Battle.Screens;

/// <summary>Points at something on the display, and follows the player through a first visit to his gear or his cards.</summary>
public sealed partial class LandscapeTutorialMaskView : UIWindow
{
    /// <summary>Where the hand points in the window that a step has opened.</summary>
    private static readonly Vector3 Inside = new(231, 50, 0);

    private int currStep;

    public override string UIPath => "Battle/";

    public override UIWindowType GetWindowType() => UIWindowType.WindowTop;

    public override MaskType GetModalType() => MaskType.NormalHaveClose;

    public void SetPos(Vector3 place, int step)
    {
        m_rect_Anim.LocalPosition = place;
        currStep = step;
    }

    protected override void OnRegisterEvent() => AddUIEvent(LobbyEventDefine.TutorialBtnTriggerEvent, OnButton);

    private void OnButton(string id)
    {
        switch (id)
        {
            case "equip" when currStep == 1:
                Open(GameProcedureDefine.HeroEquip);
                break;
            case "skillbtn" when currStep == 2:
                Open(GameProcedureDefine.SkillView);
                break;
            case "equip1" or "equip2" when currStep is 1 or 2:
                m_rect_Anim.LocalPosition = Inside;
                break;
            case "equip4" when currStep is 1 or 2:
                Close();
                EventMgr.Send(BattleEvent.BackMainProcedure);
                break;
        }
    }

    private void Open(GameProcedureDefine window)
    {
        EventMgr.Send(BattleEvent.PushProcedure, window);
        m_rect_Anim.LocalPosition = Inside;
    }
}
