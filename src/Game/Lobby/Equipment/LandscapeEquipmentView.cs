namespace Vexa.Game.Lobby;

/// <summary>The page of the bag and of what the hero wears.</summary>
public partial class LandscapeEquipmentView : UIWindow
{
    public override string UIPath => "Lobby/View/";

    public override MaskType GetModalType() => MaskType.NormalHaveClose;

    protected override void OnRegisterEvent() => m_btn_Back.Clicked.Add(Close);

    protected override void OnCreate()
    {
        base.OnCreate();
        WidgetOn<LandscapeEquipmentWidget>(m_go_Widget);
        GameDataManager.Instance.GuideModule.TryTriggerEvnet(GuideModule.NavigateEquipmentID);
    }

    protected override void OnVisible() => PlaySound("Lobby/Sound_Pop_Open");

    /// <summary>A battle that was waiting goes on, whichever way the player left.</summary>
    protected override void OnDestroy()
    {
        EventMgr.Send(BattleEvent.PopProcedure);
        PlaySound("Lobby/Sound_Pop_Close");
        base.OnDestroy();
    }
}
