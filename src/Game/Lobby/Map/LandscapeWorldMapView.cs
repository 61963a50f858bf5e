/*
 * Shows the areas of one difficulty tier or the page of dungeons, and opens whichever the player
 * taps if it is unlocked. OnRegisterEvent builds the places and dungeons tables that RefreshUI
 * walks through, so it has to run first. The tabs set the model field, the tier shown, on which
 * both pages' decoration and every area's lock depend. Locks are worked out from the highest
 * unlocked chapter when drawing and again on a tap. Area numbers count from 1 and dungeon numbers
 * from 0.
 */
using Vexa.Engine.Drawing;
using Vexa.Engine.Text;
using Vexa.Engine.UI;

namespace Vexa.Game.Lobby;

/// <summary>The five areas floating in one sky, in three tiers of difficulty, and beside them the dungeons.</summary>
public sealed partial class LandscapeWorldMapView : UIWindow
{
    /// <summary>
    /// These must equal the Difficulty values in the chapter table, which they are compared with.
    /// </summary>
    private const int Easy = 1;
    private const int Hard = 2;
    private const int Hell = 3;
    /// <summary>
    /// Has to match the number of entries in the dungeons table, since HasChest counts with it
    /// without a window being open.
    /// </summary>
    private const int Dungeons = 6;

    private static readonly Colour Locked = Colour.Parse("#D5D0F0");
    private static readonly Colour Open = Colour.Parse("#FFF6E0");

    /// <summary>
    /// Set by the tier tabs only; the dungeon page leaves it, so the tier is still there on return.
    /// </summary>
    private int model = Easy;
    private Place[] places = [];
    private (Button Button, Node Lock)[] dungeons = [];

    public override string UIPath => "Lobby/View/";

    public override UIAnimation DefaultUIAnimation => UIAnimation.None;

    private static Tables Rows => TableManager.Instance.Config;

    private static FunctionUnlockMgr Unlocks => FunctionUnlockMgr.Instance;

    private static AreaChapterModule Chapters => GameDataManager.Instance.AreaChapterModule;

    private static EndlessChallengeModule Towers => GameDataManager.Instance.EndlessChallengeModule;

    public override UIWindowType GetWindowType() => UIWindowType.WindowTop;

    public override MaskType GetModalType() => MaskType.NormalHaveClose;

    /// <summary>Turns to the areas where the player's way goes on, or to the dungeons.</summary>
    public void SetId(bool isWordMap)
    {
        // The tab numbers do not follow the tiers: 2 is the dungeons, 3 is hard and 4 is hell.
        var present = Rows.TbAreaChapter[Chapters.GetUnLockChapterId()].Difficulty;
        (!isWordMap ? m_toggle_2 : present == Hell ? m_toggle_4 : present == Hard ? m_toggle_3 : m_toggle_1).IsOn = true;
        // Called as well as setting the tab, so the right page shows even if the tab was already
        // on and reports no change.
        ShowPage(isWordMap);
    }

    /// <summary>A chest waits in one of the dungeons.</summary>
    internal static bool HasChest => Enumerable.Range(0, Dungeons).Any(static dungeon => Towers.GetWaitingChest(TowerOf(dungeon)) > 0);

    /// <summary>Whether the player's way has reached an area in the tier that is shown.</summary>
    public bool AreaIsUnlock(int area, int unlocked) => FirstOf(area, model) is { } first && unlocked >= first.ID;

