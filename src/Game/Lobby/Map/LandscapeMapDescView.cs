/*
 * Shows one chapter with its energy cost, monsters and star rewards, and starts it as a task
 * battle. SetId supplies the chapter and draws it; later refreshes and clicks look the row up
 * again by the stored ID. MonstersOf feeds both monster rows here, and the stage map also uses it
 * to pick its boss picture. A claimed star goes through Take, which opens the reward window and
 * draws the view anew.
 */
namespace Vexa.Game.Lobby;

/// <summary>One chapter: what each of its stars asks for and gives, and the way in.</summary>
public sealed partial class LandscapeMapDescView : DialogView
{
    private int characterCfgID = 1;

    private static Tables Rows => TableManager.Instance.Config;

    private static GameDataManager Player => GameDataManager.Instance;

    public void SetId(int chapterId)
    {
        characterCfgID = chapterId;
        RefreshUI();
    }

    protected override void OnRegisterEvent()
    {
        m_btn_Close.Clicked.Add(() => Show(false));
        m_btn_m_enter_ok.Clicked.Add(() => ChapterStart.Enter(Rows.TbAreaChapter[characterCfgID], BattleType.Task));
    }

    private void RefreshUI()
    {
        var chapter = Rows.TbAreaChapter[characterCfgID];
        m_text_Title.SetLocalText(chapter.Title);
        m_text_CastValue.Text = $"{chapter.Enegry}";
        // Listed once so that both rows split the same order: the first card goes to the boss row,
        // the rest to the other. Without a BOSS1 the first monster found takes that place.
        var monsters = MonstersOf(chapter).ToArray();
        ShowRow<LandscapeMapDescMonsterItemWidget, MonsterCardCfg>(m_go_Boss, monsters.Take(1), static (cell, card) => cell.OnEnter(card));
        ShowRow<LandscapeMapDescMonsterItemWidget, MonsterCardCfg>(m_go_Monsters, monsters.Skip(1), static (cell, card) => cell.OnEnter(card));
        // Stars count from 1, so three tasks give 1, 2 and 3; the star widget subtracts 1 for its
        // arrays.
        ShowRow<LandscapeMapStarWidget, int>(m_go_Stars, Enumerable.Range(1, chapter.Task.Length), (row, star) => row.ShowStar(chapter, star, () => Take(star)));
    }

    /// <summary>Who lives there, bosses first.</summary>
    internal static IEnumerable<MonsterCardCfg> MonstersOf(AreaChapterCfg chapter) => chapter.MapIDs.SelectMany(static map => Rows.InMap[map].MonsterGroups)
        .Select(static group => Rows.InMonster[group.ID].CardId).Where(static card => card > 0).Distinct()
        .Select(Rows.InMonsterCard.Get).OrderByDescending(static card => card.Type == MonsterType.BOSS1);

    private void Take(int star)
    {
        // A refused claim opens no window and leaves the stars as drawn.
        if (!Player.AreaChapterModule.ChapterStarTaskReward(characterCfgID, star))
            return;
        UIManager.Instance.ShowWindow<LandscapePropRewardView>();
        RefreshUI();
    }
}
