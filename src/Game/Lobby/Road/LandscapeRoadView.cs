/*
 * Shows all stages of the road with the player's progress along it. Everything is drawn once in
 * OnCreate, from RoadModule and the stage table; the cells then handle their own chests and taps.
 */
using Vexa.Engine.Drawing;
using Vexa.Engine.UI;

namespace Vexa.Game.Lobby;

/// <summary>The road through the whole game: a banner and a chest for each stage.</summary>
public sealed partial class LandscapeRoadView : UIWindow
{
    private const float SecondsToWalk = 1;

    private static readonly Colour Behind = Colour.Parse("#BF57B6"), Ahead = Colour.Parse("#6B2D66");

    public override string UIPath => "Lobby/View/";

    public override UIAnimation DefaultUIAnimation => UIAnimation.None;

    public override UIWindowType GetWindowType() => UIWindowType.WindowTop;

    protected override void OnRegisterEvent() => m_btn_Back.Clicked.Add(Close);

    protected override void OnCreate()
    {
        base.OnCreate();
        var road = GameDataManager.Instance.RoadModule;
        // Done before Reached is read, so that the list, the points and the slider all start from
        // the refreshed state.
        road.RefreshAllUnlock();
        var (me, reached) = (GameDataManager.Instance.PlayerModule, RoadRanks.Reached);
        var stages = TableManager.Instance.Config.TbRoadCfg;
        ShowList<RoadViewSubWidget, RoadCfg>(m_list_Stages, stages.DataList, static (cell, stage) => cell.OnEnter(stage));
        // Chests that he has passed by would wait out of sight, and their mark would stay in town.
        m_list_Stages.GoTo(stages.DataList.First(stage => stage.ID >= reached || !road.RewardIsGeted(stage.ID)).ID - 1);
        var points = m_go_PointParent.Children;
        for (var point = 0; point < points.Count; point++)
            points[point].Get<Image>()!.Colour = point < reached ? Behind : Ahead;
        m_slider_Slider.Value = 0;
        // The cast keeps the fraction, since whole numbers would divide to 0: 3 of 12 gives 0.25.
        // The slider was set to 0 just before, so it moves from the start.
        m_slider_Slider.Get<UISliderChange>()!.NumberChangeToTarget((float)reached / points.Count, SecondsToWalk);
        m_img_HeadIcon.Sprite = IconMgr.Instance.OfHead(me.Icon);
        m_img_FrameIcon.Sprite = IconMgr.Instance.OfFrame(me.Frame);
        m_text_PlayerLv.Text = $"{me.Level.Value}";
        stages[reached].ShowTitle(m_text_myRoadLv);
    }
}
