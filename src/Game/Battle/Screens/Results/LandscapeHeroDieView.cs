/*
 * Offers a fallen hero's player a revival for a revive coin, for diamonds or after an advert, or
 * the end of the battle. Each of these answers passes through Leave, which stops the clock and
 * hides the window before it acts. Revive then wakes the hero and sends PopProcedure, while the
 * exit pushes Failed. OnVisible picks the payment on offer and restarts the clock; ShowCard keeps
 * the advert and card buttons in step with the monthly card.
 */
using Vexa.Engine.Text;
using Vexa.Engine.UI;

namespace Vexa.Game.Battle.Screens;

/// <summary>The hero has fallen: the player may bring him back, or end the battle.</summary>
public partial class LandscapeHeroDieView : UIWindow
{
    private const int ReviveCoins = 1;
    private const int Diamonds = 50;

    /// <summary>How long the countdown looks; the player may take longer.</summary>
    private const float Countdown = 5;

    /// <summary>
    /// Kept so that Leave can stop it and OnVisible can replace it.
    /// </summary>
    private Tween? countdown;

    public override string UIPath => "Battle/";

    private static GameDataManager Player => GameDataManager.Instance;

    public override UIWindowType GetWindowType() => UIWindowType.WindowTop;

    public override MaskType GetModalType() => MaskType.NormalNoClose;

    protected override void OnRegisterEvent()
    {
        Sell(m_btn_reviveCoin, m_text_reviveCoin, PropDefine.ReviveCoin, ReviveCoins);
        Sell(m_btn_daimond, m_text_daimond, PropDefine.Diamonds, Diamonds);
        m_btn_ad.Get<AdsButton>()!.AddRewardAction(() => Leave(Revive));
        m_btn_buy_card.Clicked.Add(static () => UIManager.Instance.ShowWindow<PermanentPrivilegeView>());
        m_btn_exit.Clicked.Add(() => Leave(static () => EventMgr.Send(BattleEvent.PushProcedure, GameProcedureDefine.Failed)));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        PaintWith(ShowCard, Player.MonthlyCardModule);
    }

    protected override void OnVisible()
    {
        PlaySound($"Battle/{SoundRes.Sound_Fail}");
        BattleResult.ShowFallen(m_go_Finn, m_go_Lying, m_go_Sitting);
        // Just one of the two payments is offered: diamonds appear only when there are too few
        // revive coins.
        var hasCoins = Player.EnoughProp((int)PropDefine.ReviveCoin, ReviveCoins);
        (m_btn_reviveCoin.Node.Active, m_btn_daimond.Node.Active) = (hasCoins, !hasCoins);
        // A clock from an earlier showing would otherwise keep writing to the same label and image
        // as the new one.
        countdown?.Stop();
        m_go_Clock.Active = true;
        // Reaching zero only hides the clock; no answer is chosen for the player.
        countdown = Tween.Of(m_img_progress).Value(Countdown, 0, Countdown, ShowTime, Ease.Linear).Then(() => m_go_Clock.Active = false);
    }

    /// <summary>Whoever has the card needs no advert.</summary>
    private void ShowCard()
    {
        m_btn_buy_card.Node.Active = FunctionUnlockMgr.Instance.IsUnlocked(FunctionUnlockMgr.FunctionType.MonthlyCard) && !Player.MonthlyCardModule.IsProCard();
        m_btn_ad.Get<AdsButton>()!.ChangeStatus();
    }

    /// <summary>
    /// Rounds up, so 4.2 seconds left reads 5 while the ring is filled to 0.84, and 0 appears only
    /// at the very end.
    /// </summary>
    private void ShowTime(float left)
    {
        m_text_time.Text = $"{MathF.Ceiling(left)}";
        m_img_progress.FillAmount = left / Countdown;
    }

    private void Sell(Button button, Label price, PropDefine item, int count)
    {
        price.Text = $"{count}";
        button.Clicked.Add(() =>
        {
            // CostProp both checks and pays, so the window is left only once the price has been
            // taken; otherwise it stays open with a tip.
            if (Player.CostProp((int)item, count))
                Leave(Revive);
            else
                GameDataManager.ShowPropNotEnoughTip(item);
        });
    }

    private static void Revive()
    {
        // The hero is revived before the procedure is popped, so he is no longer waiting for it
        // when that event goes out.
        GameBattleManager.Instance.SceService.HeroService.Revive(isAuto: false);
        EventMgr.Send(BattleEvent.PopProcedure);
    }

    /// <summary>A window that is closing takes no second answer.</summary>
    private void Leave(Action andThen)
    {
        countdown?.Stop();
        Show(false);
        andThen();
    }
}
