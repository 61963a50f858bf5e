/*
 * Decides which entry buttons around the street are shown, what they open and which marks they
 * wear. RegisterEntries fills one table of entries, and CreateRed, UpdateBtnState, HasPlaces and
 * HasGift all walk it, so it has to run before them. Events about unlocks, tasks and gifts lead to
 * UpdateBtnState, which first settles the single buttons and then the groups and drawers that hold
 * them. MarkPlaces draws the marks from the result and also runs on a timer. Follow and
 * ShowContextTips serve the page itself, for navigation and for the tips of the task mode.
 */
using System.Collections;
using Vexa.Engine.UI;

namespace Vexa.Game.Lobby;

/// <summary>The places around the street: each shows once what lies behind it is open to the player. Events and offers share a drawer each.</summary>
public sealed partial class LandscapeCombatWidget
{
    /// <summary>
    /// Seconds between two tips of ShowContextTips.
    /// </summary>
    private const double TipPause = 0.5;
    private const float MarkPause = 0.25f;

    /// <summary>The tasks of a player's first week.</summary>
    private const int SevenDays = 4;

    /// <summary>
    /// Empty until RegisterEntries has run; loops over it do nothing before that.
    /// </summary>
    private Entry[] entries = [];
    private SeasonWidget? seasonWidget;

    private static FunctionUnlockMgr Unlocks => FunctionUnlockMgr.Instance;

    /// <summary>
    /// Builds the table and ties the buttons, timers and events to it. A new place needs a row
    /// here; its visibility, click and red point then follow from the row.
    /// </summary>
    private void RegisterEntries()
    {
        entries =
        [
            new(m_btn_Patrol, nameof(LandscapePatrolView), FunctionType.Patrol, RedPathType.PatrolBtn),
            new(m_btn_signIn, nameof(LandscapeMainNewSignInView), FunctionType.Sign, RedPathType.SignInBtn),
            new(m_btn_Task, nameof(LandscapeMainTaskView), FunctionType.Task),
            new(m_btn_SevenTask, nameof(LandscapeSevenDayView), FunctionType.SevenTask, RedPathType.ActivityBtn) { IsOpen = static () => Player.TaskModule.GetGroupDetailById(SevenDays)?.TaskGroupOpen() == true },
            new(m_btn_mail, nameof(LandscapeMainMailView), FunctionType.None, RedPathType.MailBtn),
            new(m_btn_recruitsReport, nameof(LandscapeRecruitsReportView), FunctionType.RecruitsReport, RedPathType.RecruitsReportBtn),
            new(m_btn_monthlyCard, nameof(LandscapeMonthlyCardView), FunctionType.MonthlyCard, RedPathType.MonthlyCardBtn),
            new(m_btn_growthFund, nameof(LandscapeGrowthFundView), FunctionType.GrowthFundEntry, RedPathType.GrowthFundBtn),
            new(m_btn_FirstCharge, nameof(LandscapeFirstChargeView), FunctionType.FirstCharge, RedPathType.FirstCharge) { IsOpen = static () => Player.ShopModule.FirstChargePart.Open },
            new(m_btn_CumulativeRewards, nameof(LandscapeCumulativeRewardsView)) { IsOpen = static () => CumulativeRewardsModule.EnabledUnlock },
            new(m_btn_limited_pack, nameof(LandscapeSpecialGiftView), FunctionType.LimitedPack, RedPathType.PackLimited),
            new(m_btn_limitedTimeGift, nameof(LimitedTimeGiftView), FunctionType.LimitedTimeGift, RedPathType.LimitedTimeGift) { IsOpen = static () => Player.LimitedTimeGiftModule.GetGiftList().Length > 0 },
            new(m_btn_EndlessTreasure, nameof(LandscapeEndlessTreasureView), FunctionType.EndlessTreasure),
            new(m_btn_MonsterBookBtn, nameof(LandscapeMonsterCardView), FunctionType.MonsterAtlasSystem, RedPathType.MonsterBook),
            new(m_btn_magicCardCall, nameof(LandscapeMagicCardShopView), FunctionType.ActiveSkill, RedPathType.MagicCardCall),
            new(m_btn_achievementBtn, nameof(LandscapeRoadView)),
        ];
        foreach (var entry in entries)
            entry.Button.Clicked.Add(() => UIManager.Instance.ShowNamed(entry.Window));
        // The button toggles its drawer: if it is open, null is passed and both drawers shut.
        m_btn_Events.Clicked.Add(() => Open(m_go_Events.Active ? null : m_go_Events));
        m_btn_Offers.Clicked.Add(() => Open(m_go_Offers.Active ? null : m_go_Offers));
        AddUIEvent(LobbyEventDefine.LimitedTimeGiftItemExpandCloseEvent, () => Open(null));
        // Marks are read anew on a loop, so a count that changes without one of the events below
        // still shows up.
        AddUITimer(MarkPause, MarkPlaces, isLoop: true);
        m_btn_Copy.Clicked.Add(static () => UIManager.Instance.ShowWindow<LandscapeWorldMapView>(static map => map.SetId(false)));
        AddUIEvent(LobbyEventDefine.UpdateRedStateEvent, UpdateBtnState);
        AddUIEvent(LobbyEventDefine.LimitedTimeGiftStateChangeEvent, UpdateBtnState);
        AddUITimer(1, UpdateGiftTime, isLoop: true);
        AddUIEvent(ModuleEvent.TaskGroupStateChange, _ => UpdateBtnState());
        AddUIEvent(LobbyEventDefine.SeasonDataChange, RefreshSeason);
        AddUIEvent(Player.RoadModule.Changed, RefreshRoadState);
    }

