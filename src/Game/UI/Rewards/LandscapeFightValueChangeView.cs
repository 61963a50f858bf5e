namespace Vexa.Game.UI;

/// <summary>Lets the player's power flash over the lobby whenever it has grown.</summary>
public sealed partial class LandscapeFightValueChangeView : UIWindow
{
    private const double ShortestPause = 1;

    private int oldValue;
    private double time;

    public override string UIPath => "Lobby/View/";

    public override UIWindowType GetWindowType() => UIWindowType.WindowTop;

    public override MaskType GetModalType() => MaskType.NoneType;

    public void ShowValue(int value)
    {
        m_go_Main.Active = false;
        m_go_Main.Active = true;
        PlaySound("Lobby/power");
        var number = m_text_FightValue.Node.GetOrAdd<TextNumberChange>();
        number.SetOldValue(0);
        number.NumberChangeToTarget(LocalizationMgr.Instance.GetText("战斗力:{0}"), value);
    }

    protected override void OnRegisterEvent()
    {
        AddUIEvent(ModuleEvent.EquipmentOnItemChange, (_, _, _, isReplace) =>
        {
            if (!isReplace)
                Refresh();
        });
        AddUIEvent(ModuleEvent.HeroChange, Refresh);
        AddUIEvent(LobbyEventDefine.Hero.OnHeroUpgradeLevel, Refresh);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        m_go_Main.Active = false;
        (oldValue, time) = (MeasureFightValue(), Node.Clock.Now);
    }

    private static int MeasureFightValue()
    {
        var bridge = AttributeBridgeManager.Instance;
        bridge.CalculateAttribute(bridge.GetAttributeInfo());
        return bridge.FightValue;
    }

    /// <summary>Changes that follow too soon show with a later one.</summary>
    private void Refresh()
    {
        if (Node.Clock.Now - time < ShortestPause)
            return;
        var value = MeasureFightValue();
        if (value > oldValue)
        {
            time = Node.Clock.Now;
            ShowValue(value);
        }
        oldValue = value;
    }
}
