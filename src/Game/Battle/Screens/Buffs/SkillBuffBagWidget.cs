namespace Vexa.Game.Battle.Screens;

/// <summary>A gift that the hero has found on this run.</summary>
public sealed partial class SkillBuffBagWidget : UIWindowWidget
{
    public void Display(SkillBuffCfg buff)
    {
        SkillBuffText.Show(buff, m_text_name, m_text_desc, m_img_icon);
        m_go_bg.ShowOnly($"{(int)buff.Quality}");
    }
}
