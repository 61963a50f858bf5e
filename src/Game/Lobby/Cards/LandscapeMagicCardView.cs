/*
 * Shows the collection of magic cards together with the player's groups, and switches between a
 * list of groups and an editor for one of them. RefreshUI paints the whole window from
 * selectCardGroupIndex, isEditorState and the module, while a filter change repaints just the
 * collection. The filter is kept in the module as four numbers, one for each row of tabs, and
 * Passes applies them. Taps either change the two fields and repaint, call the module, or open
 * another window.
 */
using Vexa.Engine.Text;

namespace Vexa.Game.Lobby;

/// <summary>All magic cards, and the groups in which the player takes them along.</summary>
public sealed partial class LandscapeMagicCardView : UIWindow
{
    private const int MostGroups = 10;
    private const int Across = 5;
    private const int MostSums = 6;

    /// <summary>With more of them, all become smaller.</summary>
    private const int SumsInRow = 4;
    private const float TitleHeight = 52;
    private const float CardHeight = 270;

    /// <summary>
    /// Filter value 0 means any quality, so value 1 picks the first entry here; the order must
    /// match the tabs.
    /// </summary>
    private static readonly PropQuality[] Qualities = [PropQuality.White, PropQuality.Blue, PropQuality.Purple, PropQuality.Yellow];

    /// <summary>
    /// The group being looked at or edited. It starts as Module.Selected but then moves on its own,
    /// until SelectGroup is called for a group.
    /// </summary>
    private int selectCardGroupIndex;
    private bool isEditorState;

    public override string UIPath => "Lobby/View/";

    public override UIWindowType GetWindowType() => UIWindowType.WindowTop;

    public override MaskType GetModalType() => MaskType.NoneType;

    public override UIAnimation DefaultUIAnimation => UIAnimation.None;

    private static MagicCardModule Module => MagicCards.Module;

    /// <summary>
    /// Needs the group to exist, which RefreshUI ensures before it paints the editor.
    /// </summary>
    private IReadOnlyList<int> Group => Module.Groups[selectCardGroupIndex].group;

    /// <summary>A title has no cards.</summary>
    private readonly record struct CollectionRow(MagicGroup Kind, MagicCardListCfg[] Cards);

    protected override void OnRegisterEvent()
    {
        m_btn_back.Clicked.Add(Close);
        m_btn_About.Clicked.Add(static () => UIManager.Instance.ShowWindow<LandscapeMagicCardAboutView>(ShowRules));
        m_btn_GroupBtn.Clicked.Add(static () => UIManager.Instance.ShowWindow<LandscapeMagicCardPreviewView>());
        m_btn_FilterBtn.Clicked.Add(() => m_btn_FilterContentMask.Node.Active = true);
        m_btn_FilterContentMask.Clicked.Add(() => m_btn_FilterContentMask.Node.Active = false);
        m_btn_ResetBtn.Clicked.Add(ResetFilter);
        m_btn_FinishBtn.Clicked.Add(() => Edit(false));
        m_btn_Draw.Clicked.Add(() =>
        {
            Close();
            UIManager.Instance.ShowWindow<LandscapeMagicCardShopView>();
        });
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        selectCardGroupIndex = Module.Selected;
        m_btn_FilterContentMask.Node.Active = false;
        Node[] filters = [m_go_ToggleGroup1, m_go_ToggleGroup2, m_go_ToggleGroup3, m_go_ToggleGroup4];
        for (var i = 0; i < filters.Length; i++)
        {
            // A for loop has one shared variable, so without this copy each handler would see i as
            // 4 when tapped.
            var place = i;
            this.OnTab(filters[i], value => Filter(place, value));
        }
        ShowFilter();
        PaintWith(RefreshUI, Module);
    }

    /// <summary>Whether a card passes all four filters: its kind, its quality, its stars, and whose it is.</summary>
    private static bool Passes(MagicCardListCfg card, int[] filter) => !card.IsCombination()
        && (filter[0] == 0 || (int)card.Type == filter[0])
        && (filter[1] == 0 || card.Quality == Qualities[filter[1] - 1])
        && Module.GetMagicCardStar(card.ID) >= filter[2]
        && (filter[3] == 0 || Module.CheckCardIsUnlock(card.ID) == (filter[3] == 1));

    private void Filter(int place, int value)
    {
        // Changes a copy, so the module gets the new filter as a whole through RecodeFilter.
        int[] filter = [.. Module.GetFilter()];
        filter[place] = value;
        Module.RecodeFilter(filter);
        RefreshCollection(fromStart: true);
    }

    private void ResetFilter()
    {
        // This is not an empty filter: the last 1 keeps unlocked cards only, while the zeros let
        // through any kind, quality and number of stars.
        Module.RecodeFilter([0, 0, 0, 1]);
        ShowFilter();
        RefreshCollection(fromStart: true);
    }

    private void ShowFilter()
    {
        var filter = Module.GetFilter();
        m_go_ToggleGroup1.ChooseTab(filter[0]);
        m_go_ToggleGroup2.ChooseTab(filter[1]);
        m_go_ToggleGroup3.ChooseTab(filter[2]);
        m_go_ToggleGroup4.ChooseTab(filter[3]);
    }