    /// <summary>
    /// Hangs red points on the buttons. Entries with a badge follow the count of their path; the
    /// two registered after the loop have no badge in the table and bring their own count.
    /// </summary>
    private void CreateRed()
    {
        foreach (var entry in entries)
        {
            if (entry.Badge != RedPathType.None)
                RedotMgr.Instance.CreatRedPoint(this, entry.Button.Node, entry.Badge);
        }
        RedotMgr.Instance.RegistView(this, m_btn_CumulativeRewards.Node, RedPathType.CumulativeRewards, static () => Player.CumulativeRewardsModule.RewardCount, RedotType.ShowCount);
        RedotMgr.Instance.RegistView(this, m_btn_EndlessTreasure.Node, RedPathType.EndlessTreasure, static () => Player.EndlessTreasureModule.HasFreeReward() ? 1 : 0, RedotType.ShowIcon);
    }

    /// <summary>
    /// The order matters: groups are judged by the buttons in them, so the buttons come first and
    /// the marks last.
    /// </summary>
    private void UpdateBtnState()
    {
        foreach (var entry in entries)
            entry.Button.Node.Active = (entry.Function == FunctionType.None || Unlocks.IsAction(entry.Function)) && entry.IsOpen();
        // May hide the limited gift button again when no gift is left, so it must run before the
        // groups are counted.
        UpdateGiftTime();
        m_btn_Copy.Node.Active = Unlocks.IsUnlocked(FunctionType.Challenge1);
        RefreshRoadState();
        // Sets whether the season's root is active, which the events button reads two lines
        // further on.
        RefreshSeason();
        m_rect_Events.Active = HasPlaces(m_rect_Events);
        m_btn_Events.Node.Active = m_rect_Events.Active || m_rect_activity_root.Active;
        m_btn_Offers.Node.Active = HasPlaces(m_go_Offers);
        // The drawer buttons are not in the table, so HasPlaces can't see them and they are asked
        // for by name. They must have been set by now.
        m_rect_left_root.Active = HasPlaces(m_rect_left_root) || m_btn_Events.Node.Active || m_btn_Offers.Node.Active;
        m_rect_Ways.Active = HasPlaces(m_rect_Ways) || m_btn_Copy.Node.Active;
        MarkPlaces();
    }

    /// <summary>
    /// Counts just the direct children of the group: a button that sits deeper, as in a drawer
    /// inside it, does not keep the group open.
    /// </summary>
    private bool HasPlaces(Node group) => entries.Any(entry => entry.Button.Node.Parent == group && entry.Button.Node.Active);

    /// <summary>Opens one drawer and shuts the other. Escape shuts both.</summary>
    private void Open(Node? drawer)
    {
        // Null equals neither place and so shuts both. The open drawer's button gets Escape as its
        // key, so that the key acts as a tap on it and toggles the drawer shut; a closed one gives
        // the key back.
        foreach (var (place, button) in (ReadOnlySpan<(Node, Engine.UI.Button)>)[(m_go_Events, m_btn_Events), (m_go_Offers, m_btn_Offers)])
        {
            place.Active = drawer == place;
            button.Key = place.Active ? Key.Escape : Key.None;
        }
    }

    /// <summary>A drawer wears a mark while something in it can be taken. What the main line has to give shines beside the tasks already.</summary>
    private void MarkPlaces()
    {
        m_go_TaskNews.Active = RedotMgr.Instance.GetNodeValue(RedPathType.DaiyTaskBtn) + RedotMgr.Instance.GetNodeValue(RedPathType.WeeklyTaskBtn) > 0;
        m_go_CopyNews.Active = LandscapeWorldMapView.HasChest;
        // The endless treasure has no badge in the table and the season no entry at all, so both
        // are asked separately, and each counts just while its place is shown.
        m_go_EventsNews.Active = HasGift(m_rect_Events) || m_btn_EndlessTreasure.Node.Active && Player.EndlessTreasureModule.HasFreeReward()
            || m_rect_activity_root.Active && Player.SeasonModule.HasReward();
        // Must be set before the line below, which takes it over for the whole offers drawer.
        m_go_GiftNews.Active = Player.LimitedTimeGiftModule.HasFreeGift;
        m_go_OffersNews.Active = HasGift(m_go_Offers) || m_go_GiftNews.Active;
    }

