using System.Collections;
using Vexa.Engine.UI;
using Vexa.Game.Battle.Services;

namespace Vexa.Game.Lobby;

/// <summary>The cards of a group and what they make together. In a fight, each level of the hero wakes one of them.</summary>
public sealed partial class LandscapeMagicCardGroupView : UIWindow
{
    /// <summary>Stands for the group's own cards among its combinations.</summary>
    public const int AllCards = -1;

    /// <summary>Stands for the combination itself among its parts.</summary>
    public const int Whole = -1;

    /// <summary>So many sleeping cards have keys.</summary>
    private const int MostKeys = 3;

    /// <summary>Until the next card is shown, the player sees how one wakes.</summary>
    private const double SecondsToWake = 0.8;

    private readonly List<int> needMainCards = [];
    private (int Entry, int Card)[] sleepers = [];
    private int selectCardGroupIndex;
    private int currSelectMainIndex;
    private int currSelectSubIndex;
    private bool hasInitSelectInActiveMode;

    public override string UIPath => "Lobby/View/";

    /// <summary>The hero is in a fight, and cards can be woken.</summary>
    public bool IsActiveCardState { get; private set; }

    private static ServiceCenter Battle => GameBattleManager.Instance.SceService;

    private static MagicCardModule Cards => MagicCards.Module;

    private static int PointsLeft => Battle.MagicCardService.PointsLeft;

    private MagicCardItemWidget Face => WidgetOn<MagicCardItemWidget>(m_go_Face);

    private IReadOnlyList<int> Group => Cards.Groups.GetValueOrDefault(selectCardGroupIndex)?.group ?? [];

    /// <summary>The card that is looked at: a part, or the combination itself.</summary>
    private int Selected => currSelectSubIndex == Whole ? needMainCards[currSelectMainIndex] : CardsOf(needMainCards[currSelectMainIndex])[currSelectSubIndex];

    public override UIWindowType GetWindowType() => UIWindowType.WindowTop;

    public override MaskType GetModalType() => MaskType.NormalNoClose;

    public void SetId(int group, bool isActivation)
    {
        (selectCardGroupIndex, IsActiveCardState, hasInitSelectInActiveMode) = (group, isActivation, false);
        (currSelectMainIndex, currSelectSubIndex) = (0, 0);
        RefreshUI();
        if (isActivation && GameBattleManager.AutoBattle)
            m_canvas!.After(0, OnDoActive);
    }

    /// <summary>Shows a card, and wakes one that is shown already.</summary>
    public void OnTapOne(int entry, int card)
    {
        if (m_btn_DoActive.Node.Active && IsSelectSameCurrSelectInfo(entry, card))
            OnDoActive();
        else
            OnSelectOne(entry, card);
    }

    public void OnSelectOne(int entry, int card)
    {
        (currSelectMainIndex, currSelectSubIndex) = (entry, card);
        RefreshUI();
    }

    /// <summary>In a fight a card shines wherever it stands, otherwise only where it was touched.</summary>
    public bool IsSelectSameCurrSelectInfo(int entry, int card) => IsActiveCardState && card != Whole && currSelectSubIndex != Whole
        ? CardsOf(needMainCards[entry])[card] == Selected
        : (entry, card) == (currSelectMainIndex, currSelectSubIndex);

    /// <summary>The first cards that sleep have the keys 1, 2 and 3.</summary>
    public Key KeyOf(int entry, int card) => Array.IndexOf(sleepers, (entry, card)) is >= 0 and < MostKeys and var place ? Key.Digit1 + place : Key.None;

    public IReadOnlyList<int> CardsOf(int entry) => entry == AllCards ? Group : MagicCards.Row(entry).ActiveLimit;

    /// <summary>Whether a card sleeps; outside of a fight none does.</summary>
    public bool IsAsleep(int card) => IsActiveCardState
        && (MagicCards.Row(card).ActiveLimit is { Length: > 0 } parts ? parts.Any(IsAsleep) : !Battle.MagicCardService.ActiveCardList.ContainsKey(card));

    protected override void OnRegisterEvent()
    {
        m_btn_close.Clicked.Add(Leave);
        m_btn_DoActive.Clicked.Add(OnDoActive);
        m_btn_AutoShow.Clicked.Add(OnAutoShowClick);
    }

    protected override void OnVisible() => PlaySound("Lobby/Sound_Pop_Open");

    protected override void OnDestroy()
    {
        PlaySound("Lobby/Sound_Pop_Close");
        base.OnDestroy();
    }

