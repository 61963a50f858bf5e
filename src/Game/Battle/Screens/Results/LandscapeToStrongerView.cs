using Vexa.Engine.UI;

namespace Vexa.Game.Battle.Screens;

/// <summary>Where the hero can grow before the next try; first where something waits. Each way leads home first.</summary>
public sealed partial class LandscapeToStrongerView : DialogView
{
    private const int MostWays = 5;

    /// <summary>Badges count in steps.</summary>
    private const float SecondsToCount = 0.1f;

    private static Action? openNext;

    private readonly List<(Node Card, RedPathType Badge)> ways = [];

    /// <summary>Better gear is the first way that opens. Until then a newcomer isn't sent to look for one.</summary>
    public static bool HasWay => FunctionUnlockMgr.Instance.IsUnlocked(FunctionType.Hero);

    /// <summary>The player comes home on his way to a page that makes him stronger.</summary>
    public static bool IsLeading => openNext is not null;

    public override string UIPath => "Battle/";

    /// <summary>Gives him what the fight has brought, and opens once the badges have counted it.</summary>
    public static void ShowAfter(UIWindow result)
    {
        AttributeBridgeManager.Instance.TrySettle();
        result.AddUITimer(SecondsToCount, static () => UIManager.Instance.ShowWindow<LandscapeToStrongerView>(), isUnscaled: true);
    }

    protected override void OnRegisterEvent()
    {
        m_btn_close.Clicked.Add(Close);
        Lead<LandscapeEquipmentView>(m_btn_EqupGoBtn, FunctionType.Equipment, RedPathType.EquipmentPage);
        Lead<LandscapeHeroView>(m_btn_HeroGoBtn, FunctionType.Hero, RedPathType.Hero);
        Lead<LandscapeTalentNewView>(m_btn_TalentGoBtn, FunctionType.Talent, RedPathType.TalentPage);
        Lead<LandscapeMagicCardView>(m_btn_CardGoBtn, FunctionType.MagicCard, RedPathType.MagicCardPage);
        Lead<LandscapeShopView>(m_btn_GemGoBtn, FunctionType.GemSystem, RedPathType.EternalPool);
        Lead<LandscapePetView>(m_btn_PetGoBtn, FunctionType.Pet, RedPathType.EquipPet);
        Lead<LandscapeWingView>(m_btn_WingGoBtn, FunctionType.Wing, RedPathType.EquipWing);
        foreach (var (place, way) in ways.OrderByDescending(static way => RedotMgr.Instance.GetNodeValue(way.Badge) > 0).Index())
        {
            way.Card.MoveToLast();
            way.Card.Active = place < MostWays;
        }
    }

    private void Lead<TPage>(Button button, FunctionType function, RedPathType badge) where TPage : UIWindow, new()
    {
        var card = button.Node.Parent!;
        card.Active = false;
        if (!FunctionUnlockMgr.Instance.IsUnlocked(function))
            return;
        ways.Add((card, badge));
        RedotMgr.Instance.CreatRedPoint(this, button.Node, badge);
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
        // After some fights the lobby turns to a page of its own first.
        TimerMgr.Instance.AddTimer(static _ =>
        {
            openNext?.Invoke();
            openNext = null;
        }, 0, isUnscaled: true);
    }
}
