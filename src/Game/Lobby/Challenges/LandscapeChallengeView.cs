/*
 * Opens with a sound, puts the poster widget on the first child of the background, and leaves the
 * choice of posters to it; its own buttons only close or show ranks.
 */
namespace Vexa.Game.Lobby;

/// <summary>The fair at which tonight's challenges hang as posters.</summary>
public sealed partial class LandscapeChallengeView : UIWindow
{
    public override string UIPath => "Lobby/View/";

    protected override void OnRegisterEvent()
    {
        m_btn_Back.Clicked.Add(Close);
        m_btn_Rank.Clicked.Add(static () => UIManager.Instance.ShowWindow<LandscapeRankView>());
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        PlaySound("Lobby/Sound_Pop_Open");
        WidgetOn<LandscapeActivityChallengeWidget>(m_go_BG.Children[0]);
    }
}
