using Vexa.Engine.UI;

namespace Vexa.Game.Battle.Screens;

/// <summary>Where the hero can grow before the next try. Each way leads home first.</summary>
public sealed partial class LandscapeToStrongerView : DialogView
{
    private static Action? openNext;

    public override string UIPath => "Battle/";

    protected override void OnRegisterEvent()
    {
        m_btn_close.Clicked.Add(Close);
        Lead<LandscapeEquipmentView>(m_btn_EqupGoBtn, FunctionType.Hero);
        Lead<LandscapeMagicCardView>(m_btn_CardGoBtn, FunctionType.MagicCard);
        Lead<LandscapeWingView>(m_btn_WingGoBtn, FunctionType.Wing);
        Lead<LandscapePetView>(m_btn_PetGoBtn, FunctionType.Pet);
        Lead<LandscapeShopView>(m_btn_GemGoBtn, FunctionType.GemSystem);
    }

    private static void Lead<TPage>(Button button, FunctionType function) where TPage : UIWindow, new()
    {
        var isOpen = FunctionUnlockMgr.Instance.IsUnlocked(function);
        button.Node.SetChildGray(showDefault: isOpen);
        button.Clicked.Add(() =>
        {
            if (isOpen)
                GoTo<TPage>();
            else
                GameDataManager.ShowMessageTip(FunctionUnlockMgr.Instance.GetCantLockMsg(function));
        });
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
