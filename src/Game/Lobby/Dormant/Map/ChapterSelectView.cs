namespace Vexa.Game.Lobby;

/// <summary>The older choice of a chapter: one long list with their stars.</summary>
public sealed partial class ChapterSelectView : DialogView
{
    /// <summary>Chapters that stay in sight above the chosen one.</summary>
    private const int Above = 3;

    private static AreaChapterModule Chapters => GameDataManager.Instance.AreaChapterModule;

    private static AreaChapterCfg[] Rows => [.. TableManager.Instance.Config.TbAreaChapter.DataList.Where(static row => row.ID > 0)];

    /// <summary>Who has chosen none goes on where he is.</summary>
    private static int Selected => Chapters.selectChatper is > 0 and var chosen ? chosen : Chapters.GetUnLockChapterId();

    protected override void OnRegisterEvent()
    {
        m_btn_Back.Clicked.Add(Close);
        m_btn_BattleStart.Clicked.Add(static () => ChapterStart.Enter(TableManager.Instance.Config.TbAreaChapter[Selected], BattleType.Task));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        PaintWith(Refresh, Chapters);
        m_list_ScrollView.GoTo(Math.Max(0, Array.FindIndex(Rows, static row => row.ID == Selected) - Above));
    }

    private void Refresh()
    {
        m_text_Need.Text = $"{TableManager.Instance.Config.TbAreaChapter[Selected].Enegry}";
        ShowList<ChapterSelectItemWidget, AreaChapterCfg>(m_list_ScrollView, Rows, static (row, chapter) => row.Show(chapter, chapter.ID == Selected), fromStart: false);
    }
}
