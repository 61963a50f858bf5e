/*
 * Keeps the lobby's name, level, energy, currencies and borrowed item slot in step with the
 * player's data, through events, a timer listener and RefreshUI. Gains from a battle are already
 * in the player's totals when they arrive, so LetGainsFly notes them in flying and Here subtracts
 * them until Land removes them. TakeOff starts the effects, and Land redraws the counters and then
 * lets waiting popups come. LetGainsFly has to run before the first redraw after a settlement, or
 * the counters would show the full sum too early.
 */
using Common;
using Vexa.Engine.UI;

namespace Vexa.Game.Lobby;

/// <summary>Who the player is and what he has, kept up to date.</summary>
public partial class LandscapeMainLobbyView
{
    /// <summary>Gains wait until the eye has found the town.</summary>
    private const float GainDelay = 0.6f;

    /// <summary>The item in the slot that windows can borrow; below 1 it is energy.</summary>
    private int pointItemId = -1;

    /// <summary>What is still on its way to its counter.</summary>
    private readonly Dictionary<PlayerCurrencyType, double> flying = [];

    private static PlayerModule Me => Player.PlayerModule;

    private void RegisterValues()
    {
        AddUIEvent(LobbyEventDefine.PlayerOnCurrencyChangeEvent, (_, _, _, _) => ShowValues());
        AddUIEvent(LobbyEventDefine.PlayerNameFrameHeadChange, ShowPlayer);
        AddUIEvent(LobbyEventDefine.ChangeCurrentDisplay, OnChangeCurrentDisplay);
        AddUIEvent(LobbyEventDefine.PropChange, OnPropChange);
        // This listener is not one of the AddUIEvent registrations, so OnDestroy takes it off by
        // hand.
        Me.AddEnegryTimerListener(OnEnegryTime);
        m_btn_HeadIcon.Clicked.Add(static () => UIManager.Instance.ShowWindow<LandscapeUserInfoView>());
        m_btn_Setting.Clicked.Add(static () => UIManager.Instance.ShowWindow<LandscapeSetupView>());
        m_btn_AddEnegry.Clicked.Add(static () => UIManager.Instance.ShowWindow<LandscapeEnegryBuyingView>());
        m_btn_AddDiamonds.Clicked.Add(() => NavigateToShop(NavigateType.ShopDiamonds));
        m_btn_AddGoldCoin.Clicked.Add(() => NavigateToShop(NavigateType.ShopGoldCoin));
        m_btn_AddPoint.Clicked.Add(OnPointClick);
    }

    /// <summary>What the last battle brought is still on its way to the counters, or about to set out.</summary>
    public bool HasGainsToCome => flying.Count > 0;

    protected override void OnDestroy()
    {
        // Without this the player module would go on calling a window that is gone.
        Me.RemoveEnegryTimerListener(OnEnegryTime);
        base.OnDestroy();
    }

    private void RefreshUI()
    {
        ShowPlayer();
        ShowValues();
        OnChangeCurrentDisplay(pointItemId);
        // Asked for directly, so the countdown is right before the listener next speaks.
        OnEnegryTime(Me.EnegryTimerRunning, Me.GetReplayEnegryLeftTime());
        UpdateBtnState();
        RefreshTaskUIInfo();
    }

    private void ShowPlayer()
    {
        m_text_UserName.Text = Me.PlayerName;
        m_btn_HeadIcon.Node.Get<Image>()!.Sprite = IconMgr.Instance.OfHead(Me.Icon);
        m_img_FrameIcon.Sprite = IconMgr.Instance.OfFrame(Me.Frame);
    }

    private void ShowValues()
    {
        m_text_Level.Text = GameUITool.FormatLevel((int)Me.Level.Value);
        // With 30 of 120 experience the bar stands at 0.25. Where no experience is needed for a
        // next level the division is skipped and the bar is full.
        m_img_ExpFill.FillAmount = Me.GetLevelExp() is > 0 and var need ? (float)(Me.Exp.Value / need) : 1;
        m_text_Enegry.Text = $"{(int)Me.Enegry.Value}/{PlayerModule.EnegryReplyMax}";
        m_text_Diamonds.Text = GameUITool.GetSimpleNumber((float)Here(PlayerCurrencyType.Diamonds));
        m_text_GoldCoin.Text = GameUITool.GetSimpleNumber((float)Here(PlayerCurrencyType.GoldCoin));
    }

    /// <summary>
    /// What the counter may show already: with 1500 owned and 300 still flying it is 1200.
    /// </summary>
    private double Here(PlayerCurrencyType type) => Me.CurrencyDic[type].Value - flying.GetValueOrDefault(type);

    /// <summary>
    /// Has to be read before the battle is settled; LetGainsFly compares the later totals with it.
    /// </summary>
    private static (double Gold, double Diamonds) ValuesNow() => (Me.GoldCoin.Value, Me.Diamonds.Value);

