using Vexa.Engine.Text;
using Vexa.Engine.UI;

namespace Vexa.Game.Battle.Screens;

/// <summary>Where the hero can grow before the next try. Each way leads home first.</summary>
public sealed partial class LandscapeToStrongerView : DialogView
{
    private static Action? openNext;

    /// <summary>Better gear is the first way that opens. Until then a newcomer isn't sent to look for one.</summary>
    public static bool HasWay => FunctionUnlockMgr.Instance.IsUnlocked(FunctionType.Hero);

    public override string UIPath => "Battle/";

    protected override void OnRegisterEvent()
    {
        m_btn_close.Clicked.Add(Close);
        Lead<LandscapeEquipmentView>(m_btn_EqupGoBtn, m_text_EqupLock, FunctionType.Hero);
        Lead<LandscapeMagicCardView>(m_btn_CardGoBtn, m_text_CardLock, FunctionType.MagicCard);
        Lead<LandscapeWingView>(m_btn_WingGoBtn, m_text_WingLock, FunctionType.Wing);
        Lead<LandscapePetView>(m_btn_PetGoBtn, m_text_PetLock, FunctionType.Pet);
        Lead<LandscapeShopView>(m_btn_GemGoBtn, m_text_GemLock, FunctionType.GemSystem);
    }

    /// <summary>A way that is still closed says what opens it.</summary>
    private static void Lead<TPage>(Button button, Label closed, FunctionType function) where TPage : UIWindow, new()
    {
        var isOpen = FunctionUnlockMgr.Instance.IsUnlocked(function);
        (button.Node.Active, closed.Node.Active) = (isOpen, !isOpen);
        closed.Text = FunctionUnlockMgr.Instance.GetCantLockMsg(function);
        button.Clicked.Add(GoTo<TPage>);
    }

    /// <summary>The page opens over the lobby, as soon as that is there.</summary>
    private static void GoTo<TPage>() where TPage : UIWindow, new()
    {
        openNext = static () => UIManager.Instance.ShowWindow<TPage>();
        GameEventMgr.Instance.RemoveEventListener(ModuleEvent.BackToHomeTrigger, Arrive);
        GameEventMgr.Instance.AddEventListener(ModuleEvent.BackToHomeTrigger, Arrive);
        BattleResult.GoHome();
    }

    private static void Arrive()
    {
        GameEventMgr.Instance.RemoveEventListener(ModuleEvent.BackToHomeTrigger, Arrive);
        openNext?.Invoke();
    }
}