    protected override void OnRegisterEvent()
    {
        // The position decides the area: the entry at index 0 is area 1. The first one has no
        // line, as no way leads to it from another area.
        places =
        [
            new(m_btn_Area1Btn, m_go_Area_1_heightLIght, m_go_area1Lock, m_text_area1title, null),
            new(m_btn_Area2Btn, m_go_Area_2_heightLIght, m_go_area2Lock, m_text_area2title, m_go_Area2Line),
            new(m_btn_Area3Btn, m_go_Area_3_heightLIght, m_go_area3Lock, m_text_area3title, m_go_Area3Line),
            new(m_btn_Area4Btn, m_go_Area_4_heightLIght, m_go_area4Lock, m_text_area4title, m_go_Area4Line),
            new(m_btn_Area5Btn, m_go_Area_5_heightLIght, m_go_area5Lock, m_text_area5title, m_go_Area6Line),
        ];
        // Each pass has its own index variable, so every button keeps its own number.
        foreach (var (index, place) in places.Index())
            place.Button.Clicked.Add(() => OnAreaClick(index + 1));
        // The order matters: the index goes through DoorOf and TowerOf to find the dungeon's lock
        // and its tower.
        dungeons =
        [
            (m_btn_EndlessBtn, m_go_EndlessBtnLock),
            (m_btn_BossBtn1, m_go_BossBtn1Lock),
            (m_btn_BossBtn2, m_go_BossBtn2Lock),
            (m_btn_BossBtn3, m_go_BossBtn3Lock),
            (m_btn_BossBtn4, m_go_BossBtn4Lock),
            (m_btn_BossBtn5, m_go_BossBtn5Lock),
        ];
        foreach (var (index, dungeon) in dungeons.Index())
            dungeon.Button.Clicked.Add(() => OnDungeonClick(index));
        OnTier(m_toggle_1, Easy);
        OnTier(m_toggle_3, Hard);
        OnTier(m_toggle_4, Hell);
        m_toggle_2.Changed.Add(isOn =>
        {
            // The tab that is being left reports a change too, and must not turn the page.
            if (!isOn)
                return;
            PlaySound("Common/Sound_Btn");
            ShowPage(isWordMap: false);
        });
        m_btn_Back.Clicked.Add(OnBackClick);
        // Only the energy figure is redrawn, not the whole map.
        AddUIEvent(LobbyEventDefine.PlayerOnCurrencyChangeEvent, (_, _, _, _) => ShowEnergy());
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        ShowPage(isWordMap: true);
        PaintWith(RefreshUI, Towers);
    }

    /// <summary>Names the chapter that opens another one.</summary>
    internal static void TellWhatOpens(int chapterId) =>
        GameDataManager.ShowMessageTip(LocalizationMgr.Instance.GetTextFormat("通关第{0}章解锁", TextSheet.UI, AreaChapterModule.PlaceOf(chapterId) - 1));

    /// <summary>
    /// Dungeon 0 is the shop tower; the others shift by one, so dungeon 1 is tower 2 and dungeon 5
    /// is tower 6.
    /// </summary>
    private static int TowerOf(int dungeon) => dungeon == 0 ? LandscapeEndlessChallengeView.ShopTower : dungeon + 1;

    /// <summary>
    /// Relies on table order for the first chapter, and gives null for an area that has none in
    /// that tier.
    /// </summary>
    private static AreaChapterCfg? FirstOf(int area, int tier) =>
        Rows.TbAreaChapter.DataList.FirstOrDefault(row => row.Area == area && row.Difficulty == tier);

    /// <summary>
    /// Needs six consecutive values in the enum starting at Challenge1: dungeon 0 is Challenge1
    /// itself, dungeon 5 the fifth after it.
    /// </summary>
    private static FunctionType DoorOf(int dungeon) => FunctionType.Challenge1 + dungeon;

    private void OnTier(Toggle tab, int tier) => tab.Changed.Add(isOn =>
    {
        if (!isOn)
            return;
        PlaySound("Common/Sound_Btn");
        // Set before ShowPage and RefreshUI, which both read it for the sky and the locks.
        model = tier;
        ShowPage(isWordMap: true);
        RefreshUI();
    });

    private void ShowPage(bool isWordMap)
    {
        m_go_Word.Active = isWordMap;
        m_go_Copy.Active = !isWordMap;
        // Night lies over the dungeons in any tier, and over the areas in hell only.
        m_go_Night.Active = !isWordMap || model == Hell;
    }

