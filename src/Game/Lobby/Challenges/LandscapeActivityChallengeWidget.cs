/*
 * Lists the challenge posters of the kind picked with two toggles. The picked kind is kept in
 * currSelectChallengeType, by which RefreshUI filters the table; it runs after a change of kind,
 * at NextDayTrigger, and as the painter that OnCreate hands to PaintWith with three modules.
 */
using GameConfig.Chapter;

namespace Vexa.Game.Lobby;

/// <summary>The posters of one kind of challenges.</summary>
public sealed partial class LandscapeActivityChallengeWidget : UIWindowWidget
{
    private int currSelectChallengeType = 1;

    protected override void OnRegisterEvent()
    {
        m_toggle_1.Changed.Add(isOn => Choose(isOn, 1));
        m_toggle_2.Changed.Add(isOn => Choose(isOn, 2));
        AddUIEvent(ModuleEvent.NextDayTrigger, RefreshUI);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        RedotMgr.Instance.CreatRedPoint(this, m_toggle_1.Node, RedotMgr.RedPathType.DaliyChallenge);
        RedotMgr.Instance.CreatRedPoint(this, m_toggle_2.Node, RedotMgr.RedPathType.TowerChest);
        var player = GameDataManager.Instance;
        PaintWith(RefreshUI, player.ChallengeModule, player.DaliyChallengeModule, player.EndlessChallengeModule);
    }

    private void Choose(bool isOn, int kind)
    {
        // One switch can report twice, off for the old toggle and on for the new; only the "on" of
        // another kind goes further.
        if (!isOn || kind == currSelectChallengeType)
            return;
        currSelectChallengeType = kind;
        RefreshUI();
    }

    private void RefreshUI()
    {
        var posters = TableManager.Instance.Config.TbActivityChallenge.DataList.Where(row => row.ChallengeType == currSelectChallengeType);
        ShowRow<LandscapeDefenceChallengeWidget, ActivityChallenge>(m_go_Posters, posters, static (poster, row) => poster.OnEnter(row));
    }
}