    /// <summary>A new offer is no gift.</summary>
    private bool HasGift(Node group)
    {
        foreach (var entry in entries)
        {
            // Limited gifts are left out because their badge can count for a mere offer;
            // MarkPlaces adds the free ones through HasFreeGift.
            if (entry.Button.Node.Parent == group && entry.Button.Node.Active && entry.Badge != RedPathType.LimitedTimeGift && RedotMgr.Instance.GetNodeValue(entry.Badge) > 0)
                return true;
        }
        return false;
    }

    /// <summary>How much is done of the road's next stage, and whether a chest waits on it.</summary>
    private void RefreshRoadState()
    {
        m_go_RoadChest.Active = Player.RoadModule.HasReward;
        // The next stage is the id after the last one passed. If the table has no such row, the
        // road is hidden and its fill is 0.
        var next = Rows.TbRoadCfg.GetOrDefault(Player.RoadModule.GetUnlockPassMaxId() + 1);
        m_go_Road.Active = next is not null;
        // The cast keeps the fraction: 2 of 5 conditions met give 0.4, where whole numbers would
        // give 0.
        m_img_RoadFill.FillAmount = next is null ? 0 : (float)next.Limit.Count(RoadModule.CheckHaveUnockOne) / next.Limit.Length;
    }

    /// <summary>
    /// The season widget is made the first time the season is open and then kept; later changes
    /// just show or hide its root.
    /// </summary>
    private void RefreshSeason()
    {
        m_rect_activity_root.Active = Player.SeasonModule.IsOpen() && Unlocks.IsUnlocked(FunctionType.Season);
        if (m_rect_activity_root.Active)
            seasonWidget ??= CreateWidgetByType<SeasonWidget>(m_rect_activity_root);
    }

    /// <summary>The gift that goes first tells how long it stays.</summary>
    private void UpdateGiftTime()
    {
        // This method can hide the button but not bring it back; that is left to UpdateBtnState,
        // which sets it from the entry again.
        if (!m_btn_limitedTimeGift.Node.Active)
            return;
        var gifts = Player.LimitedTimeGiftModule.GetGiftList();
        m_btn_limitedTimeGift.Node.Active = gifts.Length > 0;
        // The gift with the earliest end sets the countdown. The check on the length is needed
        // because Min throws on an empty list. Part seconds are cut off, so 59.9 is shown as 59.
        if (gifts.Length > 0)
            m_text_limitedTime.Text = GameUITool.FormatTime((int)(gifts.Min(static gift => gift.EndTime) - ServerTimeMgr.Instance.GetNowTime()).TotalSeconds, isFull: true, isDay: true);
    }

    /// <summary>
    /// Handles the targets that have a window here and ignores the others. The last branch is
    /// reached when the patrol could not be unlocked, and says why.
    /// </summary>
    private static void Follow(NavigateType target)
    {
        if (target == NavigateType.SpecialGrowth)
            UIManager.Instance.ShowWindow<LandscapeGrowthFundView>();
        else if (target == NavigateType.Patrol && Unlocks.TryUnlock(FunctionType.Patrol))
            UIManager.Instance.ShowWindow<LandscapePatrolView>();
        else if (target == NavigateType.Patrol)
            GameDataManager.ShowMessageTip(Unlocks.GetCantLockMsg(FunctionType.Patrol));
    }

    /// <summary>Names the handicaps of the task battle, one after another.</summary>
    private static IEnumerator ShowContextTips()
    {
        // The chapter is looked up once, when the routine starts, so a chapter chosen meanwhile
        // does not change the tips under way. Ids without a row become null and are skipped
        // without a pause.
        foreach (var effect in Chapter.TaskEntry.Select(Rows.InMapEffect.GetOrDefault))
        {
            if (effect is null)
                continue;
            UIManager.Instance.ShowMessageTip<ContextTipView>(tip => tip.Init(
                IconMgr.Instance.Common.Get(effect.DebuffIcon), LocalizationMgr.Instance.GetTextFormat(effect.Desc, TextSheet.Common, [.. effect.DescValue])));
            yield return Wait.Seconds(TipPause);
        }
    }

    /// <summary>
    /// One row of the table. Function None means that no unlock is asked for, Badge None that
    /// CreateRed adds no red point; IsOpen is checked on top of the function.
    /// </summary>
    private sealed record Entry(Button Button, string Window, FunctionType Function = FunctionType.None, RedPathType Badge = RedPathType.None)
    {
        /// <summary>What else must hold.</summary>
        public Func<bool> IsOpen { get; init; } = static () => true;
    }
}
