/*
 * Shows one condition of a title, whether it is met, and a button that leads to where it can be
 * met. OnEnter looks for the road task with the same condition and keeps it for the click.
 */
namespace Vexa.Game.Lobby;

/// <summary>One thing that a title asks for, and the way there.</summary>
public sealed partial class LandscapeTitleDescSubWidget : UIWindowWidget
{
    private RoadTaskCfg? way;

    public void OnEnter(RoadLimit limit)
    {
        // Null if no task has both the same type and the same parameter; the button is hidden
        // then.
        way = TableManager.Instance.Config.TbRoadTaskCfg.DataList.FirstOrDefault(row => row.Limit.Type == limit.Type && row.Limit.Param == limit.Param);
        var isMet = RoadModule.CheckHaveUnockOne(limit);
        // A chapter's parameter is turned into its place first; other parameters are shown as they
        // are.
        m_text_desc.SetLocalTextFormat(way?.Desc, TextSheet.Common, limit.Type == RoadLimitType.AREA_CHAPTER ? AreaChapterModule.PlaceOf(limit.Param) : limit.Param);
        m_go_stateGreen.Active = isMet;
        m_go_stateYellow.Active = !isMet;
        m_btn_Go.Node.Active = !isMet && way is not null;
    }

    protected override void OnRegisterEvent() => m_btn_Go.Clicked.Add(() =>
    {
        if (way is null || UIManager.Instance.GetWindow<LandscapeMainLobbyView>() is not { } lobby)
            return;
        // The lobby is brought back before it is told where to go.
        UIManager.Instance.ComeBackWidow(lobby);
        lobby.NavigateWidget((CenterWeigetType)way.CenterWidget, way.Navigate, true);
    });
}
