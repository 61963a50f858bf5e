using Vexa.Engine.UI;

namespace Vexa.Game.UI;

/// <summary>Lets the player's power flash over the lobby whenever it has grown, with what it has gained. The bag counts its power itself: there the gain flashes alone, above it.</summary>
public sealed partial class LandscapeFightValueChangeView : UIWindow
{
    /// <summary>Gains that follow each other so closely count as one.</summary>
    private const double ShortestPause = 1;

    /// <summary>In town it stands between the task and the ways to the right.</summary>
    private static readonly (Vector2 Anchor, Vector2 Place) InTown = (new(0.5f, 1), new(65, -120)), InBag = (new(0.2825f, 1), new(0, -12));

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
        var isInBag = UIManager.Instance.IsOpening<LandscapeEquipmentView>();
        var (main, (anchor, place)) = ((Panel)m_go_Main, isInBag ? InBag : InTown);
        (main.AnchorMin, main.AnchorMax, main.AnchoredPosition) = (anchor, anchor, place);
        var number = m_text_FightValue.Node.GetOrAdd<TextNumberChange>();
        number.SetOldValue(value - gain);
        number.NumberChangeToTarget($"{(isInBag ? "" : $"{LocalizationMgr.Instance.GetText("战斗力:{0}")}  ")}{GameUITool.GetColorTagStr("8CF08C", $"+{gain}")}", value);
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
        // What grows without a flash is not what the next piece brings.
        foreach (var module in AttributeBridgeManager.Sources)
        {
            if (module is not (EquipmentModule or HeroModule))
                AddUIEvent(module.Changed, () => oldValue = MeasureFightValue());
        }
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

    /// <summary>The heroes' page covers this one; what has changed there is told when it closes, unless the whole lobby goes.</summary>
    private void Refresh()
    {
        if (!HasNode || UIManager.Instance.GetWindow<LandscapeHeroView>() is not null)
            return;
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
