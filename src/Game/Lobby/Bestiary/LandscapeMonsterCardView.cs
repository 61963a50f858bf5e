/*
 * OnCreate cuts the cards into pages, and currPage is the one shown on the left, with its follower
 * on the right. SetId and Turn set currPage and areaId and then call RefreshUI, which paints
 * bookmarks, arrows and pages from them. SetId searches the pages, so it finds an area only after
 * OnCreate has made them.
 */
using Vexa.Engine.Text;

namespace Vexa.Game.Lobby;

/// <summary>The book of monsters, open at two pages; each shows up to six of one area.</summary>
public sealed partial class LandscapeMonsterCardView : UIWindow
{
    private const int CardsOnPage = 6;

    private int areaId = 1;
    private int currPage;
    private MonsterCardCfg[][] monsterAreaList = [];

    public override string UIPath => "Lobby/View/";

    private static Tables Rows => TableManager.Instance.Config;

    private static MonsterCardModule Cards => GameDataManager.Instance.MonsterCardModule;

    public override UIWindowType GetWindowType() => UIWindowType.WindowTop;

    /// <summary>Opens the book where an area begins.</summary>
    public void SetId(int areaId)
    {
        this.areaId = areaId;
        var first = Array.FindIndex(monsterAreaList, page => page[0].GroupArea == areaId);
        // Clearing the lowest bit opens the book at an even page: an area that begins on page 5
        // opens at 4 and stands on the right. An area without pages leaves the book where it is.
        currPage = (first < 0 ? currPage : first) & ~1;
        RefreshUI();
    }

    protected override void OnRegisterEvent()
    {
        m_btn_back.Clicked.Add(Close);
        m_btn_LeftBtn.Clicked.Add(() => Turn(-2));
        m_btn_RightBtn.Clicked.Add(() => Turn(2));
        m_btn_Tag.Clicked.Add(() => ShowTags(!m_go_TagList.Active));
        m_btn_TagListBtn.Clicked.Add(() => ShowTags(false));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // Cut area by area, so that no page mixes two: 8 cards make pages of 6 and 2, and the next
        // area begins a new page. No page is empty, which the reads of a page's first card rely
        // on.
        monsterAreaList = [.. Rows.InMonsterCard.DataList.GroupBy(static card => card.GroupArea).SelectMany(static area => area.Chunk(CardsOnPage))];
        ShowTags(false);
        PaintWith(RefreshUI, Cards);
    }

    protected override void OnVisible() => PlaySound("Lobby/ad_monstercard_open");

    private static string TagOf(AreaWorldCfg area) => $"{area.ID}. {LocalizationMgr.Instance.GetText(area.Name)}";

    private void ShowTags(bool isOpen)
    {
        m_go_TagList.Active = isOpen;
        m_go_TagArrow.Turn = isOpen ? 90 : -90;
    }

    private void Choose(int area)
    {
        ShowTags(false);
        SetId(area);
    }

    private void Turn(int pages)
    {
        currPage = Math.Clamp(currPage + pages, 0, monsterAreaList.Length - 1);
        // The bookmark follows the left page, even if the right one belongs to the next area
        // already.
        areaId = monsterAreaList[currPage][0].GroupArea;
        RefreshUI();
    }

    private void RefreshUI()
    {
        // Pages 4 and 5 both halve to 2 and count as one pair. The pair of currPage is left out,
        // because its cards carry marks of their own; the bookmarks point to rewards further off.
        var elsewhere = monsterAreaList.Where((_, page) => page / 2 != currPage / 2).SelectMany(static page => page)
            .Where(static card => Cards.HasReward(card.ID)).Select(static card => card.GroupArea).ToHashSet();
        m_go_TagNews.Active = elsewhere.Count > 0;
        ShowRow<LandscapeMonsterCardTagWidget, AreaWorldCfg>(m_go_Tags, Rows.TbAreaWorld.DataList, (tag, area) => tag.Show(TagOf(area), () => Choose(area.ID), elsewhere.Contains(area.ID)));
        m_text_CurrSelectTag.Text = TagOf(Rows.TbAreaWorld[areaId]);
        m_btn_LeftBtn.Node.Active = currPage > 0;
        m_btn_RightBtn.Node.Active = m_go_RIght.Active = currPage + 1 < monsterAreaList.Length;
        ShowPage(currPage, m_text_LeftTitle, m_go_LeftStarParent, m_go_LeftGrid);
        // The last page may have no follower, and ShowPage would then reach past the end of the
        // list.
        if (m_go_RIght.Active)
            ShowPage(currPage + 1, m_text_RightTitle, m_go_RightStarParent, m_go_RightGrid);
    }

    private void ShowPage(int page, Label title, Node stars, Node grid)
    {
        var cards = monsterAreaList[page];
        var area = Rows.TbAreaWorld[cards[0].GroupArea];
        title.SetLocalText(area.Name);
        for (var star = 0; star < stars.Children.Count; star++)
            stars.Children[star].Active = star < area.Star;
        ShowRow<LandscapeMonsterCardSubWidget, MonsterCardCfg>(grid, cards, static (cell, card) => cell.SetId(card.ID));
    }
}
