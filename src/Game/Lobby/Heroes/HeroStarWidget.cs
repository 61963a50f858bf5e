namespace Vexa.Game.Lobby;

/// <summary>A hero's head with his stars.</summary>
public sealed partial class HeroStarWidget : UIWindowWidget
{
    public void Display(int star, int icon)
    {
        m_img_icon.Sprite = IconMgr.Instance.UserHead.Get($"Head {icon}");
        WidgetOn<StarWidget>(m_go_star).Level = star;
    }
}