    /// <summary>Coins and gems from the last battle leave the chapter that brought them and fly to their counters, which grow as they land. Whatever comes by itself waits for them.</summary>
    private void LetGainsFly((double Gold, double Diamonds) had)
    {
        // Had 1200 and now 1500 gives 300 to fly. A total that fell counts as 0, so the counter is
        // not pushed above what is owned. Entries of 0 stay in flying too, until TakeOff lands
        // them.
        flying[PlayerCurrencyType.GoldCoin] = Math.Max(0, Me.GoldCoin.Value - had.Gold);
        flying[PlayerCurrencyType.Diamonds] = Math.Max(0, Me.Diamonds.Value - had.Diamonds);
        AddUITimer(GainDelay, TakeOff);
    }

    private void TakeOff()
    {
        // Nobody would see where they land while a new level is celebrated.
        if (UIManager.Instance.GetWindow<LandscapeLevelUpView>() is not null)
        {
            // Looks again after the same delay, as long as the level window is there.
            AddUITimer(GainDelay, TakeOff);
            return;
        }
        // The chapter button belongs to the page under m_go_BG, which may not have loaded yet;
        // then the gains start from the centre.
        var from = m_go_BG.FindDeep("m_btn_Chapter")?.Position ?? EffectMgr.GetCenterPos();
        var isCovered = UIManager.Instance.IsCovered(this);
        // Walks a copy, because Land can remove entries while the loop is still running.
        foreach (var (type, gain) in flying.ToArray())
        {
            var prop = (int)GameDataManager.CurrencyPropDic[type];
            // Without a gain, with the lobby covered, or when no effect could be played, no
            // callback will come, so the entry lands at once. Otherwise it would stay in flying
            // and hold the counter down.
            if (gain <= 0 || isCovered || EffectMgr.PlayEffect(prop, (float)gain, from, callback: () => Land(type)) is null)
                Land(type);
        }
    }

    private void Land(PlayerCurrencyType type)
    {
        // Removed before the redraw, so that Here gives the full sum, and before the check for a
        // destroyed window, so that HasGainsToCome can end.
        flying.Remove(type);
        if (IsDestroyed)
            return;
        ShowValues();
        LetOffersCome();
    }

    /// <summary>Nothing that comes by itself calls anybody away from what he has opened.</summary>
    private void LetOffersCome()
    {
        // Asks again every 0.6 seconds until the lobby is on top. After a challenge it does not
        // wait, since the challenge page opens over the lobby by itself.
        if (!ReturnsToChallenges && !UIManager.Instance.IsOnTop<LandscapeMainLobbyView>())
            AddUITimer(GainDelay, LetOffersCome);
        else
            PopupViewMgr.Instance.CheckReadyViewList();
    }

    private void OnEnegryTime(bool active, float leftTime)
    {
        m_text_EnegryLeftTime.Node.Active = active;
        if (active)
            m_text_EnegryLeftTime.Text = GameUITool.FormatTime((int)leftTime);
    }

    private void SetFightValue()
    {
        var bridge = AttributeBridgeManager.Instance;
        // FightValue is read below from this calculation, so it has to come first.
        bridge.CalculateAttribute(bridge.GetAttributeInfo());
        m_text_FightValue.SetLocalTextFormat("战斗力:{0}", TextSheet.UI, CommonFun.ConverK(bridge.FightValue));
        GameDataManager.Instance.PlayerModule.SetFightValue(bridge.FightValue);
    }

    /// <summary>
    /// Redraws the slot and remembers its item; with an id below 1 the energy button takes the
    /// place of the item button.
    /// </summary>
    private void OnChangeCurrentDisplay(int itemId)
    {
        pointItemId = itemId;
        m_btn_AddEnegry.Node.Active = itemId < 1;
        m_btn_AddPoint.Node.Active = itemId >= 1;
        // Energy has no id of its own in pointItemId, so its real item id is put in for the icon,
        // the count and the price row.
        var shown = itemId < 1 ? (int)PropDefine.Enegry : itemId;
        m_tf_pointIcon.Get<Image>()!.Sprite = IconMgr.Instance.Equip.Get(Rows.TbExternalPropItem[shown].Icon);
        m_text_Point.Text = GameUITool.GetSimpleNumber(Player.GetPropCount(shown));
        m_go_AddPointAdd.Active = Rows.TbPropItemBuy.GetOrDefault(shown) is not null;
    }

    private void OnPropChange(int itemId, int count, int change)
    {
        // Only the item in the slot matters here; calling the display method with the same id just
        // refreshes its count.
        if (itemId == pointItemId)
            OnChangeCurrentDisplay(itemId);
    }

    private void OnPointClick()
    {
        // A copy, so the buying window gets the item that was tapped even if the slot changes
        // meanwhile.
        var item = pointItemId;
        // Items with a row in the buying table open the purchase window; the others just show
        // their info bubble.
        if (Rows.TbPropItemBuy.GetOrDefault(item) is not null)
            UIManager.Instance.ShowWindow<LandscapeCommonBuyingView>(view => view.SetData(item));
        else
            GameDataManager.ShowInfoBubble(default, item);
    }
}