    private void RefreshUI()
    {
        needMainCards.Clear();
        needMainCards.AddRange(MagicCards.CombinationsOf(Group).Select(static row => row.ID));
        if (Group.Count > 0)
            needMainCards.Add(AllCards);
        sleepers = IsActiveCardState ? FindSleepers() : [];
        if (IsActiveCardState && !hasInitSelectInActiveMode)
            SelectFirstSleeper();
        currSelectMainIndex = Math.Clamp(currSelectMainIndex, 0, Math.Max(0, needMainCards.Count - 1));
        ShowRow<MagicCardGroupListWidget, int>(m_rect_Content, Enumerable.Range(0, needMainCards.Count), (entry, index) => entry.OnEnter(needMainCards[index], index));
        var isEmpty = needMainCards.Count == 0;
        m_go_not.Active = isEmpty;
        m_go_Card.Active = !isEmpty;
        m_go_ActiveCountBg.Active = m_btn_AutoShow.Node.Active = IsActiveCardState && !isEmpty;
        m_go_AutoShowTagRight.Active = Cards.NotAutoShow;
        m_go_EnterCardGrouped.Active = !IsActiveCardState;
        if (!isEmpty)
            RefreshLeftUI(MagicCards.Row(Selected));
        if (!IsActiveCardState || isEmpty)
        {
            m_btn_DoActive.Node.Active = false;
            m_text_info.Text = "";
            return;
        }
        m_btn_DoActive.Node.Active = currSelectSubIndex != Whole && IsAsleep(Selected);
        m_btn_DoActive.SetButtonWithChildGray(PointsLeft > 0);
        m_text_info.SetLocalText(m_btn_DoActive.Node.Active ? "" : IsAsleep(Selected) ? "未激活" : "<color=#00ff00>已激活</color>", TextSheet.UI);
        m_text_ActiveCount.SetLocalTextFormat(PointsLeft < 1 ? "可激活数：(<color=#ff0000>{0}</color>)" : "可激活数：(<color=#00ff00>{0}</color>)", TextSheet.UI, PointsLeft);
    }

    /// <summary>What unfinished combinations still lack, then the others: each card where it stands first.</summary>
    private (int Entry, int Card)[] FindSleepers() => [.. Enumerable.Range(0, needMainCards.Count)
        .SelectMany(entry => CardsOf(needMainCards[entry]).Select((id, card) => (ID: id, Place: (entry, card))))
        .Where(slot => IsAsleep(slot.ID)).DistinctBy(static slot => slot.ID).Select(static slot => slot.Place)];

    private void SelectFirstSleeper()
    {
        hasInitSelectInActiveMode = true;
        if (sleepers.Length == 0)
            return;
        (currSelectMainIndex, currSelectSubIndex) = sleepers[0];
        StartStepRoutine(ScrollToSleepers());
    }

    /// <summary>Brings the cards that have keys into sight. They have their places a frame after the list was filled.</summary>
    private IEnumerator ScrollToSleepers()
    {
        yield return Wait.EndOfFrame;
        var (list, hidden) = (m_scroll_List.Viewport.Height, m_rect_Content.Height - m_scroll_List.Viewport.Height);
        if (hidden > 0 && m_rect_Content.GetAll<Button>().FirstOrDefault(static button => button.Key == Key.Digit1) is { } first)
            m_scroll_List.VerticalPosition = 1 + (m_rect_Content.ToLocal(first.Node.Position.AsVector2()).Y + list / 2) / hidden;
    }

    private void RefreshLeftUI(MagicCardListCfg card)
    {
        m_text_cardType.SetLocalText(card.IsCombination() ? "魔法卡组" : "魔法卡");
        Face.ShowCard(card, Cards.GetMagicCardStar(card.ID));
        Face.Sleep(IsAsleep(card.ID));
    }

    private void OnDoActive()
    {
        if (PointsLeft < 1)
        {
            GameDataManager.ShowMessageTip("没有足够的魔晶");
            if (GameBattleManager.AutoBattle)
                Leave();
            return;
        }
        var card = Selected;
        Battle.MagicCardService.ActiveOneCard(card, Cards.GetMagicCardStar(card));
        RefreshUI();
        Face.WakeUp();
        Tell("已激活魔卡：{0}", card);
        foreach (var whole in needMainCards.Where(entry => entry != AllCards && MagicCards.Row(entry).ActiveLimit.Contains(card) && !IsAsleep(entry)))
            Tell("已激活卡组：{0}", whole);
        if (PointsLeft < 1)
            Leave();
        else
            m_canvas!.After(SecondsToWake, GoOn);
    }

    /// <summary>Shows the next card that sleeps, unless the player has chosen one meanwhile.</summary>
    private void GoOn()
    {
        if (IsAsleep(Selected))
            return;
        SelectFirstSleeper();
        RefreshUI();
        if (GameBattleManager.AutoBattle)
            OnDoActive();
    }

    private static void Tell(string news, int card) => GameDataManager.ShowDropItemGetMessageTip(
        LocalizationMgr.Instance.GetTextFormat(news, TextSheet.UI, LocalizationMgr.Instance.GetText(MagicCards.Row(card).Name)));

    private void OnAutoShowClick()
    {
        Cards.SetAutoShow(!Cards.NotAutoShow);
        m_go_AutoShowTagRight.Active = Cards.NotAutoShow;
    }

    private void Leave()
    {
        Show(false);
        EventMgr.Send(BattleEvent.PopProcedure);
    }
}
