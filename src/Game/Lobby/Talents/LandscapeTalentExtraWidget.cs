namespace Vexa.Game.Lobby;

/// <summary>A star in the sky, which a draw can make brighter.</summary>
public sealed partial class LandscapeTalentExtraWidget : UIWindowWidget
{
    public Talent Talent { get; private set; }

    /// <summary>How likely a draw takes it: less with every level, and never beyond the last.</summary>
    public int Weight { get; private set; }

    public void Display(Talent talent, Action action)
    {
        Talent = talent;
        var row = TableManager.Instance.Config.TbTalentExtra[talent.ID];
        var isMax = talent.Level >= row.MaxLevel;
        Weight = isMax ? 0 : Math.Max(0, row.BaseWeight - talent.Level * row.ReduceWeight);
        m_btn_Star.Clicked.Clear();
        m_btn_Star.Clicked.Add(action);
        m_rect_root.Active = talent.Level > 0;
        m_img_icon.Sprite = IconMgr.Instance.Talent.Get(row.IconSource);
        m_rect_quality.ShowOnly($"{talent.Quality}");
        if (isMax)
            m_text_level.SetLocalText("满级", TextSheet.UI);
        else
            m_text_level.Text = $"{talent.Level}/{row.MaxLevel}";
    }

    public void PlayAnim(string state) => m_btn_Star.Get<Animator>()!.Play(state, from: 0);
}