    private void RefreshUI()
    {
        var unlocked = Chapters.GetUnLockChapterId();
        var present = Rows.TbAreaChapter[unlocked];
        // A tier opens with the first chapter of its area 1; if there is no such chapter the
        // comparison with null is false and the tab stays hidden.
        m_toggle_3.Node.Active = FirstOf(1, Hard)?.ID <= unlocked;
        m_toggle_4.Node.Active = FirstOf(1, Hell)?.ID <= unlocked;
        m_toggle_2.Node.Active = Unlocks.IsUnlocked(FunctionType.Challenge1);
        // The row of tabs appears once there is something to switch to besides the easy tier.
        m_go_Tiers.Active = m_toggle_2.Node.Active || m_toggle_3.Node.Active;
        m_go_Dusk.Active = model == Hard;
        // The hero's marker belongs to one tier, so it disappears while another is viewed.
        m_rect_CurrPointParent.Active = present.Difficulty == model;
        m_go_Hero.Get<HeroStand>()!.ShowHero(GameDataManager.Instance.HeroModule.GetCurrentHeroInfo().ID);
        foreach (var (index, place) in places.Index())
        {
            var area = index + 1;
            var isOpen = AreaIsUnlock(area, unlocked);
            // True for at most one area, so only one button gets the Enter key and the marker.
            var isHere = present.Area == area && present.Difficulty == model;
            place.Title.SetLocalText(Rows.TbAreaWorld[area].Name);
            place.Title.Colour = isOpen ? Open : Locked;
            place.Lock.Active = !isOpen;
            // Takes whether the area is open, not whether it is locked; the dungeon buttons below
            // do the same.
            place.Button.Node.SetChildGray(isOpen);
            place.Light.Active = isHere;
            place.Button.Key = isHere ? Key.Enter : Key.None;
            if (place.Way.Exists())
                place.Way.Active = isOpen;
            // Only X and Y follow the button; the marker keeps its own Z.
            if (isHere)
                m_rect_CurrPointParent.Position = m_rect_CurrPointParent.Position with { X = place.Button.Node.Position.X, Y = place.Button.Node.Position.Y };
        }
        foreach (var (index, (button, mark)) in dungeons.Index())
        {
            var isOpen = Unlocks.IsUnlocked(DoorOf(index));
            mark.Active = !isOpen;
            // Every dungeon button must have a child node named News.
            button.Node.Find("News")!.Active = Towers.GetWaitingChest(TowerOf(index)) > 0;
            button.Node.SetChildGray(isOpen);
        }
        ShowEnergy();
    }

    /// <summary>
    /// The cast drops the fraction, so 29.8 reads as 29 and a point shows only when it is complete.
    /// </summary>
    private void ShowEnergy() =>
        m_text_Enegry.Text = $"{(int)GameDataManager.Instance.PlayerModule.Enegry.Value}/{PlayerModule.EnegryReplyMax}";

    private void OnAreaClick(int area)
    {
        // A locked area names the chapter that opens it; an area without chapters in this tier
        // does nothing.
        if (AreaIsUnlock(area, Chapters.GetUnLockChapterId()))
            UIManager.Instance.ShowWindow<LandscapeWorldMapDescView>(view => view.SetId(area, model));
        else if (FirstOf(area, model) is { } first)
            TellWhatOpens(first.ID);
    }

    private void OnDungeonClick(int dungeon)
    {
        // Asked at the tap, so an unlock counts even before the next redraw. Dungeon 0 has a
        // window of its own, the other five share one.
        if (!Unlocks.IsUnlocked(DoorOf(dungeon)))
            GameDataManager.ShowMessageTip(Unlocks.GetCantLockMsg(DoorOf(dungeon)));
        else if (dungeon == 0)
            UIManager.Instance.ShowWindow<LandscapeEndlessChallengeView>(static view => view.SetEndlessPageInfo(TowerOf(0)));
        else
            UIManager.Instance.ShowWindow<LandscapeEndlessBossChallengeView>(view => view.SetEndlessPageInfo(TowerOf(dungeon)));
    }

    private void OnBackClick()
    {
        Close();
        // Sent after closing, so those who listen find this window already told to close.
        GameEventMgr.Instance.Send(LobbyEventDefine.OnWorldMapViewClose);
    }

    /// <summary>
    /// What RefreshUI changes for one area; Way is the line leading to it, null for the first.
    /// </summary>
    private sealed record Place(Button Button, Node Light, Node Lock, Label Title, Node? Way);
}
