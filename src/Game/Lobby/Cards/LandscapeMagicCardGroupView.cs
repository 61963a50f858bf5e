using Vexa.Game.Battle.Services;

namespace Vexa.Game.Lobby;

/// <summary>The cards of a group and what they make together. In a fight, each level of the hero wakes one of them.</summary>
public sealed partial class LandscapeMagicCardGroupView : UIWindow
{
    /// <summary>Stands for the group's own cards among its combinations.</summary>
    public const int AllCards = -1;

    /// <summary>Stands for the combination itself among its parts.</summary>
    public const int Whole = -1;

    private readonly List<int> needMainCards = [];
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

    public void OnSelectOne(int entry, int card)
    {
        (currSelectMainIndex, currSelectSubIndex) = (entry, card);
        RefreshUI();
    }

    /// <summary>In a fight a card shines wherever it stands, otherwise only where it was touched.</summary>
    public bool IsSelectSameCurrSelectInfo(int entry, int card) => IsActiveCardState && card != Whole && currSelectSubIndex != Whole
        ? CardsOf(needMainCards[entry])[card] == Selected
        : (entry, card) == (currSelectMainIndex, currSelectSubIndex);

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
        if (IsActiveCardState && !hasInitSelectInActiveMode)
            SelectFirstSleeper();
        if (Group.Count > 0)
            needMainCards.Add(AllCards);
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

    /// <summary>Begins with what the first unfinished combination still lacks, else with the first card that sleeps.</summary>
    private void SelectFirstSleeper()
    {
        hasInitSelectInActiveMode = true;
        for (var entry = 0; entry < needMainCards.Count; entry++)
        {
            var sleeper = Array.FindIndex(MagicCards.Row(needMainCards[entry]).ActiveLimit, IsAsleep);
            if (sleeper < 0)
                continue;
            (currSelectMainIndex, currSelectSubIndex) = (entry, sleeper);
            return;
        }
        var cards = Group.ToList();
        (currSelectMainIndex, currSelectSubIndex) = (needMainCards.Count, Math.Max(0, cards.FindIndex(IsAsleep)));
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
