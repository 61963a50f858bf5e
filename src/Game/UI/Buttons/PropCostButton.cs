/*
 * Shows a price and whether the player can meet it, and takes it before the seller's action runs.
 * The price and its item come from the settings or from SetPropPerice; Refresh redraws them when
 * the button is shown, when the price is set and when the held amount of that item changes. A tap
 * runs Pay, which turns away a player who has too little, asks Question if there is one, and leads
 * to Take, where the price is taken and rewardEvent called.
 */
using System.Globalization;
using Vexa.Engine.Drawing;
using Vexa.Engine.Text;
using Vexa.Engine.UI;

namespace Vexa.Game.UI;

/// <summary>A button with a price: it tells whether the player can pay, takes the price at a tap, and calls who sells.</summary>
public sealed class PropCostButton : Component
{
    private const string Short = "<color=\"#FF0000\">{0}</color>/{1}";

    /// <summary>
    /// Zero means that no item was set by code, and GetPropID falls back to defaultProp.
    /// </summary>
    private int propId;

    /// <summary>Runs after a payment.</summary>
    public Action? rewardEvent { get; set; }

    /// <summary>Runs when the player cannot pay, in place of the usual tip.</summary>
    public Action? insufficientEvent { get; set; }

    /// <summary>Asked before a payment, in the player's language.</summary>
    public string? Question { get; set; }

    [Setting] public int prize { get; private set; }
    [Setting] public Label? prizeText { get; private set; }
    [Setting] public Image? propIcon { get; private set; }
    [Setting] public Colour prizeColorEnough { get; private set; } = Colour.White;

    /// <summary>For prices in a currency.</summary>
    [Setting] public Colour prizeColorNotEnough { get; private set; } = Colour.Parse("#FF0000");
    [Setting] public PropDefine defaultProp { get; private set; } = PropDefine.Diamonds;

    public bool Enough => GameDataManager.Instance.EnoughProp(GetPropID(), prize);

    public int GetPropID() => propId != 0 ? propId : (int)defaultProp;

    public void SetPropPerice(int prize, int propId)
    {
        (this.prize, this.propId) = (prize, propId);
        Refresh();
    }

    public void SetPropPerice(int prize) => SetPropPerice(prize, (int)defaultProp);

    public void SetPropPerice(int prize, PropDefine prop)
    {
        // Set first, since the overload called next takes the item from defaultProp.
        defaultProp = prop;
        SetPropPerice(prize);
    }

    public void SetPropPerice(PropInfo price) => SetPropPerice(price.Count, price.PropID);

    public void SetRewardAction(Action? action) => rewardEvent = action;

    public void AddRewardAction(Action action) => rewardEvent += action;

    public void SetInsufficientAction(Action? action) => insufficientEvent = action;

    protected override void OnCreated()
    {
        // A price below 1 in the settings becomes 1 here; SetPropPerice does not apply this floor.
        prize = Math.Max(prize, 1);
        Get<Button>()?.Clicked.Add(Pay);
    }

    protected override void OnShown()
    {
        // Changes are heard only while the button is shown, so the Refresh below catches up on
        // those missed while it was hidden.
        GameEventMgr.Instance.AddEventListener(LobbyEventDefine.PropChange, OnPropChange);
        Refresh();
    }

    protected override void OnHidden()
    {
        if (GameRun.IsRunning)
            GameEventMgr.Instance.RemoveEventListener(LobbyEventDefine.PropChange, OnPropChange);
    }

    private void OnPropChange(int id, int count, int change)
    {
        if (id == GetPropID())
            Refresh();
    }

    private void Refresh()
    {
        var id = GetPropID();
        if (propIcon.Exists())
            propIcon.Sprite = IconMgr.Instance.Equip.Get(EquipmentHelper.GetIconID(id, PropQuality.White));
        if (!prizeText.Exists())
            return;
        // A currency shows the price alone and tells by its colour whether it can be met.
        if (GameDataManager.IsCurrencyProp(id))
        {
            prizeText.Text = GameUITool.GetCountText(prize);
            prizeText.Colour = Enough ? prizeColorEnough : prizeColorNotEnough;
            return;
        }
        var held = GameDataManager.Instance.GetPropCount(id);
        prizeText.Colour = prizeColorEnough;
        // With 3 held and a price of 5 this writes a red 3 before /5; with 12000 held it writes
        // 12K/5.
        prizeText.Text = held < prize
            ? string.Format(CultureInfo.InvariantCulture, Short, held, prize)
            : $"{GameUITool.GetSimpleNumber(held)}/{GameUITool.GetSimpleNumber(prize)}";
    }

    private void Pay()
    {
        if (!Enough)
        {
            if (insufficientEvent is not null)
                insufficientEvent();
            else
                GameDataManager.ShowPropNotEnoughTip(GetPropID());
            return;
        }
        if (Question is { } question)
            UIManager.Instance.ShowWindow<LandscapeCommonOkCancelView>(view => view.ShowOkCancel(question, Take));
        else
            Take();
    }

    private void Take()
    {
        // Without a rewardEvent nothing is taken, as the check stops before CostProp. CostProp has
        // the last word, because time may have passed over the question since Enough was read.
        if (rewardEvent is not null && GameDataManager.Instance.CostProp(GetPropID(), prize, ChangeReason.ShopCost))
            rewardEvent();
    }
}