    private void RefreshUI()
    {
        // The player may have picked a place that has no group yet, and the editor reads Group by
        // this index.
        if (!Module.Groups.ContainsKey(selectCardGroupIndex))
            Module.CreateMagicCardGroup(selectCardGroupIndex);
        (m_go_GroupContent.Active, m_go_GroupEditor.Active) = (!isEditorState, isEditorState);
        if (isEditorState)
            RefreshEditorContent();
        else
            RefreshGroups();
        RefreshCollection(fromStart: false);
        var all = MagicCards.Rows.TbMagicCardList.DataList;
        ShowCount(all.Count(static card => Module.CheckCardIsUnlock(card.ID)), all.Count(static card => !card.IsCombination()), m_text_CardCount, m_img_CardCount);
        // The full total counts MostStars for each card that is not a combination.
        ShowCount(all.Sum(static card => Module.GetMagicCardStar(card.ID)), all.Count(static card => !card.IsCombination()) * MagicCardModule.MostStars, m_text_StarCount, m_img_StarCount);
    }

    private static void ShowCount(int have, int all, Label count, Engine.UI.Image bar)
    {
        count.Text = $"{have}/{all}";
        // The cast keeps the fraction: 30 of 120 fills 0.25, where whole numbers would give 0.
        Tween.Of(bar.Node).Fill(bar, (float)have / all, 0.5);
    }

    private void RefreshCollection(bool fromStart)
    {
        // Each kind becomes an empty title row followed by rows of up to five cards: 12 cards give
        // a title and rows of 5, 5 and 2. Chunk yields no empty rows, so a length of 0 marks a
        // title for certain. A kind without passing cards forms no group and gets no title.
        CollectionRow[] rows =
        [
            .. from card in MagicCards.Rows.TbMagicCardList.DataList
               where Passes(card, Module.GetFilter())
               group card by card.Type into kind
               from row in kind.Chunk(Across).Prepend([])
               select new CollectionRow(kind.Key, row),
        ];
        // The heights are read from this very array, so they have to be set again whenever the
        // rows are rebuilt.
        m_list_Cards.SizeOf = index => rows[index].Cards.Length == 0 ? TitleHeight : CardHeight;
        ShowList<LandscapeMagicCardWidget, CollectionRow>(m_list_Cards, rows, (cell, row) =>
        {
            if (row.Cards.Length == 0)
                cell.ShowTitle(row.Kind);
            else
                cell.ShowCards(row.Cards, Open);
        }, fromStart);
        m_go_Nothing.Active = rows.Length == 0;
    }

    private void RefreshGroups()
    {
        // The chosen place uses another sample than the rest. LandscapeMagicMyGroupWidget serves
        // both, and checks for the parts that a sample may lack.
        m_list_Groups.SampleOf = index => index == selectCardGroupIndex ? "Chosen" : "Other";
        // Lists all ten places, with or without a group; ShowGroup treats a missing one as having
        // no cards.
        ShowList<LandscapeMagicMyGroupWidget, int>(m_list_Groups, Enumerable.Range(0, MostGroups), (cell, index) =>
        {
            cell.ShowGroup(index, () =>
            {
                selectCardGroupIndex = index;
                RefreshUI();
            });
            // Edit and Look work on selectCardGroupIndex, whereas carrying and renaming use the
            // index of the cell.
            cell.ListenToButtons(() => Edit(true), Look, () => Module.SelectGroup(index),
                () => UIManager.Instance.ShowWindow<LandscapeCardReNameView>(view => view.SetId(index)));
        }, fromStart: false);
    }

    private void Edit(bool isOn)
    {
        isEditorState = isOn;
        RefreshUI();
    }

    private void RefreshEditorContent()
    {
        m_text_OneState.Text = $"{Group.Count}/{MagicCardModule.MostInGroup}";
        ShowList<LandscapeMagicEditorSubItemWidget, int>(m_list_Editor, Group,
            (cell, id) => cell.ShowCard(MagicCards.Row(id), () => Open(MagicCards.Row(id)), () => Module.RemoveByCardGroup(selectCardGroupIndex, id)), fromStart: false);
        var sums = MagicCards.CombinationsOf(Group).Take(MostSums).ToArray();
        // Up to 4 sums keep full size, and 6 shrink to 4/6, about 0.67. With none, Max makes the
        // divisor 1 and the scale stays 1.
        m_go_EditorGroupParent.Scale = new Vector2(MathF.Min(1, (float)SumsInRow / Math.Max(1, sums.Length)));
        // A tap on a sum opens the view of the whole group, not of that combination.
        ShowRow<MagicCardSmall3Widget, MagicCardListCfg>(m_go_EditorGroupParent, sums,
            (cell, sum) => cell.OnEnter(sum.ID, "", isAsleep: false, isChosen: false, Look));
    }

    private void Look() => UIManager.Instance.ShowWindow<LandscapeMagicCardGroupView>(view => view.SetId(selectCardGroupIndex, isActivation: false));

    private void Open(MagicCardListCfg card) =>
        UIManager.Instance.ShowWindow<LandscapeMagicCardDescView>(view => view.SetId(card.ID, isEditorState, selectCardGroupIndex));

    /// <summary>Tells the rules of magic cards.</summary>
    public static void ShowRules(LandscapeMagicCardAboutView view) => view.SetId("卡牌",
    [
        ("怎么用", ["带上一组卡去战斗，最多15张。", "英雄每升一级，就能唤醒其中一张。", "全醒了，升级就又能学技能。", "每醒着一张卡，伤害再+15%。", "凑齐一个组合，它也会醒来。"]),
        ("怎么来", ["用召唤券抽。", "多出来的同样的卡，可以换成星星。"]),
    ]);
}
