namespace Vexa.Game.UI;

/// <summary>Lets the player's power flash over the lobby whenever it has grown, with what it has gained.</summary>
public sealed partial class LandscapeFightValueChangeView : UIWindow
{
    /// <summary>Gains that follow each other so closely count as one.</summary>
    private const double ShortestPause = 1;

    private int oldValue;
    private int gained;
    private double time;

    public override string UIPath => "Lobby/View/";

    public override UIWindowType GetWindowType() => UIWindowType.WindowTop;

    public override MaskType GetModalType() => MaskType.NoneType;

    public void ShowValue(int value, int gain)
    {
        m_go_Main.Active = false;
        m_go_Main.Active = true;
        PlaySound("Lobby/power");
        var number = m_text_FightValue.Node.GetOrAdd<TextNumberChange>();
        number.SetOldValue(0);
        number.NumberChangeToTarget($"{LocalizationMgr.Instance.GetText("战斗力:{0}")}  {GameUITool.GetColorTagStr("8CF08C", $"+{gain}")}", value);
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
        oldValue = MeasureFightValue();
    }

    private static int MeasureFightValue()
    {
        var bridge = AttributeBridgeManager.Instance;
        bridge.CalculateAttribute(bridge.GetAttributeInfo());
        return bridge.FightValue;
    }

    private void Refresh()
    {
        var value = MeasureFightValue();
        var gain = value - oldValue;
        oldValue = value;
        if (gain < 0)
            m_go_Main.Active = false;
        if (gain <= 0)
            return;
        gained = m_go_Main.Active && Node.Clock.Now - time < ShortestPause ? gained + gain : gain;
        time = Node.Clock.Now;
        ShowValue(value, gained);
    }
}
